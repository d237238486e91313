/*
 * Shows the offers as cards and passes the chosen one on as `productData`, together with the
 * period and the token it was made under. The later steps read product, quote and dates from that
 * object.
 */
import { priceText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { recordAction } from '#/app/services/userActions';
import { offerColor } from '../purchase/InsuranceOfferCard';
import { OfferChoice } from '../purchase/OfferChoice';
import type { InsuranceOffer } from '../requests';
import type { RenewedPolicy } from './product';

/** The offers for the period. */
export default function LifeInsurancePreFormScreen({
  offer = [],
  token: insuranceToken,
  startDate,
  endDate,
  renewData,
}: {
  /**
   * A missing list is treated as an empty one, so the screen opens without cards.
   */
  offer?: InsuranceOffer[];
  token: string;
  startDate: string;
  endDate: string;
  renewData?: RenewedPolicy;
}) {
  // Nothing is filtered or sorted here, so the place of a card is the place of its offer.
  const cards = offer.map(({ name, premium, details }, index) => ({
    label: name,
    labelValue: priceText(premium.value, premium.value_currency),
    color: offerColor(index),
    data: details,
  }));

  // That place finds the offer again and gives the same colour, which then follows the policy to
  // its summary.
  const choose = (index: number) => {
    const { product_id: productId, quote_id: quoteId, name, details } = offer[index];
    recordAction('INSURANCE_LIFE', 'CalculationAcceptClick');
    navigate('LifeInsuranceForm', {
      productData: {
        productId,
        quoteId,
        name,
        details,
        color: offerColor(index),
        startDate,
        endDate,
        insuranceToken,
      },
      renewData,
    });
  };

  return <OfferChoice cards={cards} onChoose={choose} />;
}
