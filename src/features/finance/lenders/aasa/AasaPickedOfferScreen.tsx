/*
 * Shows the offer the user picked, with a button to the lender's verification page.
 * WithApplication supplies the application, and its status decides on focus whether the user stays
 * here or is moved on.
 */
import { navigate, useFocus, useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { WithButton } from '../LenderPage';
import { PickedOfferCard } from '../LoanOfferCard';
import { Message } from '../Message';
import type { Application, ApplicationId } from '../requests';
import { WithApplication } from '../WithApplication';

export default function AasaPickedOfferScreen({ id }: { id: ApplicationId }) {
  return (
    <WithApplication provider="aasa" id={id}>
      {(application) => <PickedOffer application={application} />}
    </WithApplication>
  );
}

function PickedOffer({ application }: { application: Application }) {
  const t = useText();
  const { replace } = useNavigation();
  // Without a URL the button is disabled and a press does nothing.
  const { id, status, picked_offer, verification_url: url } = application;

  // Back from the lender's page, the user has done all that was theirs to do.
  useFocus(() => {
    // Only 'verification' stays here. Both other ways use replace, so going back does not land on
    // this screen again.
    if (status === 'approval') replace('AasaVerification');
    else if (status !== 'verification') replace('AasaLoanHistoryDetails', { data: { item: { id } } });
  }, [status]);

  return (
    <WithButton
      label={t('complete_the_verification')}
      disabled={!url}
      onPress={() => url && navigate('LoanVerify', { url, id })}
    >
      <Message>{t('thank_you_for_offer_contract_soon')}</Message>
      {picked_offer && <PickedOfferCard offer={picked_offer} />}
    </WithButton>
  );
}
