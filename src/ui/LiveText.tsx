import { Children } from 'react';
import { type TextProps } from 'react-native';
import { LIVE, useAnnouncement } from '#/platform/input/announce';
import { Text } from '#/ui/Text';

/** Plain words that screen readers read out when they come or change, such as what is wrong with a field. */
export function LiveText(text: TextProps) {
  useAnnouncement(Children.toArray(text.children).join(''));
  // An alert is live by itself.
  return <Text {...(text.role !== 'alert' && LIVE)} {...text} />;
}
