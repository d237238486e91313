/*
 * Provides the identity check that an applicant opens and the section where an operator pays out
 * or rejects a loan. Confirming the identity moves an application from verification to approval,
 * which puts it in the section, and the decision then ends it. The pages change the filed record
 * in the state directly, so its status is what keeps a step from happening twice.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import type { Section } from '../../shared/area';
import { frame, notice, phoneText } from '../../shared/frame';
import { language, type Operator } from '../../shared/http';
import { moneyText } from '../../shared/ledger';
import { notify } from '../../shared/messages';
import { receive } from '../../shared/operations';
import { fullName, type State } from '../../shared/state';
import { TERMS } from './forms';
import { allFiled, type Filed, hasRoomFor, summaryOf } from './records';

const texts = {
  pl: {
    verification: 'Weryfikacja tożsamości',
    explanation: 'Prawdziwy pożyczkodawca poprosiłby tu o zalogowanie się do banku.',
    application: 'Wniosek',
    confirm: 'Potwierdzam swoją tożsamość',
    confirmed: 'Tożsamość potwierdzona',
    goBack: 'Możesz wrócić do aplikacji.',
    heading: 'Wnioski o pożyczkę',
    payOut: 'Wypłać',
    reject: 'Odrzuć',
    noRoom: 'Kwota nie zmieści się teraz w portfelu.',
  },
  en: {
    verification: 'Identity check',
    explanation: 'A real lender would ask you to log in to your bank here.',
    application: 'Application',
    confirm: 'I confirm my identity',
    confirmed: 'Identity confirmed',
    goBack: 'You can return to the app.',
    heading: 'Loan applications',
    payOut: 'Pay out',
    reject: 'Reject',
    noRoom: "The amount doesn't fit into the wallet now.",
  },
};

/**
 * Asks for no more than a uuid, so that the same function can make both a real address and the
 * route pattern, with ':uuid' in its place.
 */
export const verificationPath = ({ uuid }: Pick<Filed, 'uuid'>) => `/operator/lenders/verification/${uuid}`;

/** Those whose applicants have done their part. */
const toDecide = (state: State) =>
  allFiled(state).flatMap((filed) => {
    // An empty list drops the application and a list of one keeps it, now with an owner and a
    // picked offer that are known to exist.
    const owner = state.accounts.find(({ uuid }) => uuid === filed.owner);
    if (filed.status !== 'approval' || !filed.picked || !owner) return [];
    const amount = filed.picked.paidOut;
    // A payout to a bank needs no room. One to the wallet is measured against the balance now, so
    // the answer can change between two views of the page.
    return [{ filed, owner, amount, canBePaid: !filed.isForWallet || hasRoomFor(state, owner, amount) }];
  });

/** Stands in for the lenders' people. */
export const lendersSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  // Applications are filed at the end of the list, so this puts the newest first. The list was
  // made for this call, and reversing it leaves the state's own order alone.
  const waiting = toDecide(state).reverse();
  if (!waiting.length) return '';
  // One form serves both decisions: its action pays out, and the second button overrides it with
  // the address for rejection. Without room the payout button gives way to a note, but rejecting
  // stays possible.
  return html`<h2>${t.heading}</h2>
    ${waiting.map(
      ({ filed, owner, amount, canBePaid }) => html`<div class="card">
        <div class="soft">${fullName(owner)} ${phoneText(owner.mobilePhone)}</div>
        <p><strong>${moneyText(amount, 'PLN', reader)}</strong> ${TERMS[filed.provider].name}</p>
        <form method="post" action="/operator/lenders/${filed.id}/paid" class="row start">
          ${canBePaid ? html`<button>${t.payOut}</button>` : t.noRoom}
          <button class="second" formaction="/operator/lenders/${filed.id}/rejected">${t.reject}</button>
        </form>
      </div>`,
    )}`;
};

export function lenderPages(operator: Operator) {
  const { state, app } = operator;
  // An application without a picked offer has nothing to verify yet, and is answered as not found.
  const named = (context: Context) =>
    allFiled(state).find(({ uuid, picked }) => picked && uuid === context.req.param('uuid'));

  app.get(verificationPath({ uuid: ':uuid' }), (context) => {
    const filed = named(context);
    if (!filed) return context.notFound();
    const t = texts[language(context)];
    // Once confirmed, the address shows a notice in place of the form, so opening it again does no
    // harm.
    if (filed.status !== 'verification') return context.html(notice(t.confirmed, t.goBack));
    return context.html(
      frame(
        t.verification,
        html`<p class="soft">${TERMS[filed.provider].name} · ${t.application} ${filed.id}</p>
          <h1>${t.verification}</h1>
          <p>${t.explanation}</p>
          <form method="post" style="margin-top: 20px"><button>${t.confirm}</button></form>`,
      ),
    );
  });

  app.post(verificationPath({ uuid: ':uuid' }), (context) => {
    const filed = named(context);
    if (!filed) return context.notFound();
    // The check keeps a repeated confirmation from taking a paid or rejected application back to
    // approval. The 303 makes the browser load the page with GET, so that reloading doesn't send
    // the form again.
    if (filed.status === 'verification') filed.status = 'approval';
    return context.redirect(verificationPath(filed), 303);
  });

  for (const decision of ['paid', 'rejected'] as const)
    app.post(`/operator/lenders/:id/${decision}`, (context) => {
      // The list is made anew for each press, so an application that was decided meanwhile is not
      // found and the press changes nothing.
      const waiting = toDecide(state).find(({ filed }) => String(filed.id) === context.req.param('id'));
      // The room is checked again here, because the wallet may have filled up since the page was
      // shown. A rejection doesn't depend on it.
      if (waiting && (waiting.canBePaid || decision === 'rejected')) {
        const { filed, owner, amount } = waiting;
        const { name } = TERMS[filed.provider];
        filed.status = decision;
        // For a loan that goes to a bank just the status and the message change, and the wallet
        // receives nothing.
        if (decision === 'paid' && filed.isForWallet) {
          const title = `Pożyczka ${filed.id}`;
          receive(operator, owner, {
            type: 'incomingLoan',
            title,
            amount,
            sender: { business: name },
            from: 'loans',
          });
        }
        // Has to come after the change of status, as the label in the message is read from it.
        const { label } = summaryOf(operator, filed);
        notify(operator, owner, { pl: [name, label.pl], en: [name, label.en] });
      }
      // Reached after a press without effect too, so the operator returns to the current list.
      return context.redirect('/operator/', 303);
    });
}
