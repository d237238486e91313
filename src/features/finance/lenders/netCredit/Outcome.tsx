/*
 * Lays out the closing page that the NetCredit screens share: an icon, a message and one button
 * within the lender's page. Callers pass translation keys, not finished text, and decide where the
 * button leads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TextKey, useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { usePalette } from '#/ui/theme';
import { LenderPage, WithButton } from '../LenderPage';
import { Message } from '../Message';

/** How an application with NetCredit has ended. */
export function Outcome({
  icon,
  text,
  button,
  onPress,
  children,
}: {
  icon: IconName;
  text: TextKey;
  button: TextKey;
  onPress: () => void;
  /**
   * Stands under the message in the same centred column, for instance the phone and e-mail links.
   */
  children?: ReactNode;
}) {
  const t = useText();
  const { primary } = usePalette();
  return (
    <LenderPage provider="netcredit">
      <WithButton label={t(button)} onPress={onPress}>
        <View style={styles.middle}>
          <SvgIcon name={icon} size={110} color={primary.main} />
          <Message>{t(text)}</Message>
          {children}
        </View>
      </WithButton>
    </LenderPage>
  );
}

/**
 * flexGrow lets the column fill the free height, so that its content can be centred in it.
 */
const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 6 },
});
