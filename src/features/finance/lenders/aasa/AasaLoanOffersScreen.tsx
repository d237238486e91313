/*
 * Lets the user pick one of the offers of an application and sends the choice. The application is
 * loaded first, and its status is checked before anything can be chosen: one that is past this
 * point leads to the screen that fits it. Both ways out replace this screen, so going back doesn't
 * return to a choice already made.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { WithButton } from '../LenderPage';
import { LoanOfferCard } from '../LoanOfferCard';
import { Message } from '../Message';
import { type Application, type ApplicationId, type LenderOffer, pickOffer } from '../requests';
import { WithApplication } from '../WithApplication';

export default function AasaLoanOffersScreen({ id }: { id: ApplicationId }) {
  return (
    <WithApplication provider="aasa" id={id}>
      {(application) => <Offers application={application} />}
    </WithApplication>
  );
}

/**
 * A component of its own, so that its state and effects start with an application that is already
 * loaded.
 */
function Offers({ application }: { application: Application }) {
  const t = useText();
  const { replace } = useNavigation();
  // Empty at first, which keeps the button disabled until the user chooses.
  const [activeOffer, setActiveOffer] = useState<LenderOffer>();
  const [isBusy, save] = useSave();
  const { id, status, offers } = application;

  // The choice may be made already: on another phone, or by a request whose answer was lost.
  useFocus(() => {
    // "verification" means that an offer has been picked, and other statuses go to the details.
    if (status === 'verification') replace('AasaPickedOffer', { id });
    else if (status !== 'offers') replace('AasaLoanHistoryDetails', { data: { item: { id } } });
  }, [status]);

  const choose = (offer: LenderOffer) =>
    save(
      (form) => pickOffer(form, id, offer),
      () => replace('AasaPickedOffer', { id }),
    );

  // While the choice is being sent, the cards ignore presses, so the marked offer stays the one
  // that was sent.
  return (
    <WithButton
      label={t('i_choose')}
      disabled={!activeOffer}
      isLoading={isBusy}
      onPress={() => activeOffer && void choose(activeOffer)}
    >
      <Message>{t('pick_offer')}</Message>
      <View role="radiogroup" aria-label={t('offers')}>
        {offers.map((offer, index) => (
          <LoanOfferCard
            key={index}
            index={index}
            offer={offer}
            activeOffer={activeOffer}
            setActiveOffer={isBusy ? () => {} : setActiveOffer}
          />
        ))}
      </View>
    </WithButton>
  );
}
