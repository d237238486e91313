import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain text by key that survives a restart. Never for secrets: those go to `secureStore`. */
export const keyValueStore = AsyncStorage;
