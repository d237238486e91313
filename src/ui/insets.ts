import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NONE = { top: 0, right: 0, bottom: 0, left: 0 };

/** What notches and home bars cover; nothing where nobody has measured it. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? NONE;
