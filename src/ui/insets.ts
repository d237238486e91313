import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** The floating help stands over the last lines of a page: its content ends so far above the foot. */
export const HELP_ROOM = 90;

/** A button that is fixed above the tab bar shares its line with the floating help, and begins behind it. */
export const FIXED_FOOT = { width: '100%', paddingStart: 65, paddingEnd: 20, paddingBottom: 5 } as const;

const NONE = { top: 0, right: 0, bottom: 0, left: 0 };

/** What notches and home bars cover; nothing where nobody has measured it. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? NONE;
