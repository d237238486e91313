/*
 * Draws the buttons under an operation's preview from a ready set of offers; which of them apply
 * is decided before they get here. Steps that need a confirmation are handed to onAsk and not
 * carried out here, while sending again and renewing start straight from the press. The step that
 * is running comes in from outside: it locks buttons, and the one that it belongs to shows that it
 * is busy.
 */
import { StyleSheet, View } from 'react-native';
import { moneyText } from '#/app/services/money';
import { routePrefix, useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FundsCheckButton } from '#/ui/buttons/FundsCheckButton';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { UserOperationDetails } from '../operations/userOperation';
import { renew, sendAgain } from './again';
import { currencyOf, totalOf } from './headerTexts';
import { leftToSplit, type Offers } from './offers';
import type { Step } from './useOperation';

interface Props {
  operation: UserOperationDetails;
  /**
   * What may be done with this operation. An offer that is missing or false draws no button.
   */
  offers: Offers;
  /** While something runs, nothing else can be begun. */
  running?: Step | 'load';
  /** The steps that can't be undone are asked about first. */
  onAsk: (step: 'accept' | 'reject' | 'cancel') => void;
}

/** The answers to a request for money that still waits. */
export function AnswerButtons({ operation, offers: { answer }, running, onAsk }: Props) {
  const t = useText();
  const { state } = useNavigation();
  // Stands after the hooks, which have to run in the same order on each render.
  if (!answer) return null;
  // Taking back one's own request and rejecting someone else's are the same step, 'reject'; the
  // label alone differs. With 'takeBack' the accept button isn't drawn, and the first button
  // stretches over the whole row. While 'load' runs both are disabled, but neither shows itself as
  // loading.
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <ButtonNext
          label={t(answer === 'takeBack' ? 'cancel' : 'reject')}
          disabled={Boolean(running)}
          isLoading={running === 'reject'}
          onPress={() => onAsk('reject')}
        />
      </View>
      {answer === 'acceptOrReject' && (
        <FundsCheckButton
          buttonLabel={t('accept')}
          productPrice={moneyText(totalOf(operation))}
          // A top-up brings złoty, so about other money the operator decides.
          isTransferRequest={currencyOf(operation) !== 'PLN'}
          routeBack={state.routeName}
          routeParams={state.params}
          isDisabled={Boolean(running)}
          isLoading={running === 'accept'}
          onPress={() => onAsk('accept')}
          style={styles.half}
        />
      )}
    </View>
  );
}

/** On one side what changes the operation, on the other what begins a new one like it. */
export function OfferButtons({
  operation,
  offers,
  running,
  onAsk,
  isSplitting,
  setIsSplitting,
}: Props & { isSplitting: boolean; setIsSplitting: (isSplitting: boolean) => void }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  // The prefix of the stack that is open now; sendAgain gets it together with the form.
  const prefix = routePrefix(useNavigation().state.routeName);
  // Any running step locks, 'load' included, even though no button here shows an indicator for it.
  const isLocked = Boolean(running);
  // Kept in a constant so that the check below still holds inside the press handler; TypeScript
  // forgets such a check on a property once it is read in a callback.
  const again = offers.sendAgain;
  // Split and cancel stand as items of their own, while sending again, renewing and cashback are
  // stacked in one shared column. That column is drawn only when it has something in it, as an
  // empty one would still claim its 45% of the row. Split is also disabled when nothing is left to
  // divide. The cashback label gets a line break for each space, so its words stand under one
  // another.
  return (
    <View style={[styles.row, { flexWrap: 'wrap' }]}>
      {offers.split && (
        <PrimaryButton
          label={t(isSplitting ? 'cancel' : 'split')}
          disabled={isLocked || leftToSplit(operation) === 0}
          onPress={() => setIsSplitting(!isSplitting)}
          style={[styles.side, styles.button]}
        />
      )}
      {offers.cancel && (
        <PrimaryButton
          label={t('cancel')}
          disabled={isLocked}
          indicator={running === 'cancel'}
          onPress={() => onAsk('cancel')}
          style={[styles.side, styles.button]}
        />
      )}
      {(again || offers.renew || offers.cashback) && (
        <View style={styles.side}>
          {again && (
            <PrimaryButton
              inverted
              label={t(again.label)}
              disabled={isLocked}
              onPress={() => sendAgain(operation, again.form, prefix)}
              style={styles.button}
            />
          )}
          {offers.renew && (
            <PrimaryButton
              inverted
              label={t('renew')}
              onPress={() => renew(operation)}
              style={styles.button}
            />
          )}
          {offers.cashback && (
            <Press
              aria-label={t('suggested_cashback')}
              onPress={() => renew(operation)}
              style={[styles.button, styles.pill, { borderColor: primary.main }]}
            >
              <Text style={[font(12, 'medium'), { flexShrink: 1, color: neutral.darkGray }]}>
                {t('suggested_cashback').replaceAll(' ', '\n')}
              </Text>
              <SvgIcon name="cashback" size={25} color={primary.main} />
            </Press>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Two sides of at least 45% fit next to each other with the gap of 10 on common phone widths, and
 * a third wraps to the next line. flexGrow then lets whatever is alone in its line fill it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 10 },
  half: { flex: 1 },
  // A label that needs more than its half gets a line of its own.
  side: { flexGrow: 1, minWidth: '45%', maxWidth: '100%' },
  button: { marginBottom: 10, paddingHorizontal: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 45,
    borderWidth: 1,
    borderRadius: 50,
  },
});
