/*
 * Holds the rates and lists them to logged-in users under today's date. They are kept as text, so
 * they go out digit for digit; whoever calculates with them has to convert them first.
 */
import { dayText } from '../../shared/clock';
import { anything, type Operator } from '../../shared/http';

/** Made up: the złoty that one unit is worth. */
export const RATES = {
  PLN: '1',
  EUR: '4.2871',
  USD: '3.9412',
  GBP: '5.0236',
  CHF: '4.4790',
  CZK: '0.1712',
  DKK: '0.5748',
  HUF: '0.010874',
  JPY: '0.026315',
  NOK: '0.3684',
  RON: '0.8615',
  SEK: '0.3792',
  UAH: '0.0951',
};

export function exchangeRates({ service, clock }: Operator) {
  service('laravel-wallet').user('/wallet/exchange-rates/index', anything, () => ({
    data: {
      date: dayText(clock.now()),
      rates: Object.entries(RATES).map(([currency, rate]) => ({ currency, rate })),
    },
  }));
}
