/*
 * Builds a credit's contract and information form as PDFs on request, and redirects a few fixed
 * document paths to the operator's general documents. The addresses given to the app and the
 * routes that answer them start from the same base path, so a change to a path's ending must be
 * made on both sides. Nothing is stored: the PDF is made from the credit in the state, in the
 * reader's language, and so shows the credit as it stands at that moment.
 */
import type { Context } from 'hono';
import { dayText } from '../shared/clock';
import { language, type Operator, origin } from '../shared/http';
import { moneyText } from '../shared/ledger';
import { MAKER } from '../shared/maker';
import { makePdf, pdfResponse } from '../shared/pdf';
import { fullName } from '../shared/state';
import { APRC, allCredits, type Credit, total } from './credit';

const HOST = '/operator/credit';

/** The standard documents, by the paths that the app knows. */
const STANDARD = {
  'umowa_pdf.php': 'loan-contract',
  'forminf_pdf.php': 'loan-information-form',
  'dokumenty/pl/limit_regulamin.pdf': 'limit-terms',
};

const texts = {
  pl: {
    contract: 'Umowa pożyczki',
    form: 'Formularz informacyjny',
    borrower: 'Pożyczkobiorca',
    date: 'Data',
    shop: 'Sklep',
    value: 'Kwota pożyczki',
    toRepay: 'Całkowita kwota do spłaty',
    rate: 'RRSO',
    due: 'Termin',
    instalment: 'Rata',
    sample: 'To wzór z pokazowej instalacji portfela. Nie rodzi on żadnych praw ani obowiązków.',
  },
  en: {
    contract: 'Loan agreement',
    form: 'Information form',
    borrower: 'Borrower',
    date: 'Date',
    shop: 'Shop',
    value: 'Loan amount',
    toRepay: 'Total amount to repay',
    rate: 'APRC',
    due: 'Due',
    instalment: 'Instalment',
    sample: 'This is a sample from a demonstration wallet. It creates no rights or duties.',
  },
};

export const documentsOf = (context: Context, { uuid }: Credit) => ({
  agreement_url: `${origin(context)}${HOST}/${uuid}/contract`,
  form_info_url: `${origin(context)}${HOST}/${uuid}/form`,
});

/** For an offer, which has no documents of its own yet. */
export const standardDocuments = (context: Context) => ({
  agreement: `${origin(context)}${HOST}/umowa_pdf.php?type=6`,
  form_info: `${origin(context)}${HOST}/forminf_pdf.php?type=6`,
});

export function creditDocuments({ state, app }: Operator) {
  // The query string takes no part in route matching, so umowa_pdf.php?type=6 reaches the route
  // for umowa_pdf.php.
  for (const [path, name] of Object.entries(STANDARD))
    app.get(`${HOST}/${path}`, (context) => context.redirect(`/operator/documents/${name}`));

  // The literal types from "as const" let the kind serve as the last path segment, as a key of the
  // texts and as the start of the file name.
  for (const kind of ['contract', 'form'] as const)
    app.get(`${HOST}/:uuid/${kind}`, async (context) => {
      const credit = allCredits(state).find(({ uuid }) => uuid === context.req.param('uuid'));
      // Without a credit this looks for an undefined owner and finds none, so the one check below
      // covers both misses.
      const owner = state.accounts.find(({ uuid }) => uuid === credit?.owner);
      if (!credit || !owner) return context.notFound();
      const reader = language(context);
      const t = texts[reader];
      // Amounts are kept in hundredths, and turned into text in the reader's language here.
      const inZloty = (amount: number) => moneyText(amount, 'PLN', reader);
      const bytes = await makePdf({
        title: `${t[kind]} ${credit.id}`,
        issuer: MAKER,
        blocks: [
          {
            facts: [
              [t.borrower, fullName(owner)],
              [t.date, dayText(credit.at)],
              [t.shop, credit.purchase?.shop],
              [t.value, inZloty(credit.value)],
              [t.toRepay, inZloty(total(credit.instalments))],
              [t.rate, APRC],
            ],
          },
          {
            table: [{ title: t.due }, { title: t.instalment, align: 'end' }],
            rows: credit.instalments.map(({ due, amount }) => [due, inZloty(amount)]),
          },
          { text: t.sample, look: 'soft' },
        ],
      });
      return pdfResponse(bytes, `${kind}-${credit.id}.pdf`);
    });
}
