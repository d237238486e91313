/*
 * Loads a lender's consents, lets the caller draw them as a checklist, and sends the application
 * together with the ticked ids. The ticks and the disabled flag live here, while the checklist
 * changes both through the setters it is given. Success resets navigation to the lender's handler
 * screen; a refusal ends in a notice screen or a message.
 */
import { type ReactNode, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { useSave } from '#/app/services/useSave';
import { type TextKey, useText } from '#/i18n';
import { useWording } from '#/ui/forms/Fields';
import { Loaded } from '#/ui/Loaded';
import { LenderPage, WithButton } from '../LenderPage';
import { type Provider, type Refusal, refusalOf, sendApplication } from '../requests';
import { labelOf, type Step } from '../step';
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
  steps,
  answers,
  children,
}: {
  provider: Provider;
  load: () => Promise<Agreements | undefined>;
  /** Those before. */
  steps: Step<any>[];
  /**
   * Called when the application is sent, not while drawing, so it yields the answers as they are
   * then.
   */
  answers: () => { amount?: string };
  children: (checklist: ChecklistProps & { agreements: Agreements }) => ReactNode;
}) {
  const t = useText();
  const say = useWording();
  const navigation = useNavigation();
  const [checkedAgreements, setCheckedAgreements] = useState<string[]>([]);
  // Starts disabled, so nothing can be sent before a checklist has reported that the required
  // consents are ticked.
  const [isDisabled, setButtonDisabled] = useState(true);
  const [isBusy, save] = useSave();

  const send = () =>
    save(
      (form) => sendApplication(form, provider, { ...answers(), agreements: checkedAgreements }),
      ({ data: { id } }) => {
        // The handler comes last and so lies on top of BELOW.
        navigation.reset([...BELOW, { name: HANDLERS[provider], params: { id } }]);
        return t('your_request_sent');
      },
      (refused) => {
        const refusal = refusalOf(refused);
        // False for Aasa and undefined for a refusal without a screen of its own, such as
        // wrongData; both go on to the message.
        const notice = provider === 'netcredit' && NET_CREDIT_REFUSALS[refusal];
        // If the user has gone elsewhere meanwhile, a reset would tear them away from there, so
        // they get the message instead.
        if (notice && navigation.isFocused()) return navigation.reset([...BELOW, { name: notice }]);
        // Finds the label of the rejected field among the earlier steps. Without one, filter drops
        // the second line and the general text stands alone.
        const wrong = labelOf(steps, refused.body?.data?.field);
        showFailure([t(REFUSAL_TEXTS[refusal]), wrong && say(wrong)].filter(Boolean).join('\n'));
      },
    );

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
