/*
 * Serves a plain notice for a partner named in the address, in the reader's language, and answers
 * 404 for other names.
 */
import { notice } from '../shared/frame';
import { language, type Operator } from '../shared/http';

const PARTNERS: Record<string, Record<'pl' | 'en', [title: string, text: string]>> = {
  'car-service': {
    pl: ['Serwis samochodowy', 'Tu otwiera się strona partnera, który naprawia samochody.'],
    en: ['Car service', 'The page of the partner who repairs cars opens here.'],
  },
  'exchange-office': {
    pl: ['Kantor', 'Tu otwiera się strona partnera, który wymienia waluty.'],
    en: ['Exchange office', 'The page of the partner who exchanges currencies opens here.'],
  },
};

/** Sites of partners, which the app shows in a browser of its own. */
export function partnerPages({ app }: Operator) {
  app.get('/operator/partners/:name', (context) => {
    const name = context.req.param('name');
    // Looks only at the table's own keys. A plain lookup would also find inherited names such as
    // "constructor".
    if (!Object.hasOwn(PARTNERS, name)) return context.notFound();
    // Title and text are stored in the order in which the notice takes them.
    return context.html(notice(...PARTNERS[name][language(context)]));
  });
}
