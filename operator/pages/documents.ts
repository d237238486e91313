/*
 * Serves the documents that the app links to, in Polish or English by the reader's language.
 * `TITLES` decides which names exist: the route answers 404 to others, and the exported list and
 * title function let another page link to the same documents. Below its title each document has
 * the same sample text.
 */
import { html } from 'hono/html';
import { language, type Operator } from '../http';
import { frame } from './frame';

type Language = 'pl' | 'en';

/**
 * The keys are the last part of a document's address, so renaming one breaks the links to it.
 */
const TITLES: Record<string, Record<Language, string>> = {
  terms: { pl: 'Regulamin aplikacji', en: 'Application Terms' },
  privacy: { pl: 'Zasady przetwarzania danych osobowych', en: 'Personal Data Processing Rules' },
  'payment-services': {
    pl: 'Umowa ramowa o świadczenie usług płatniczych',
    en: 'General Agreement on Payment Services',
  },
  'cashback-terms': { pl: 'Regulamin Cashback', en: 'Cashback Terms' },
  marketing: { pl: 'Kontakt w celach marketingowych', en: 'Contact for marketing purposes' },
  partners: { pl: 'Partnerzy biznesowi', en: 'Business partners' },
  'referral-terms': { pl: 'Regulamin programu poleceń', en: 'Referral Programme Terms' },
  'referral-details': {
    pl: 'Szczegółowy regulamin programu poleceń',
    en: 'Detailed Referral Programme Terms',
  },
  'gift-card-terms': { pl: 'Regulamin kart podarunkowych', en: 'Gift Card Terms' },
  'car-service-terms': { pl: 'Regulamin serwisu samochodowego', en: 'Car Service Terms' },
  'identity-verification': { pl: 'Weryfikacja tożsamości', en: 'Identity verification' },
  'new-version': { pl: 'Nowa wersja aplikacji', en: 'New version of the app' },
  'exchange-office-terms': { pl: 'Regulamin kantoru', en: 'Exchange Office Terms' },
};

export const documents = Object.keys(TITLES);
/**
 * Expects a name from `documents`; an unknown one has no entry to read a title from and throws.
 */
export const documentTitle = (name: string, reader: Language) => TITLES[name][reader];

const TEXT = {
  pl: [
    'To wzór dokumentu z pokazowej instalacji portfela. Nie rodzi on żadnych praw ani obowiązków.',
    'W tym miejscu operator, który prowadzi portfel naprawdę, umieszcza własną treść.',
  ],
  en: [
    'This is a sample document of a demonstration wallet. It creates no rights or duties.',
    'An operator who runs the wallet for real puts a text of his own here.',
  ],
};

/** Terms, policies and other pages that the app links to. */
export function documentPages({ app }: Operator) {
  app.get('/operator/documents/:name', (context) => {
    const name = context.req.param('name');
    // Looks at own keys only. A name such as "constructor" would otherwise find what each object
    // inherits and be served as a page without a title.
    if (!Object.hasOwn(TITLES, name)) return context.notFound();
    const reader = language(context);
    const title = documentTitle(name, reader);
    return context.html(
      frame(
        title,
        html`<h1>${title}</h1>
          ${TEXT[reader].map((text) => html`<p>${text}</p>`)}`,
      ),
    );
  });
}
