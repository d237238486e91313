/*
 * Collects the titles of the documents of all areas and serves a page for each, with the same
 * sample text under every title.
 */
import { html } from 'hono/html';
import { AREAS } from '../areas';
import type { Area, Language } from '../shared/area';
import { frame } from '../shared/frame';
import { language, type Operator } from '../shared/http';

/**
 * An area without documents adds nothing, because `Object.assign` skips undefined. If two areas
 * use the same name, the later one wins.
 */
const TITLES: Required<Area>['documents'] = Object.assign({}, ...AREAS.map((area) => area.documents));

export const documents = Object.keys(TITLES);
/**
 * Expects a known name: for any other the lookup gives undefined and reading the language throws.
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
    // A plain lookup would also find inherited names such as "constructor", so only the object's
    // own keys count.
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
