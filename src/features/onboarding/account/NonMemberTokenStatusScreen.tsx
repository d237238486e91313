/*
 * Turns the status it is given into a message and puts the ways to reach support beneath it. It
 * asks the server for nothing: whoever opens the page passes the status.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Support } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import { type TextKey, useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/**
 * Keyed by the status as it comes in, so the spelling matters. Two of them, `inactive` and
 * `disabled`, share a text.
 */
const MESSAGES: Record<string, TextKey> = {
  blocked: 'account_recovery__account_blocked',
  recovery: 'account_recovery__blocked',
  inProcessResettingPin: 'account_recovery__in_process',
  failedResetPin: 'account_recovery__failed',
  inactive: 'account_recovery__inactive',
  disabled: 'account_recovery__inactive',
  blackList: 'account_recovery__black_list',
};

/** Tells a user why their account or device may not log in, and who can help. */
export default function NonMemberTokenStatusScreen({ status = 'blocked' }: { status?: string }) {
  const t = useText();
  const { neutral } = usePalette();
  // A status without an entry gives undefined. The alert is left out then, while the help text and
  // both links stay. The default 'blocked' applies only when no status is passed at all.
  const message = MESSAGES[status];
  // The phone number is shown with its spaces but dialled without them: '12 34 56' becomes
  // 'tel:123456'.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SvgIcon name="phoneContact" size={220} />
      {message && (
        <Text role="alert" style={[font(16, 'medium'), styles.text, { color: neutral.darkGray }]}>
          {t(message)}
        </Text>
      )}
      <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>
        {t('account_recovery__help_v2')}
      </Text>
      <LinkButton
        label={Support.phone}
        onPress={() => openAddress(`tel:${Support.phone.replace(/\s/g, '')}`)}
      />
      <LinkButton label={t('contact_form')} onPress={() => openAddress(Support.contactForm)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 30, gap: 10 },
  text: { textAlign: 'center' },
});
