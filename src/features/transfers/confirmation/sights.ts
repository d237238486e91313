/*
 * Describes three states of the confirmation as data: the form to start from, the steps to take
 * there, and the route and text they should lead to.
 */
import type { Sights } from '#/test/sights';

const form = {
  route: 'PersonWithAppTransfer',
  params: { mobilePhone: '48600100300', recipient: 'Piotr Zieliński', screenTitle: 'Piotr Zieliński' },
} as const;
/**
 * Shared by all three; `done` adds the press on "Confirm" that pays.
 */
const send = [{ type: '25', into: 'Amount' }, { type: 'Pizza', into: 'Title' }, { press: 'SEND' }];

export const sights: Sights = {
  'of a transfer': { ...form, steps: send, leadsTo: 'TransferConfirmation', shows: 'Pizza' },
  'before the verification': {
    ...form,
    // She has no money to send.
    params: { ...form.params, type: 'transferRequest' },
    user: 'zofia',
    steps: send,
    leadsTo: 'TransferConfirmation',
    shows: 'Verify your account',
  },
  done: { ...form, steps: [...send, { press: 'Confirm' }], leadsTo: 'TransferFinishing' },
};
