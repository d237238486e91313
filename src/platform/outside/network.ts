import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';

/** Android doesn't know for a moment after the start, and calls that not connected. */
const hasNetwork = ({ type }: NetInfoState) => type !== NetInfoStateType.none;

export const watchNetwork = (report: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener((state) => report(hasNetwork(state)));

export const isConnected = async (): Promise<boolean> => hasNetwork(await NetInfo.fetch());
