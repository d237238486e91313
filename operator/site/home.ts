/*
 * Shows the latest text messages and mails, the sections of all areas and the links to the
 * documents. The same `content` function fills the page at first and answers the script's
 * `?content` requests, so the fragment is always built in one way. The title and the documents
 * stay outside the part that is replaced.
 */
import type { Context } from 'hono';
import { html, raw } from 'hono/html';
import { AREAS } from '../areas';
import { timeText } from '../shared/clock';
import { frame, phoneText } from '../shared/frame';
import { language, type Operator } from '../shared/http';
import type { Message } from '../shared/state';
import { documents, documentTitle } from './documents';

const texts = {
  pl: {
    title: 'Operator portfela',
    about: 'Tu widać to, co poza aplikacją zobaczyliby jej użytkownicy. Strona odświeża się sama.',
    sms: 'SMS-y',
    mails: 'E-maile',
    noMessages: 'Nie ma jeszcze żadnej wiadomości. Kod z SMS-a pojawi się tutaj.',
    documents: 'Dokumenty',
  },
  en: {
    title: 'Wallet operator',
    about: 'What users would see outside the app. This page reloads itself.',
    sms: 'Text messages',
    mails: 'Emails',
    noMessages: 'No message yet. The code from the SMS will appear here.',
    documents: 'Documents',
  },
};

/**
 * Keeps the order of the areas, and an area without sections adds none.
 */
const SECTIONS = AREAS.flatMap((area) => area.sections ?? []);

/** Asks for the page's content again and replaces it only when it has changed, so that nothing jumps. */
const RELOAD = `
  let shown = '';
  setInterval(async () => {
    const answer = await fetch(location.pathname + '?content').catch(() => undefined);
    const content = answer?.ok ? await answer.text() : shown;
    if (content !== shown && !document.activeElement?.matches('#content :is(button, input)')) {
      document.getElementById('content').innerHTML = content;
      shown = content;
    }
  }, 2000);
`;

/**
 * Because the pattern is a capturing group, `split` keeps the addresses, at the odd indexes: text
 * with one address in the middle gives three pieces, and piece 1 becomes the link. The other
 * pieces stay plain strings, so the template escapes them.
 */
const withLinks = (text: string) =>
  text
    .split(/(https?:\/\/[^\s<>"]+)/)
    .map((piece, index) => (index % 2 ? html`<a href="${piece}">${piece}</a>` : piece));

/**
 * A receiver made of digits alone is shown as a phone number, anything else as it stands.
 * `pre-line` keeps the line breaks of the text.
 */
const message = ({ to, at, subject, text }: Message) => html`
  <div class="card">
    <div class="row soft"><span>${/^\d+$/.test(to) ? phoneText(to) : to}</span><span>${timeText(at)}</span></div>
    ${subject ? html`<strong>${subject}</strong>` : ''}
    <p style="white-space: pre-line">${withLinks(text)}</p>
  </div>`;

/** The operator's own page: what reaches people outside the app, and what the operator's staff would do. */
export function home(operator: Operator) {
  const { state, app } = operator;
  const content = (context: Context) => {
    const t = texts[language(context)];
    return html`
      <h2>${t.sms}</h2>
      ${state.sms.length ? state.sms.slice(0, 20).map(message) : html`<p class="soft">${t.noMessages}</p>`}
      ${state.mails.length ? html`<h2>${t.mails}</h2>${state.mails.slice(0, 20).map(message)}` : ''}
      ${SECTIONS.map((section) => section(operator, language(context)))}`;
  };

  app.get('/operator', (context) => context.redirect('/operator/'));
  app.get('/operator/', (context) => {
    // `?content` has no value and reads as an empty string, so it is compared with undefined: a
    // test for truth would miss it.
    if (context.req.query('content') !== undefined) return context.html(content(context));
    const t = texts[language(context)];
    // The nonce lets this inline script run under the page's security policy, and `raw` keeps its
    // quotes and signs unescaped. The script's `shown` starts empty, so its first successful
    // answer replaces the content, unless a button or field there has the focus. In that case
    // `shown` stays as it was and the next round tries again.
    return context.html(
      frame(
        t.title,
        html`<h1>${t.title}</h1>
          <p class="soft">${t.about}</p>
          <div id="content">${content(context)}</div>
          <h2>${t.documents}</h2>
          <div class="card links">
            ${documents.map(
              (name) =>
                html`<p><a href="/operator/documents/${name}">${documentTitle(name, language(context))}</a></p>`,
            )}
          </div>
          <script nonce="${context.get('secureHeadersNonce')}">${raw(RELOAD)}</script>`,
      ),
    );
  });
}
