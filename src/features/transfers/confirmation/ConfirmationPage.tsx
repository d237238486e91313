import { type ReactNode, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { FormPage } from '#/ui/forms/FormPage';
import { isMotionReduced } from '#/ui/motion';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Failure } from './Failure';
import type { PaymentState } from './usePayment';

/** What every confirmation has below its own content: what has become of the payment, and the button. */
export function ConfirmationPage({
  state: { error, isWaiting, isLocked, isUnknown },
  label,
  isReady = true,
  hint,
  trace,
  onConfirm,
  children,
}: {
  /** From `usePayment`. */
  state: PaymentState;
  /** Of the button, when not "Confirm". */
  label?: string;
  isReady?: boolean;
  /** What the user must still do. */
  hint?: string;
  /** Where the user sees whether it is paid, when not in the history of operations. */
  trace?: { label: string; open: () => void };
  onConfirm: () => void;
  children: ReactNode;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const status = useScreenProps((props) => props.status);
  const canVerify = status === 'active';
  const mustVerify = canVerify || status === 'pre_verified';
  const page = useRef<ScrollView>(null);
  /** Scrolled to once: who then changes something further up must keep it in sight. */
  const shownError = useRef('');

  return (
    <FormPage
      ref={page}
      contentContainerStyle={styles.content}
      // On small phones a failure appears below what is seen.
      onContentSizeChange={() => {
        if (error && error !== shownError.current) {
          page.current?.scrollToEnd({ animated: !isMotionReduced() });
        }
        shownError.current = error;
      }}
    >
      {mustVerify && (
        <Failure>{t(canVerify ? 'account_verify__info__use' : 'account_pre_verified__info__use')}</Failure>
      )}
      {canVerify && (
        <LinkButton
          label={t('verify_account')}
          onPress={() => navigate('MemberHome', { shouldVerify: true })}
        />
      )}
      {children}
      <View style={styles.foot}>
        {error !== '' && <Failure>{error}</Failure>}
        {isUnknown && (
          <LinkButton
            label={trace?.label ?? t('recent')}
            onPress={trace?.open ?? (() => navigate('MemberRecent', { wantedAt: clock.now() }))}
          />
        )}
        {hint && !mustVerify ? (
          <Text style={[font(13), styles.hint, { color: neutral.infoGray }]}>{hint}</Text>
        ) : null}
        <Settled news={error}>
          <ButtonNext
            inverted
            label={label ?? t('confirm')}
            disabled={isLocked || !isReady || mustVerify}
            isLoading={isWaiting}
            onPress={onConfirm}
          />
        </Settled>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 15, paddingTop: 10 },
  foot: { flexGrow: 1, justifyContent: 'flex-end', gap: 10 },
  hint: { textAlign: 'center' },
});
