/*
 * Answers for one fixed moneybox and refuses every other id. Nothing is stored or changed here:
 * only the closing date and the payment link are worked out for each request, from the clock and
 * the request's origin.
 */
import { DAY, timeText } from '../shared/clock';
import { anything, type Operator, origin, Refusal } from '../shared/http';

const NOT_ACTIVE = 1013;

/** Collections that people share. */
export function moneyboxes({ clock, service }: Operator) {
  // The id is compared as text, so '01' is refused. The closing date is 30 days ahead at every
  // read.
  service('moneybox').user('GET /v2/wallet/moneyboxes/:id', anything, ({ params, context }) => {
    if (params.id !== '1') throw new Refusal(NOT_ACTIVE);
    return {
      data: {
        id: 1,
        type: 'private',
        status: 'active',
        title: 'Rower dla Kuby',
        description: 'Kuba kończy dziesięć lat i marzy o rowerze. Złóżmy się razem!',
        icon: '🎁',
        image_path: null,
        expiry_date: timeText(clock.now() + 30 * DAY),
        amount_to_load_up: '20.00',
        amount_to_obtained: '900.00',
        current_amount: '340.00',
        amount_to_withdrawal: '340.00',
        attachments: [],
        operations: [],
        organizer: { private_user: { first_name: 'Jan', last_name: 'Kowalczyk' } },
        owner: false,
        payment_link: `${origin(context)}/operator/partners/moneybox`,
        conversation: [],
        requests: [],
      },
    };
  });
}
