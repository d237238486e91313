/*
 * Shows the sold offers as cards and turns the one picked into the records that later steps read
 * from the store. It needs both the request and the insurer's response, and renders nothing if
 * either is absent. Choosing stores the presentation and the calculation first, then starts the
 * mailing and navigates, so the form finds its calculation ready.
 */
import { priceText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { recordAction } from '#/app/services/userActions';
import { offerColor } from '../purchase/InsuranceOfferCard';
import { OfferChoice } from '../purchase/OfferChoice';
import { mailDocuments } from '../purchase/steps';
import { calculationOf, coverOf, shortName, soldOffers } from './offers';
import { addCalculationData, addPresentationData, useInsurance } from './store';
import type { InsuredData } from './trip';

/** The offers for the trip. */
export default function InsurancePreFormScreen({ insuredData = [] }: { insuredData?: InsuredData }) {
  const { offerData, responseData } = useInsurance();
  if (!offerData || !responseData) return null;

  const offers = soldOffers(responseData.offer);
  // Cards keep the order of `offers`, since `choose` looks up both lists with one index.
  const cards = offers.map((offer, index) => ({
    label: shortName(offer.name),
    labelValue: priceText(offer.premium.value, offer.premium.value_currency),
    color: offerColor(index),
    data: coverOf(offer, offerData),
  }));

  const choose = (index: number) => {
    const offer = offers[index];
    const { value, value_currency: currency } = offer.premium;
    const { data: cover, color } = cards[index];
    recordAction('INSURANCE_TRAVEL', 'CalculationAcceptClick');
    addPresentationData({ name: offer.name, value, currency, cover, color });
    addCalculationData(calculationOf(offer, offerData, responseData));
    // Not awaited: moving on doesn't depend on the mail having gone out.
    void mailDocuments('travel', session.getPersonalData().email, offer.product_id);
    navigate('InsuranceForm', { insuredData });
  };

  return <OfferChoice cards={cards} onChoose={choose} />;
}
