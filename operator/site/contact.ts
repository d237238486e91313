/*
 * Shows a contact form and answers a filled one with a mail to its writer. The POST checks the
 * fields, then asks whether the address may get another mail, and only then sends it.
 */
import { html } from 'hono/html';
import { frame, notice } from '../shared/frame';
import { language, type Operator } from '../shared/http';
import { sendMail } from '../shared/messages';
import { mayWriteTo } from '../shared/sentCodes';

/**
 * `later` is a whole page, built once when the module loads. It can be shared because it holds
 * nothing from a request.
 */
const TEXTS = {
  pl: {
    title: 'Formularz kontaktowy',
    email: 'Twój e-mail',
    message: 'W czym możemy pomóc?',
    send: 'Wyślij',
    thanks: 'Dziękujemy',
    answer: 'Mamy Twoją wiadomość. Odpowiemy na podany e-mail.',
    subject: 'Mamy Twoją wiadomość',
    later: notice('Za dużo wiadomości', 'Spróbuj ponownie później.'),
  },
  en: {
    title: 'Contact form',
    email: 'Your email',
    message: 'How can we help?',
    send: 'Send',
    thanks: 'Thank you',
    answer: "We've got your message. We'll answer to the email you gave.",
    subject: "We've got your message",
    later: notice('Too many messages', 'Try again later.'),
  },
};

/** The form on the operator's web site. Who writes gets a mail that says so. */
export function contactPage(operator: Operator) {
  const { app } = operator;
  // The form has no action, so the browser posts it to the address it was loaded from. Both routes
  // therefore need the same path.
  const path = '/operator/formularz-zgloszenia';

  app.get(path, (context) => {
    const t = TEXTS[language(context)];
    return context.html(
      frame(
        t.title,
        html`<h1>${t.title}</h1>
          <form method="post" class="card">
            <p><label>${t.email}<input name="email" type="email" autocomplete="email" maxlength="100" required /></label></p>
            <p><label>${t.message}<input name="message" maxlength="1000" required /></label></p>
            <button>${t.send}</button>
          </form>`,
      ),
    );
  });

  app.post(path, async (context) => {
    const t = TEXTS[language(context)];
    const { email, message } = await context.req.parseBody();
    // Repeats the browser's checks, which a direct request skips. The address needs one "@" with
    // text on both sides and no spaces: "a@b" passes. A message of spaces alone counts as empty.
    if (!/^[^\s@]+@[^\s@]+$/.test(String(email)) || !String(message ?? '').trim())
      return context.redirect(path, 303);
    const to = String(email).slice(0, 100);
    // Counted apart: the address may need a code.
    if (!mayWriteTo(operator, to, 'contact')) return context.html(t.later, 429);
    // The cuts at 1000 here and at 100 above match the `maxlength` of the fields.
    sendMail(operator, to, t.subject, String(message).slice(0, 1000));
    return context.html(notice(t.thanks, t.answer));
  });
}
