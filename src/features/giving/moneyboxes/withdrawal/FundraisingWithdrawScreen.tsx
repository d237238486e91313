/*
 * Loads one moneybox, works out how much of it is left, and draws that as a gauge, a sentence and
 * a list of earlier requests, with a form for a new request below. The figures come from
 * withdrawalState and are merged into the moneybox once, on loading, so the gauge, the sentence
 * and the form's upper limit agree. The form keeps its own state: the typed text, a refusal tied
 * to that text, and the outcome that the result sheet shows.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { localTime } from '#/app/services/dates';
import { inCurrency, isAmount, type Money, readMoney, sumText } from '#/app/services/money';
import { Storage, settingsStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { useSave } from '#/app/services/useSave';
import { type TextKey, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { DismissibleInfoCard } from '#/ui/cards/DismissibleInfoCard';
import { FormPage } from '#/ui/forms/FormPage';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { AmountField } from '../AmountField';
import { REQUEST_STATUSES } from '../constants';
import { Tile } from '../detail/tiles';
import { ResultSheet } from '../ResultSheet';
import { fetchMoneybox, type Moneybox, type MoneyboxWithdrawalRequest, requestWithdrawal } from '../requests';
import { isWithdrawable, withdrawalState } from '../rules';
import { Gauge } from './Gauge';

/**
 * The undefined in the type makes callers reckon with a status that isn't listed here; RequestRow
 * then leaves its place blank.
 */
const STATUS_TEXTS: Record<string, TextKey | undefined> = {
  [REQUEST_STATUSES.PENDING]: 'waiting',
  [REQUEST_STATUSES.REJECTED]: 'cashback__status_rejected',
  [REQUEST_STATUSES.ACCEPTED]: 'fundraising__request_status__accepted',
  [REQUEST_STATUSES.DISPATCHED]: 'withdrawn',
};

/** The refusals that another amount may cure. */
const REFUSALS: Record<string, TextKey | undefined> = {
  1000: 'fundraising__amount_exceed_current_amount',
  1001: 'fundraising__max_amount_total_exceed',
};

/**
 * The settings key for the rules card. It holds no moneybox id, so one answer counts for them all.
 */
const SHOWS_RULES = 'fundraisingPublicWithdrawInfo';

/** What is left in a public moneybox, and the request to have it paid out. */
export default function FundraisingWithdrawScreen({ id }: Pick<Moneybox, 'id'>) {
  const t = useText();
  const { neutral } = usePalette();
  // Stays the same function until the id changes, where an inline one would be new at each render.
  // It yields undefined when there is no moneybox or its collected amount can't be read.
  const load = useCallback(async () => {
    const moneybox = await fetchMoneybox(id);
    const state = moneybox && withdrawalState(moneybox);
    return state && { ...moneybox, ...state };
  }, [id]);

  // With 150.30 collected and 50.10 left the gauge gets a third and the sentence names 100.20 as
  // withdrawn. The form goes away at stage "all". A moneybox that never held money is at "none"
  // and keeps the form, but no amount can be both at least 1.00 and at most 0.
  return (
    <Loaded load={load}>
      {({ left, withdrawn, stage, share, current_amount, requests }) => (
        <FormPage tabIndex={0}>
          <Gauge share={share} amount={inCurrency(left)} label={t('to_withdrawal')} />
          <Text style={[styles.sentence, { color: neutral.darkGray }]}>
            {stage === 'none' && t('fundraising__didnt_withdrawn_yet')}
            {stage === 'all' && t('fundraising__withdrawn_all')}
            {stage === 'part' && (
              <>
                {t('fundraising__withdrawn_so_far', { amount: withdrawn, currency: 'PLN' })}{' '}
                <Text style={font(14, 'semiBold')}>{sumText(current_amount)}</Text>.
              </>
            )}
          </Text>
          {!!requests?.length && (
            <Tile label={t('withdrawal')}>
              {requests.map((request) => (
                <RequestRow key={request.id} request={request} />
              ))}
            </Tile>
          )}
          <Rules />
          {stage !== 'all' && <RequestForm id={id} left={left} />}
        </FormPage>
      )}
    </Loaded>
  );
}

/**
 * The date takes the free width and the status may shrink, so that a long translation doesn't push
 * the amount out of the row.
 */
