import { type ReactNode, useRef, useState } from 'react';
import { useForm } from '#/app/services/changes';
import { useNavigation } from '#/app/services/navigation';
import { showFailure, toastText } from '#/app/services/notices';
import { type TextKey, useText } from '#/i18n';
import { Loaded } from '#/ui/Loaded';
import { LenderPage, WithButton } from '../LenderPage';
import { type Provider, type Refusal, sendApplication } from '../requests';
import type { ChecklistProps } from './parts';

const HANDLERS = { aasa: 'AasaNewLoanHandler', netcredit: 'NetCreditNewLoanHandler' } as const;
const NET_CREDIT_REFUSALS: Partial<Record<Refusal, 'NetCreditError' | 'NetCreditExistsError'>> = {
  hasOpenApplication: 'NetCreditError',
  isClient: 'NetCreditExistsError',
};
const REFUSAL_TEXTS: Record<Refusal, TextKey> = {
  wrongData: 'incorrect_data_check',
  hasOpenApplication: 'customer_already_has_an_open_loan_application',
  isClient: 'unable_to_submit_an_application',
  walletTooFull: 'fundraising__max_amount_total_exceed',
  other: 'unable_to_submit_an_application',
};

/** What stays under the outcome: no way leads back into a form that is done with. */
const BELOW = [{ name: 'MemberMenu' }, { name: 'HomeLoan' }] as const;

/** The last step: the lender's consents, and the button that sends the application. */
export function ConsentsStep<Agreements>({
  provider,
  load,
  answers,
  children,
}: {
  provider: Provider;
  load: () => Promise<Agreements | undefined>;
  /** Of the steps before. */
  answers: () => object;
  children: (checklist: ChecklistProps & { agreements: Agreements }) => ReactNode;
}) {
  const t = useText();
  const navigation = useNavigation();
  const [checkedAgreements, setCheckedAgreements] = useState<string[]>([]);
  const [isDisabled, setButtonDisabled] = useState(true);
  const [isBusy, setIsBusy] = useState(false);
  const isSending = useRef(false);
  const form = useForm();

  async function send() {
    if (isSending.current) return;
    isSending.current = true;
    setIsBusy(true);
    const body = { ...answers(), agreements: checkedAgreements };
    const { id, refusal } = await sendApplication(form, provider, body);

    const isInFront = navigation.isFocused();
    if (id !== undefined) {
      if (!isInFront) toastText('your_request_sent');
      return navigation.reset([...BELOW, { name: HANDLERS[provider], params: { id } }]);
    }
    const notice = provider === 'netcredit' && refusal && NET_CREDIT_REFUSALS[refusal];
    if (notice && isInFront) return navigation.reset([...BELOW, { name: notice }]);

    if (refusal) showFailure(t(REFUSAL_TEXTS[refusal]));
    isSending.current = false;
    setIsBusy(false);
  }

  return (
    <LenderPage provider={provider}>
      <Loaded load={load}>
        {(agreements) => (
          <WithButton
            label={t('send_loan')}
            disabled={isDisabled}
            isLoading={isBusy}
            onPress={() => void send()}
          >
            {children({ agreements, checkedAgreements, setCheckedAgreements, setButtonDisabled })}
          </WithButton>
        )}
      </Loaded>
    </LenderPage>
  );
}
