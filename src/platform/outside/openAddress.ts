/*
 * Hands the address to the system, whose refusal reaches the caller as a rejection.
 */
import { Linking } from 'react-native';

export const openOutside = async (address: string): Promise<void> => {
  await Linking.openURL(address);
};
