import { useEffect, useRef, useState } from 'react';
import { type Cancel, clock } from '#/app/services/clock';
import { useFocus } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { holdPayment } from '#/app/services/paying';
import { screenProps } from '#/app/services/screenProps';
import { ACTION_NAMES, recordAction, recordEvent } from '#/app/services/userActions';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { type Payer } from './payers';
import { askOutcome, requestLink } from './requests';
import { newsOnly, type Result, resultAt } from './results';

/** The operator's service knows the outcome a moment after its page. */
const BEFORE_ASKING = 800;

const COUNTED: Partial<Record<Payer, string>> = { paymenterio: 'PaymenterioTopUp', paypal: 'PaypalTopUp' };

/** A page on which the user pays now. */
interface OpenPage {
  payer: Payer;
  address: string;
  operation: string;
  isNews: (result: Result) => boolean;
}

/** The way from "top up" to the result: asks for the operator's page, follows it, and tells once how it ended. */
export function useTopUp() {
  const t = useText();
  const [isBusy, run] = useWork();
  const [asked, setAsked] = useState<Payer>();
  const [complaint, setComplaint] = useState<{ payer: Payer; text: string }>();
  const [page, setPage] = useState<OpenPage>();
  /** Dotpay has answered: its form alone is shown, for another attempt. */
  const [isAnswered, setIsAnswered] = useState(false);
  const [outcome, setOutcome] = useState<'success' | 'failure'>();
  const [isOutcomeShown, setIsOutcomeShown] = useState(false);
  const cancelAsking = useRef<Cancel>(() => {});

  useFocus(() => (page ? holdPayment() : undefined), [page]);
  // Who leaves may have paid already.
  useEffect(() => {
    if (!page) return;
    return () => {
      cancelAsking.current();
      screenProps().getAvailableResources();
    };
  }, [page]);

  const begin = async (payer: Payer, amount: string, consent = false) => {
    setAsked(payer);
    setComplaint(undefined);
    const subName = COUNTED[payer];
    if (subName) recordAction(ACTION_NAMES.TRANSFERS, subName);
    const answer = await requestLink(payer, amount.replace(/\.$/, ''), consent);
    if (!answer) return;
    if (!answer.link) return showFailure(t('the_service_is_temporarily_unavailable'));
    if ('complaint' in answer.link) return setComplaint({ payer, text: answer.link.complaint });
    setPage({ payer, ...answer.link, isNews: newsOnly() });
  };

  const tell = (result: 'success' | 'failure') => {
    if (result === 'success') screenProps().getAvailableResources();
    setOutcome(result);
    setIsOutcomeShown(true);
  };

  const ask = (asked: OpenPage) =>
    void askOutcome(asked.operation, (result) => {
      // An earlier question may have been answered first, and the user be on the page of another payment.
      setPage((open) => (open === asked ? undefined : open));
      setIsAnswered(true);
      if (asked.isNews(result)) tell(result);
    });

  const follow = (address: string) => {
    const result = page && resultAt(page.payer, address);
    if (!page || !result) return;
    if (result === 'ask') {
      cancelAsking.current();
      cancelAsking.current = clock.after(BEFORE_ASKING, () => ask(page));
      return;
    }
    if (!page.isNews(result)) return;
    if (result === 'success' && page.payer !== 'paysafecash') recordEvent('top_up');
    tell(result);
  };

  return {
    busy: isBusy ? asked : undefined,
    complaint,
    page,
    isAnswered,
    outcome,
    isOutcomeShown,
    setIsOutcomeShown,
    begin: (...choice: Parameters<typeof begin>) => run(() => begin(...choice)),
    follow,
    forgetComplaint: () => setComplaint(undefined),
  };
}
