/*
 * Maps each named view of the assistants to the way there: a route, in places a user, parameters
 * and steps, and mostly a text that must then show.
 */
import type { Press, Sights } from '#/test/sights';

/**
 * Gives both presses as a list, so a view can end there or spread it and press on, as 'payment
 * page' does with 'Activate'. The role ties the second press to an entry of the opened menu, not
 * to another element of that name.
 */
const menu = (press: string): Press[] => [{ press: 'More options' }, { press, role: 'menuitem' }];

export const sights: Sights = {
  'new conversation': { user: 'lena', route: 'ChatAI_6', shows: 'Ask us anything' },
  answer: {
    route: 'ChatAI_2',
    steps: [{ type: 'How do I save for a holiday?', into: 'Ask a question' }, { press: 'Send' }],
    shows: 'spend what is left.',
  },
  menu: { route: 'ChatAI_1', steps: [{ press: 'More options' }], shows: 'Referral Program' },
  history: { user: 'lena', route: 'ChatAI_6', steps: menu('History'), shows: 'Gdańsk' },
  'empty history': { user: 'zofia', route: 'ChatAI_1', params: { tabIndex: '1' }, shows: 'No history' },
  'former conversation': {
    route: 'ChatAI_2',
    steps: [...menu('History'), { press: /Od czego zacząć/ }],
    shows: 'demonstrac',
  },
  plans: { route: 'ChatAI_1', steps: menu('Plan'), shows: '19,00' },
  'paid plan': { user: 'piotr', route: 'ChatAITariff', shows: 'Valid until' },
  'payment page': {
    user: 'lena',
    route: 'ChatAI_4',
    steps: [...menu('Plan'), { press: 'Activate' }],
    shows: 'Close',
  },
  'referral page': { route: 'ChatAI_1', steps: menu('Referral Program') },
};
