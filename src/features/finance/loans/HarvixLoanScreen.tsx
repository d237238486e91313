/*
 * Loads the state of the user's cash loan and shows the view that fits it. Loading also passes the
 * offer to the shared Loan store and greets the user once per stored flag. situationOf then turns
 * the answer into one situation, which picks the view, while a known error code puts a question
 * about missing personal data on top.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { Storage, settingsStorage } from '#/app/services/storage';
import { type TextKey, useText } from '#/i18n';
import { Loaded } from '#/ui/Loaded';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Loan } from '../lenders/Loan';
import { ActiveLoan } from './ActiveLoan';
import { LoanStatusDisplay } from './LoanStatusDisplay';
import { LoanVerificationView } from './LoanVerificationView';
import { startRepayment } from './repayment';
import { LOAN_REPAYMENT, type LoanInfo, loadLoanInfo } from './requests';
import { situationOf } from './rules';

const MISSING_DATA: Record<number, TextKey> = { 1050: 'loan__alert__pesel', 1101: 'loan__alert__passport' };
/**
 * The storage key of the greeting; under another name the users already greeted would be greeted
 * again.
 */
const CONNECTED = 'accountConnectedWithHarvix';

/**
 * The flag is stored before the message is looked at, so a first answer without a message uses up
 * the greeting too.
 */
async function greetOnce(message?: string): Promise<void> {
  if (await settingsStorage.read(CONNECTED)) return;
  await settingsStorage.keep(CONNECTED, Storage.CONST.YES);
  if (message) toast(message, 'long');
}

/**
 * A failed answer is returned as it is, for the page to show, but touches neither the offer nor
 * the greeting. The greeting isn't awaited, so storage doesn't hold up the page.
 */
async function load(): Promise<LoanInfo | undefined> {
  const info = await loadLoanInfo();
  if (info && info.status !== 'error') {
    Loan.use('loan').setOffer(info.data?.offer);
    void greetOnce(info.message);
  }
  return info;
}

/** The maker's own cash loan, asked for anew whenever the screen comes to the front. */
export default function HarvixLoanScreen() {
  return (
    <Loaded load={load} mustBeNew mayBeOffline>
      {(info) => <LoanPage info={info} />}
    </Loaded>
  );
}

function LoanPage({ info }: { info: LoanInfo }) {
  // Code 1050 gives the text about the PESEL; a code outside the table, or none, gives no
  // question.
  const missing = info.code && MISSING_DATA[info.code];
  return (
    <>
      <LoanSituation info={info} />
      {missing ? <MissingData text={missing} /> : null}
    </>
  );
}

function LoanSituation({ info }: { info: LoanInfo }) {
  const { navigate, popToTop } = useNavigation();
  const situation = situationOf(info);
  const { loans, customer_id, date_next_possible } = info.data ?? {};
  // Undefined when there are no loans. ActiveLoan and pay read its fields directly, so the
  // 'active' situation has to come with a loan.
  const [loan] = loans ?? [];
  const pay = () =>
    startRepayment('loan', {
      installment: loan.installment,
      title: `Spłata pożyczki: ${customer_id}`,
      path: LOAN_REPAYMENT,
      body: { loanId: loan.id },
    });

  // Without an offer the button leads to the limits; situations not named here share the last
  // view, which also gets the next possible date and goes back to the top.
  switch (situation) {
    case 'waiting':
      return <LoadingOverlay />;
    case 'active':
      return <ActiveLoan loan={loan} onPay={pay} />;
    case 'veryfing':
    case 'preparing':
      return <LoanVerificationView status={situation} loanData={loan} />;
    case 'noLoanOffer':
      return <LoanStatusDisplay type={situation} onPress={() => navigate('Limits')} />;
    default:
      return <LoanStatusDisplay type={situation} nextDatePossible={date_next_possible} onPress={popToTop} />;
  }
}

function MissingData({ text }: { text: TextKey }) {
  const t = useText();
  const { navigate, goBack } = useNavigation();
  const [isVisible, setIsVisible] = useState(true);
  return (
    <ConfirmModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      iconName="planetFlag"
      content={t(text)}
      onConfirmLabel={t('fill')}
      onConfirm={() => {
        // This screen is left first, so the personal data opens in its place and not on top of it.
        goBack();
        navigate('ProfilePersonalData');
      }}
    />
  );
}
