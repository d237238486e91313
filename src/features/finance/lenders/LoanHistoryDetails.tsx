/*
 * Shows one application with its status, its main facts and the offer that was picked, if there is
 * one. Only the id is taken from the caller: WithApplication loads the rest and calls the function
 * below once it is there. The status and the address then decide whether a button leads on to the
 * offers, to the verification page, or nowhere. The facts are the same in all three cases.
 */
import { StyleSheet } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { useCard } from '#/ui/cards/useCard';
import { FormPage } from '#/ui/forms/FormPage';
import { WithButton } from './LenderPage';
import { PickedOfferCard } from './LoanOfferCard';
import { Message } from './Message';
import { type Application, type ApplicationId, LENDERS, type Provider } from './requests';
import { WithApplication } from './WithApplication';

export interface DetailsProps {
  /** A row of the history; a push knows only the id. */
  data: { item: { id: ApplicationId } };
}

/** Where an application stands, and the way to what it waits for. */
export function LoanHistoryDetails({ provider, data }: DetailsProps & { provider: Provider }) {
  const t = useText();
  return (
    <WithApplication provider={provider} id={data.item.id}>
      {(application) => {
        const { id, status, verification_url: url } = application;
        // Made once here, and put into whichever of the three frames fits.
        const facts = <Facts application={application} />;
        // Comes before the address: an application that has both offers and a verification address
        // leads to the offers.
        if (status === 'offers')
          return (
            <WithButton label={t('check_offer')} onPress={() => navigate('AasaLoanOffers', { id })}>
              {facts}
            </WithButton>
          );
        // The address itself decides here, not the status. It goes along with the id, because the
        // verification screen opens the one and keeps asking about the other.
        if (url)
          return (
            <WithButton
              label={t('complete_the_verification')}
              onPress={() => navigate('LoanVerify', { url, id })}
            >
              {facts}
            </WithButton>
          );
        // Nothing is left for the user to do, so there is no button.
        return <FormPage tabIndex={0}>{facts}</FormPage>;
      }}
    </WithApplication>
  );
}

/**
 * The lender's name comes from the application's own provider, not from the one given to the
 * screen. A missing id or period becomes an empty text, as String would otherwise print "null" or
 * "undefined".
 */
function Facts({ application }: { application: Application }) {
  const t = useText();
  const card = useCard();
  const { id, provider, external_status_label, created_at, amount, period, picked_offer } = application;
  return (
    <>
      <Message>{external_status_label}</Message>
      <InfoSumUp
        label={LENDERS[provider]}
        wrapperStyle={[card, styles.facts]}
        infoData={[
          { label: t('application_number'), description: String(id ?? '') },
          { label: t('created'), description: polishTime(created_at, 'DD.MM.YYYY HH:mm') },
          { label: t('amount'), description: sumText(amount) },
          { label: t('period'), description: String(period ?? '') },
        ]}
      />
      {picked_offer && <PickedOfferCard offer={picked_offer} />}
    </>
  );
}

const styles = StyleSheet.create({ facts: { marginVertical: 8, padding: 16 } });
