/*
 * Works out what a lender offers for a requested amount, and describes an offer for the app. The
 * fee and the medical pack are added to the loan, and the instalments are planned on that sum, so
 * the filter, the yearly rate and the texts all rest on the same plan. Amounts are in hundredths
 * until they are written out.
 */
import type { Language } from '../../shared/area';
import { type Cents, moneyText, toText } from '../../shared/ledger';
import { INTEREST, planOf, total } from '../credit';
import { type Provider, TERMS } from './forms';

export interface Offer {
  paidOut: Cents;
  /** The fee and the medical pack are lent too. */
  fee: Cents;
  medicalPack: Cents;
  months: number;
}

/**
 * Taken from the amount paid out, so the medical pack bears no fee.
 */
const FEE = 0.05;
const MEDICAL_PACK = 120_00;
/** Of what was asked for. */
const SHARES: Record<Provider, number[]> = { aasa: [1, 0.75, 0.5], netcredit: [1] };

/**
 * What the applicant owes before interest. For Aasa's full 2000.00 that is 2000.00 + 100.00 +
 * 120.00 = 2220.00.
 */
export const amountOf = ({ paidOut, fee, medicalPack }: Offer): Cents => paidOut + fee + medicalPack;
/**
 * The plan starts at time 0 because its amounts are used here and its due dates are not.
 */
const instalmentsOf = (offer: Offer) => planOf(amountOf(offer), offer.months, 0);

/** The highest first. No instalment takes more than half of what the applicant has left in a month. */
export function offersFor(provider: Provider, amount: Cents, months: number, spare: Cents): Offer[] {
  return SHARES[provider]
    .map((share) => {
      // The full share stays as requested, and a smaller one is rounded down to whole hundreds:
      // 0.75 of 2500.00 is 1875.00, which gives 1800.00.
      const paidOut = share === 1 ? amount : Math.floor((amount * share) / 100_00) * 100_00;
      const medicalPack = provider === 'aasa' && share === 1 ? MEDICAL_PACK : 0;
      return { paidOut, fee: Math.round(paidOut * FEE), medicalPack, months };
    })
    .filter((offer) => offer.paidOut >= TERMS[provider].least && instalmentsOf(offer)[0].amount * 2 <= spare);
}

/** The yearly rate at which the instalments are worth just what is paid out. */
function rateOfCharge(offer: Offer): number {
  const instalments = instalmentsOf(offer);
  // Each instalment is discounted by its number of months as a part of a year. The higher the
  // rate, the less they are worth together, which makes the halving below possible.
  const worthAt = (rate: number) =>
    instalments.reduce((sum, { amount }, index) => sum + amount / (1 + rate) ** ((index + 1) / 12), 0);
  // Searches between 0% and 1000%. A worth above the payout means that the rate is still too low.
  // The span shrinks below a millionth after 24 halvings.
  let [low, high] = [0, 10];
  while (high - low > 1e-6) {
    const middle = (low + high) / 2;
    if (worthAt(middle) > offer.paidOut) low = middle;
    else high = middle;
  }
  return low;
}

export function offerForm(offer: Offer, reader: Language) {
  const inZloty = (amount: Cents) => moneyText(amount, 'PLN', reader);
  // Turns 0.1268 into 12.68%, or 12,68% in Polish.
  const percent = (rate: number) => `${(rate * 100).toFixed(2).replace('.', reader === 'pl' ? ',' : '.')}%`;
  const instalments = instalmentsOf(offer);
  return {
    amount: toText(amountOf(offer)),
    paid_out_amount_formatted: inZloty(offer.paidOut),
    period_formatted: `${offer.months} ${reader === 'pl' ? 'mies.' : 'months'}`,
    installment_formatted: inZloty(instalments[0].amount),
    amount_formatted: inZloty(amountOf(offer)),
    fee_formatted: inZloty(offer.fee),
    interest_formatted: inZloty(total(instalments) - amountOf(offer)),
    interest_percent_formatted: percent(INTEREST),
    pay_formatted: inZloty(total(instalments)),
    rrso_formatted: percent(rateOfCharge(offer)),
    medical_pack_amount: offer.medicalPack / 100,
    medical_pack_amount_formatted: inZloty(offer.medicalPack),
  };
}
