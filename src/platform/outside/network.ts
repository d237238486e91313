import NetInfo from '@react-native-community/netinfo';

export const watchNetwork = (report: (isConnected: boolean) => void): (() => void) =>
  // Unknown (null) is no loss: the phone says so for a moment after the start.
  NetInfo.addEventListener((state) => report(state.isConnected !== false));

export const isConnected = async (): Promise<boolean> => (await NetInfo.fetch()).isConnected !== false;
