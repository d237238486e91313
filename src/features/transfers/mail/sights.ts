/*
 * Lists states of the mail screens for tests, each as a route to open. Where needed, an entry adds
 * presses to make in order, the route they lead to and a text to be shown there.
 */
import type { Press, Sights } from '#/test/sights';

const inbox = { route: 'EmailsInbox' } as const;
const received: Press = { press: 'Received', role: 'tab' };
const sent: Press = { press: 'Sent', role: 'tab' };
/**
 * Has no role of its own, so `picked` can aim the same pattern at a checkbox while other entries
 * press the mail itself.
 */
const bill = { press: /^Światłonet/ };

export const sights: Sights = {
  received: { ...inbox, steps: [received], shows: 'Podwajamy prędkość' },
  picked: { ...inbox, steps: [received, { ...bill, role: 'checkbox' }] },
  'with a bill': { ...inbox, steps: [received, bill], leadsTo: 'EmailView', shows: 'Attachments' },
  'of HTML': {
    ...inbox,
    steps: [received, { press: /^nowosci/ }],
    leadsTo: 'EmailView',
    shows: 'bez nowej umowy',
  },
  answering: { ...inbox, steps: [received, bill, { press: 'Reply' }], leadsTo: 'EmailReply' },
  'a reply': {
    ...inbox,
    steps: [sent, { press: /^To: Iskrowia/ }],
    leadsTo: 'EmailResponseView',
    shows: 'Content:',
  },
  bin: { route: 'EmailsTrashAll', shows: 'To: Wspólnota Lipowa 8' },
};
