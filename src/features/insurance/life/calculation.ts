/*
 * Turns the values of the life forms into the request by which the insurer calculates the premium.
 * `calculationOf` puts it together from smaller mappers that holder and authorised persons share.
 * `policyHolderOf` also serves the confirmation, which thus shows the holder as they are sent.
 */
import { addressOf } from '../purchase/address';
import { peselToBirthDate } from '../purchase/dates';
import type { GivenConsent, PersonData, PolicyHolder } from '../requests';
import { isPolish, type LifeHolderValues, type LifeSalariedValues, type Person } from './persons';
import type { LifeProductData } from './product';

/** All that the steps before the consents have gathered. */
export interface LifeApplication {
  productData: LifeProductData;
  policyHolderData: LifeHolderValues;
  salariedsData?: LifeSalariedValues[];
}

/** Citizenship and type of document decide what is sent, as they decide which fields are shown. */
const dataOf = (person: Person): PersonData => ({
  first_name: person.firstName,
  last_name: person.lastName,
  ...(isPolish(person)
    ? { type: 'private', pesel: person.pesel, birth_date: peselToBirthDate(person.pesel) }
    : { type: 'foreigner', birth_date: person.birthDate }),
});

/**
 * Only the number of the chosen type is sent, even if both were filled in. Any type but the
 * identity card counts as a passport.
 */
const documentOf = ({ docType, identityCard, passport }: Person): Partial<PersonData> =>
  docType === 'identity_card'
    ? { document_type: 'DO', document_no: identityCard }
    : { document_type: 'PA', document_no: passport };

/**
 * The holder's document is sent whatever their citizenship. Area code 48 and phone 600100200
 * become +48600100200.
 */
export const policyHolderOf = (holder: LifeHolderValues): PolicyHolder => ({
  data: { ...dataOf(holder), ...documentOf(holder), nationality: holder.citizenship || null },
  address: addressOf(holder, holder.country),
  email: holder.email,
  telephone: `+${holder.areaCode}${holder.phone}`,
});

/**
 * Unlike the holder, a Polish person is sent without a document, their PESEL being enough. The
 * share turns from text into a number, '60' into 60.
 */
const salariedOf = (person: LifeSalariedValues) => ({
  data: { ...dataOf(person), ...(!isPolish(person) && documentOf(person)) },
  address: addressOf(person, person.country),
  percent: Number(person.percent),
});

export function calculationOf(
  { productData, policyHolderData, salariedsData = [] }: LifeApplication,
  agreements: GivenConsent[],
) {
  // Built once and used twice, since the buyer is also the insured. The consents and contact data
  // stay with the holder entry.
  const holder = policyHolderOf(policyHolderData);
  // No authorised persons are sent as null, not as an empty list.
  return {
    insuranceQuoteId: productData.quoteId,
    insuranceProductId: productData.productId,
    insuranceToken: productData.insuranceToken,
    insuranceStartDate: productData.startDate,
    insuranceEndDate: productData.endDate,
    insurancePolicyHolder: { ...holder, agreements },
    insuranceInsureds: [{ data: holder.data, address: holder.address }],
    insuranceSalarieds: salariedsData.length ? salariedsData.map(salariedOf) : null,
  };
}
