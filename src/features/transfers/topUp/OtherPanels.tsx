/*
 * Holds the panels for the two ways to top up that need no amount here: one leads on to the loan
 * screen, the other shows the account number to transfer to, fetching the user first if the number
 * isn't known yet.
 */
import { useEffect, useState } from 'react';
import { navigate } from '#/app/services/navigation';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { AccountNumberCard } from '#/ui/blocks/AccountNumberCard';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ListIndicator } from '#/ui/ListIndicator';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

export function LoanPanel() {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <LabelledCard label={t('loan')}>
      <Text style={[font(14), { color: neutral.darkGray, textAlign: 'center', paddingVertical: 10 }]}>
        {t('loan_top_up_text')}
      </Text>
      <ButtonNext inverted label={t('go')} onPress={() => navigate('HomeLoan')} />
    </LabelledCard>
  );
}

/** The user's own account, for a transfer from their bank. */
export function BankPanel() {
  const t = useText();
  const accountNumber = useScreenProps((props) => props.accountNumber);
  // Loading starts only when the number is missing, so a known one is shown at once and nothing is
  // fetched.
  const [isLoading, setIsLoading] = useState(!accountNumber);
  // `finally` ends the loading after a failure too, and the indicator then gets `show` as false
  // with its text. The effect runs again at that point but asks for nothing, so there is one
  // request per mount.
  useEffect(() => {
    if (isLoading)
      void screenProps()
        .getUser()
        .finally(() => setIsLoading(false));
  }, [isLoading]);
  return (
    <LabelledCard label={t('traditional_transfer')}>
      {accountNumber ? (
        <AccountNumberCard borderless label={t('account_top_up__deposit')} accountNumber={accountNumber} />
      ) : (
        <ListIndicator show={isLoading} text={t('the_service_is_temporarily_unavailable')} />
      )}
    </LabelledCard>
  );
}
