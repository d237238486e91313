import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, Text, View } from 'react-native';
import { navigate, preload } from '#/app/services/navigation';
import { DiscountCode } from '#/features/shopping';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { FormPage } from '#/ui/forms/FormPage';
import { isMotionReduced } from '#/ui/motion';
import { Settled } from '#/ui/Settled';
import { font, usePalette } from '#/ui/theme';
import type { Payment } from './contract';
import { Failure } from './Failure';
import { SummaryCard } from './SummaryCard';
import { type Discount, summaryOf } from './summary';
import { usePayment } from './usePayment';

/** The one place where money is let go: what it is, for whom, and a button that pays once. */
export default function TransferConfirmationScreen(payment: Payment) {
  const t = useText();
  const { neutral } = usePalette();
  const { error, isWaiting, isLocked, isUnknown, isDone, confirm, forgetRefusal } = usePayment(
    payment.sendData,
  );

  const [agreements, setAgreements] = useState(payment.agreements ?? []);
  const isAgreed = agreements.every(({ value, required }) => value || required === false);

  const [codeId, setCodeId] = useState<Discount['id']>('');
  const [price, setPrice] = useState<Discount['price']>(0);
  const [isChecking, setIsChecking] = useState(false);
  /** A press on "confirm" right after one on the code must not pay the old price. */
  const checking = useRef(false);

  const page = useRef<ScrollView>(null);
  /** Scrolled to once: who then changes something further up must keep it in sight. */
  const shownError = useRef('');

  // Without a network it could not be fetched any more.
  useEffect(() => preload('TransferFinishing'), []);

  if (isDone) return null;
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
      <SummaryCard {...summaryOf(payment, codeId === '' ? undefined : { id: codeId, price })} />
      {payment.discountType && (
        <DiscountCode
          operationType={payment.discountType}
          originalPrice={payment.amountOperation}
          setDiscountCodeId={(id) => {
            setCodeId(id);
            forgetRefusal();
          }}
          setDiscountPrice={setPrice}
          setIsLoading={(isLoading) => {
            checking.current = isLoading;
            setIsChecking(isLoading);
          }}
          isDisabled={isLocked}
        />
      )}
      {agreements.map((agreement, index) => (
        <AgreementRow
          key={index}
          content={agreement.content}
          value={agreement.value}
          required={agreement.required !== false}
          onChangeValue={(value) =>
            setAgreements(agreements.map((one) => (one === agreement ? { ...one, value } : one)))
          }
        />
      ))}
      <View style={styles.foot}>
        {error !== '' && <Failure>{isUnknown ? t('more__payment_unknown') : error}</Failure>}
        {isUnknown && <LinkButton label={t('recent')} onPress={() => navigate('MemberRecent')} />}
        {!isAgreed && (
          <Text style={[font(13), styles.hint, { color: neutral.infoGray }]}>
            {t('accept_required_consents')}
          </Text>
        )}
        <Settled>
          <ButtonNext
            inverted
            label={t('confirm')}
            disabled={isLocked || isChecking || !isAgreed}
            isLoading={isWaiting}
            onPress={() => {
              if (!checking.current) confirm(codeId === '' ? {} : { discount_code_id: codeId });
            }}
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
