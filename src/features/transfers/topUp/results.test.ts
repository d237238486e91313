/*
 * Checks how addresses and repeated results become news of a payment. The table gives resultAt a
 * payer and an address, and undefined means that the payment goes on. The second test runs one
 * filter from newsOnly over a series of results, since it remembers what it has let through.
 */
import type { Payer } from './payers';
import { newsOnly, resultAt } from './results';

/**
 * Encoded, both words still stand in the address, but only after the "?". The path "/start" has no
 * "callback", so no sign fits.
 */
const back = encodeURIComponent('https://wallet.example/callback/success/?or=/callback/reject/');

test.each<[Payer, string, string | undefined]>([
  ['dotpay', 'https://ssl.pay.example/t2/result/?status=/callback/success/', 'ask'],
  ['dotpay', 'https://wallet.example/callback/success/', 'success'],
  ['dpay', 'https://wallet.example/callback/reject/?id=1', 'failure'],
  ['dpay', 'https://wallet.example/callback/success', undefined],
  ['dpay', 'https://wallet.example/t2/result/', undefined],
  // The payment itself, which carries the ways back.
  ['dpay', `https://pay.example/?back=https://wallet.example/callback/success/`, undefined],
  ['paymenterio', `https://pay.example/start?urls=${back}`, undefined],
  ['paymenterio', 'https://wallet.example/callback?result=success', 'success'],
  ['paymenterio', 'https://wallet.example/callback?result=reject', 'failure'],
  ['paypal', 'https://callback.wallet.example/orders/reject', 'failure'],
  ['paypal', 'https://wallet.example/callback/success?instead_of=reject', 'success'],
  ['paypal', 'https://wallet.example/callback/reject?success=false', 'failure'],
  ['paymenterio', 'https://wallet.example/callback?result=reject&success_url=/', 'failure'],
  ['paypal', 'https://callback@pay.example/success', undefined],
  ['paysafecash', 'https://wallet.example/paysafecash/callback/success/', 'success'],
  ['paysafecash', 'https://wallet.example/callback/success/', undefined],
  ['paysafecash', 'about:blank', undefined],
  ['paysafecash', '', undefined],
])('%s at %s', (payer, address, expected) => {
  expect(resultAt(payer, address)).toBe(expected);
});

test('a result is told once, a success also after a refusal, and nothing after a success', () => {
  const isNews = newsOnly();
  const results = ['ask', 'ask', 'failure', 'failure', 'success', 'success', 'failure'] as const;
  // The repeated "ask" and "failure" are already known, and the last "failure" comes after a
  // success.
  expect(results.filter(isNews)).toEqual(['ask', 'failure', 'success']);
});
