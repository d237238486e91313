/*
 * Filters and names the insurer's offers, lists what each covers, and starts the calculation for
 * the chosen one. `coverOf` adds Covid and suitcase lines to the insurer's own. `calculationOf`
 * joins the offer's ids and the response's token with the dates and add-ons of the request,
 * leaving a blank car and no persons; `withCar` is used again once the car is known.
 */
import type { CoverLine, InsuranceOffer, Offers, PersonData, PolicyHolder } from '../requests';
import type { TravelOfferRequest } from './trip';

/** The chosen offer, as the summary shows it. */
export interface PresentationData {
  name: string;
  value: number;
  currency: string;
  cover: CoverLine[];
  color: string;
}

export interface Car {
  brand: string;
  model: string;
  reg_no: string;
}

interface Risk {
  code: string;
  possessions?: { name: string; type: string; attributes: { code: string; value: string }[] }[];
}

/** The body of the binding calculation, which the steps complete one by one. */
export interface CalculationData
  extends Pick<TravelOfferRequest, 'insuranceStartDate' | 'insuranceEndDate' | 'insuranceAddons'> {
  insuranceQuoteId: string;
  insuranceProductId: string;
  insuranceToken: string;
  /**
   * Null when no risk was chosen; the request leaves the key out instead, and `withCar` turns the
   * one into the other.
   */
  insuranceConfiguredRisks: Risk[] | null;
  insurancePolicyHolder?: PolicyHolder;
  insuranceInsureds: { data: PersonData }[];
}

/** The insurer has more variants than the wallet sells. */
export const soldOffers = (offers: InsuranceOffer[]) =>
  offers.filter(({ name }) => /MAX|VIP|THE BEST/.test(name));

/**
 * "TRAVEL WORLD STANDARD MAX" becomes "STANDARD" and "TRAVEL WORLD VIP" becomes "VIP"; a name that
 * fits neither pattern comes back unchanged.
 */
export const shortName = (name: string) =>
  name.replace('TRAVEL WORLD STANDARD MAX', 'STANDARD').replace(/TRAVEL WORLD (VIP|THE BEST)/, '$1');

/** In EUR. The insurer's own lines leave these out. */
const COVID: Record<string, { treatment: number; quarantine?: number }> = {
  'TRAVEL WORLD STANDARD MAX': { treatment: 30_000 },
  'TRAVEL WORLD VIP': { treatment: 100_000, quarantine: 2_000 },
  'TRAVEL WORLD THE BEST': { treatment: 300_000, quarantine: 2_000 },
};

const QUARANTINE = 'Koszty przymusowej kwarantanny (wyżywienie, noclegi i transport do Polski)';
const WITH_SUITCASE = [{ name: 'Choroby przewlekłe' }, { name: 'Szkody pod wpływem alkoholu' }];

export function coverOf(
  { name, details }: InsuranceOffer,
  { insuranceAddons }: TravelOfferRequest,
): CoverLine[] {
  // Looked up by the insurer's full name, not the short one. An unlisted name such as "TRAVEL
  // WORLD VIP 2" gets a treatment line of 0 and no quarantine line.
  const { treatment, quarantine } = COVID[name] ?? { treatment: 0 };
  return [
    ...details,
    { name: 'Leczenie Covid-19', value: treatment, currency: 'EUR' },
    ...(quarantine ? [{ name: QUARANTINE, value: quarantine, currency: 'EUR' }] : []),
    ...(insuranceAddons.some(({ code }) => code === 'WALIZKA') ? WITH_SUITCASE : []),
  ];
}

export const NO_CAR: Car = { brand: '', model: '', reg_no: '' };

/** Car Assistance names the car that it is for. */
export function withCar(risks: Risk[] | null | undefined, car: Car): Risk[] | null {
  // Each risk is rebuilt from its code, so a car named earlier is replaced and the input isn't
  // changed. `CAR` gets one possession with three attributes; the order of the risks is kept.
  const attributes = (['brand', 'model', 'reg_no'] as const).map((code) => ({ code, value: car[code] }));
  const possessions = [{ name: 'samochód', type: 'car', attributes }];
  return risks?.map(({ code }) => (code === 'CAR' ? { code, possessions } : { code })) ?? null;
}

export const calculationOf = (
  offer: InsuranceOffer,
  request: TravelOfferRequest,
  { insuranceToken }: Offers,
): CalculationData => ({
  insuranceQuoteId: offer.quote_id,
  insuranceProductId: offer.product_id,
  insuranceToken,
  insuranceStartDate: request.insuranceStartDate,
  insuranceEndDate: request.insuranceEndDate,
  insuranceAddons: request.insuranceAddons,
  insuranceConfiguredRisks: withCar(request.insuranceConfiguredRisks, NO_CAR),
  insuranceInsureds: [],
});
