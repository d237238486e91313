/*
 * Lets a user ask for legal protection and the staff grant it. One record in the state, keyed by
 * uuid, holds the progress: no entry, then "forAcceptance", then "accepted". The app's call makes
 * the first step, and the staff's form makes the second and notifies the user. The section lists
 * those in between, and servicesOf reports the status for the user's record.
 */
import { html } from 'hono/html';
import { z } from 'zod';
import type { Demo, Section } from '../shared/area';
import { phoneText } from '../shared/frame';
import { anything, language, type Operator } from '../shared/http';
import { notify } from '../shared/messages';
import { type Account, fullName, part, type State } from '../shared/state';

/**
 * The single plan on offer. The list gives out this id, and a request must name the same one.
 */
const PLAN_ID = 1;

const texts = {
  pl: {
    plan: {
      name: 'Prawnik na co dzień',
      text: 'Porady przez telefon, sprawdzanie umów i wzory pism.',
      price: 'Bez opłat',
    },
    requests: 'Zgłoszenia do ochrony prawnej',
    accept: 'Przyjmij',
  },
  en: {
    plan: {
      name: 'Everyday lawyer',
      text: 'Advice by phone, contracts checked and sample letters.',
      price: 'Free of charge',
    },
    requests: 'Requests for legal protection',
    accept: 'Accept',
  },
};

/** By the user's uuid. */
const members = (state: State) =>
  part<Record<string, 'forAcceptance' | 'accepted'>>(state, 'legalAssistance', () => ({}));

/**
 * Starts from the accounts, so the list keeps their order and an entry without an account never
 * shows up.
 */
const waiting = (state: State) =>
  state.accounts.filter(({ uuid }) => members(state)[uuid] === 'forAcceptance');

/** The services that a user has asked for, as their record names them. */
export function servicesOf(state: State, { uuid }: Account) {
  // A user who never asked has no entry and gets an empty list.
  const status = members(state)[uuid];
  return status ? [{ service: 'legalAssistance', status }] : [];
}

/** A user asks to join, and the operator's people accept them. */
export function legalAssistance(operator: Operator) {
  const { state, service, app } = operator;
  const wallet = service('wallet');

  wallet.user('/wallet/bridge/legal-assistance/api/plans/index', anything, ({ context }) => ({
    dataFromLegalAssistance: { data: [{ id: PLAN_ID, ...texts[language(context)].plan }] },
  }));

  // The literals let a user ask for nothing but "forAcceptance", so "accepted" can't be set from
  // the app.
  const request = z.object({ planId: z.literal(PLAN_ID), status: z.literal('forAcceptance') });
  wallet.user('/wallet/user/service/legal-assistance/change-status', request, ({ account }) => {
    // Asking again changes nothing. A plain assignment would put an accepted member back among
    // those who wait.
    members(state)[account.uuid] ??= 'forAcceptance';
    return { status: 'ok' };
  });

  app.post('/operator/legal-assistance/:uuid/accept', (context) => {
    // Searched among those who wait, so pressing the button twice accepts and notifies once.
    const account = waiting(state).find(({ uuid }) => uuid === context.req.param('uuid'));
    if (account) {
      members(state)[account.uuid] = 'accepted';
      notify(operator, account, {
        pl: ['Ochrona prawna', 'Przyjęliśmy Twoje zgłoszenie. Masz już ochronę prawną.'],
        en: ['Legal protection', 'We have accepted your request. You have legal protection now.'],
      });
    }
    return context.redirect('/operator/', 303);
  });
}

export const legalAssistanceSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  const accounts = waiting(state);
  // With nobody waiting, the heading disappears too.
  if (!accounts.length) return '';
  return html`
      <h2>${t.requests}</h2>
      ${accounts.map(
        (account) => html`
          <div class="card row">
            <span>${phoneText(account.mobilePhone)} <span class="soft">${fullName(account)}</span></span>
            <form method="post" action="/operator/legal-assistance/${account.uuid}/accept">
              <button aria-label="${t.accept} ${phoneText(account.mobilePhone)}">${t.accept}</button>
            </form>
          </div>`,
      )}`;
};

/**
 * Written straight into the state, so Piotr starts as a member without a request or a message.
 */
export const legalAssistanceDemo: Demo = ({ state }, { piotr }) => {
  members(state)[piotr.uuid] = 'accepted';
};
