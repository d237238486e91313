import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Marks what a browser reads out when it changes. iPhones know no such mark, and Android would say it twice. */
export const LIVE: { 'aria-live'?: 'polite' } = {};

/** Has the screen reader say a text when it comes or changes, after what it is saying now. */
export function useAnnouncement(text: string): void {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
