import type { Text } from 'react-native';

/** Changes a text in place, past React. Phones have no such way. */
export const writeText: ((view: Text | null, text: string) => void) | undefined = undefined;
