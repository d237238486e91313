/*
 * Lets a wallet user apply for a loan with two lenders, aasa and netcredit. Terms and agreements
 * are answered alike for both, while each has its own store route with its own checks. A store
 * request is checked first and filed last, so a refused one leaves no record. From then on the
 * record is looked up among the user's own applications, and its status is asked of statusOf again
 * for each answer. With aasa the user then picks an offer, which moves the record on to
 * verification.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { dayText } from '../../shared/clock';
import {
  anything,
  language,
  money,
  NOT_FOUND,
  type Operator,
  origin,
  Refusal,
  wrongField,
} from '../../shared/http';
import { toText } from '../../shared/ledger';
import type { Account } from '../../shared/state';
import { applicationForm } from '../applications';
import { consentsOf, REQUIRED_CONSENTS } from './consents';
import { aasaForm, netCreditForm, type Provider, TERMS } from './forms';
import { amountOf, offerForm } from './offers';
import { verificationPath } from './pages';
import { type Filed, file, filedBy, hasRoomFor, isOpen, statusOf, summaryOf } from './records';

const HAS_OPEN_APPLICATION = 1201;
const IS_CLIENT = 1202;
const WALLET_TOO_FULL = 1203;

/** Somebody who has borrowed from NetCredit before, without the wallet. */
export const CLIENT_PESEL = '80010100000';

export function lenders(operator: Operator) {
  const { state, clock } = operator;
  const main = operator.service('laravel-wallet');

  // The form follows the status: offers are listed only at 'offers', and the link is given only at
  // 'verification'. A choice already stored on the record is held back while the status is
  // 'processing'.
  function shown(filed: Filed, context: Context) {
    const reader = language(context);
    const status = statusOf(operator, filed);
    const picked = status === 'processing' ? undefined : filed.picked;
    return {
      data: {
        ...applicationForm(summaryOf(operator, filed), reader),
        status,
        period: filed.months,
        offers: status === 'offers' ? filed.offers.map((offer) => offerForm(offer, reader)) : [],
        picked_offer: picked ? offerForm(picked, reader) : null,
        verification_url: status === 'verification' ? origin(context) + verificationPath(filed) : null,
      },
    };
  }

  // The search covers just this account's records, so the id of another user's application is
  // refused like an id that doesn't exist.
  function own(account: Account, id: number): Filed {
    const filed = filedBy(state, account).find((one) => one.id === id);
    if (!filed) throw new Refusal(NOT_FOUND);
    return filed;
  }

  const filedWith = (provider: Provider, account: Account) =>
    filedBy(state, account).filter((filed) => filed.provider === provider);

  // Has to run before file, which adds the record. Missing consents are reported ahead of an open
  // application. The second check looks at one provider, so an open application with aasa doesn't
  // stop one with netcredit.
  function admit(provider: Provider, account: Account, agreements: string[]): void {
    if (REQUIRED_CONSENTS[provider].some((id) => !agreements.includes(id))) throw wrongField('agreements');
    if (filedWith(provider, account).some(isOpen)) throw new Refusal(HAS_OPEN_APPLICATION);
  }

  for (const provider of ['aasa', 'netcredit'] as const) {
    const { least, most, periods } = TERMS[provider];
    main.user(`/wallet/loans/${provider}/terms`, anything, () => ({
      data: { amount_min: toText(least), amount_max: toText(most), periods },
    }));
    main.user(`/wallet/loans/${provider}/agreements`, anything, ({ context }) => ({
      data: consentsOf(provider, language(context), origin(context)),
    }));
  }

  main.user('/wallet/loans/aasa/store', aasaForm, ({ account, body, context }) => {
    const { amount, period: months } = body;
    admit('aasa', account, body.agreements);
    // Room in the wallet matters only if the loan is paid out to the wallet's own account number;
    // with another bank account the check is skipped.
    const isForWallet = body.bank_account_number === account.accountNumber;
    if (isForWallet && !hasRoomFor(state, account, amount)) throw new Refusal(WALLET_TOO_FULL);
    const spare = body.monthly_income - body.monthly_expenses;
    return shown(file(operator, account, { provider: 'aasa', amount, months, spare, isForWallet }), context);
  });

  main.user('/wallet/loans/netcredit/store', netCreditForm, ({ account, body, context }) => {
    const { amount, period: months } = body;
    // Both sides are compared as texts, which needs the year first in each. A document that
    // expires today still passes.
    if (body.document_expiry_date < dayText(clock.now())) throw wrongField('document_expiry_date');
    admit('netcredit', account, body.agreements);
    // Looked up after admit, so a user with an open application is told of that one first, even if
    // an earlier loan was paid.
    const hasBorrowed = filedWith('netcredit', account).some(({ status }) => status === 'paid');
    if (hasBorrowed || body.pesel === CLIENT_PESEL) throw new Refusal(IS_CLIENT);
    const spare = body.monthly_income - body.monthly_liabilities;
    return shown(file(operator, account, { provider: 'netcredit', amount, months, spare }), context);
  });

  const named = z.object({ id: z.coerce.number() });
  main.user('/wallet/loans/applications/show', named, ({ account, body, context }) =>
    shown(own(account, body.id), context),
  );

  main.user(
    '/wallet/loans/aasa/pick-offer',
    named.extend({ amount: money }),
    ({ account, body, context }) => {
      const filed = own(account, body.id);
      const offer = filed.offers.find((one) => amountOf(one) === body.amount);
      // Say the offers are 1000 and 2000. Picking 1000 stores it and leaves 'offers'. A repeated
      // 1000 then skips this block but passes the check below, while 2000 fails it, since the
      // stored choice is still 1000.
      if (offer && statusOf(operator, filed) === 'offers') {
        filed.picked = offer;
        filed.status = 'verification';
      }
      // The same choice may come again; another one comes too late.
      if (!offer || !filed.picked || amountOf(filed.picked) !== body.amount) throw wrongField('amount');
      return shown(filed, context);
    },
  );
}
