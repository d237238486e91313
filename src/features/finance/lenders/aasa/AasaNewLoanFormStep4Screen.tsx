/*
 * Asks about income and the account for the payout. The user's own wallet may be suggested for it,
 * depending on its status, its balance and the amount asked for in the first step.
 */
import { useState } from 'react';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { MaskedInputField } from '#/ui/forms/NumberFields';
import type { Asked } from '#/ui/forms/questions';
import { FormStep } from '../FormStep';
import { Loan } from '../Loan';
import { incomeStep, isPayoutAccount, walletForPayout } from './steps';

/**
 * The mask has room for 2 + 6 × 4 = 26 digits, the same as the length.
 */
const POLISH_ACCOUNT = { accountNumberLength: 26, accountNumberMask: 'XX XXXX XXXX XXXX XXXX XXXX XXXX' };

export default function AasaNewLoanFormStep4Screen() {
  const fitting = useScreenProps(({ status, accountNumber, availableResources }) =>
    walletForPayout(
      { status, accountNumber, balance: availableResources.resources.PLN },
      Loan.use('loan').getFormStep1()?.amount,
    ),
  );
  // What the user has seen in the field doesn't vanish when the balance changes.
  const [ownAccount, setOwnAccount] = useState(fitting);
  // Setting state while rendering makes React render again at once. The comparison ends that, and
  // an undefined suggestion leaves the earlier one in place.
  if (fitting && fitting !== ownAccount) setOwnAccount(fitting);
  return (
    <FormStep
      provider="aasa"
      step={incomeStep(ownAccount)}
      OwnQuestion={PayoutAccount}
      onNext={() => navigate('AasaNewLoanFormStep5')}
    />
  );
}

/**
 * An untouched field reports "empty" instead of being marked as wrong.
 */
function PayoutAccount({ answer, onAnswer, ...asked }: Asked) {
  const t = useText();
  return (
    <MaskedInputField
      {...asked}
      placeholder={t('account_number')}
      maskName="accountNumberMask"
      validators={POLISH_ACCOUNT}
      value={answer}
      isValid={answer ? isPayoutAccount(answer) : 'empty'}
      onChangeText={(digits) => onAnswer(digits)}
    />
  );
}
