import { Children } from 'react';
import { Text, type TextProps } from 'react-native';
import { LIVE, useAnnouncement } from '#/platform/input/announce';

/** Plain words that screen readers read out when they come or change, such as what is wrong with a field. */
export function LiveText(text: TextProps) {
  useAnnouncement(Children.toArray(text.children).join(''));
  // An alert is live by itself.
  return <Text {...(text.role !== 'alert' && LIVE)} {...text} />;
}