function RequestRow({ request }: { request: MoneyboxWithdrawalRequest }) {
  const t = useText();
  const { darkGray: color } = usePalette().neutral;
  const status = STATUS_TEXTS[request.status];
  return (
    <View style={styles.request}>
      <Text style={[font(12), { flex: 1, color }]}>
        {localTime(request.created_at, 'YYYY-MM-DD HH:mm:ss')}
      </Text>
      <Text style={[font(12), { flexShrink: 1, color }]}>{status && t(status)}</Text>
      <Text style={[font(12, 'semiBold'), { color }]}>{sumText(request.amount, request.currency)}</Text>
    </View>
  );
}

/** Shown until the user asks not to see them again, in any moneybox. */
function Rules() {
  // Starts hidden and waits for the stored answer, so that the card doesn't flash up for those who
  // have dismissed it. With nothing stored yet, the answer counts as YES and is written down as
  // such.
  const t = useText();
  const { YES, NO } = Storage.CONST;
  const [isShown, setIsShown] = useState(false);
  useOpening(() => {
    void settingsStorage.read(SHOWS_RULES).then((stored) => {
      if (stored === undefined) void settingsStorage.keep(SHOWS_RULES, YES);
      setIsShown((stored ?? YES) === YES);
    });
  });
  return (
    isShown && (
      <DismissibleInfoCard
        data={[{ text: t('fundraising__withdrawal_info') }]}
        onDontShowPress={() => {
          // Hides the card at once, without waiting for the answer to be stored.
          setIsShown(false);
          void settingsStorage.keep(SHOWS_RULES, NO);
        }}
      />
    )
  );
}

/**
 * The button needs an amount from 1.00 up to what is left, and no standing refusal. The error is
 * narrower: with 5010 left it appears from 50.11 on, while an empty field or "0.50" merely keeps
 * the button disabled, and the line under the field states the minimum.
 */
function RequestForm({ id, left }: Pick<Moneybox, 'id'> & { left: Money }) {
  const t = useText();
  const { neutral } = usePalette();
  const [isSending, save] = useSave();
  const [amount, setAmount] = useState('');
  const [refusal, setRefusal] = useState<TextKey>();
  const [isSuccess, setIsSuccess] = useState<boolean>();
  const isValid = !refusal && isWithdrawable(amount, left);
  const error = refusal ?? (isAmount(amount, left + 1) && 'fundraising__amount_exceed_current_amount');

  // Sends the typed text as money. The button is enabled for valid amounts alone, so the text has
  // been checked by then. Both callbacks return the message for their outcome.
  const send = () =>
    save(
      (form) => requestWithdrawal(form, id, readMoney(amount)),
      () => {
        setIsSuccess(true);
        return t('fundraising__request_to_withdrawal__accepted');
      },
      ({ code }) => {
        // The keys of REFUSALS are strings at run time, hence String(code). A listed code marks
        // the field and leaves the sheet closed, so that the user can correct the amount; any
        // other opens the sheet with the failure.
        const curable = REFUSALS[String(code)];
        if (curable) setRefusal(curable);
        else setIsSuccess(false);
        return t('fundraising__request_to_withdrawal__failed');
      },
    );

  return (
    <>
      <AmountField
        label={t('fundraising__amount_to_withdrawal')}
        maxLength={9}
        value={amount}
        isValid={isValid}
        error={error && t(error)}
        editable={!isSending}
        onChangeText={(typed) => {
          // A refusal belongs to the amount that was sent. If it outlived a change of the text,
          // isValid would stay false and the button could not be pressed again.
          setRefusal(undefined);
          setAmount(typed);
        }}
      />
      <Text style={[styles.sentence, { color: neutral.darkGray }]}>{`${t('min_amount')} 1 PLN`}</Text>
      <ButtonNext
        inverted
        label={t('fundraising__request_to_withdrawal')}
        disabled={!isValid}
        isLoading={isSending}
        onPress={() => void send()}
      />
      <ResultSheet
        isSuccess={isSuccess}
        success={['fundraising__request_to_withdrawal__accepted', 'fundraising__withdrawal_pending_info']}
        failure={['fundraising__request_to_withdrawal__failed', 'fundraising__withdrawal_active_already']}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sentence: { ...font(14), marginBottom: 15, textAlign: 'center' },
  request: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 5 },
});
