/*
 * Serves a user's notices and the counters beside them. Handlers pick the caller's notices out of
 * the shared list through `own`, then change the stored objects in place, so the next listing and
 * the unread count see the change at once. A notice without `readAt` is unread. The counters for
 * transfers and bills are worked out from the state on each request and nothing is stored for
 * them.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { refusalNews } from '../profile/identity';
import { anything, language, NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { type Notice, noticesOf } from '../shared/messages';
import { openRequests } from '../shared/operations';
import { page } from '../shared/paging';
import type { Account } from '../shared/state';
import { unpaidBills } from '../transfers/bills/records';
import { typeName } from './typeName';

/** The notification centre, and the counters of what is new. */
export function notifications(operator: Operator) {
  const { state, clock, service } = operator;
  const centre = service('cm');
  // The array is new on each call but its elements are the stored notices, so setting `readAt` on
  // one is lasting, while removing one from this array would not be.
  const own = (account: Account) => noticesOf(operator).filter(({ owner }) => owner === account.uuid);

  const shown = (notice: Notice, context: Context) => {
    const reader = language(context);
    const [title, content] = notice.text[reader];
    // A notice with no matching operation gets no `user_operation` key at all, since spreading
    // undefined adds nothing.
    const operation = state.operations.find(({ uuid }) => uuid === notice.operation);
    return {
      id: notice.id,
      notificationUuid: notice.uuid,
      title,
      content,
      created_at: new Date(notice.at).toISOString(),
      read_at: notice.readAt ? new Date(notice.readAt).toISOString() : null,
      ...(operation && {
        user_operation: {
          uuid: operation.uuid,
          type: operation.type,
          translations: { operationType: typeName(operation.type, context) },
        },
      }),
    };
  };

  centre.user('/wallet/send-contents/index', anything, ({ account, query, context }) => ({
    data: page({ query, context }, own(account), (notice) => shown(notice, context)),
  }));

  centre.user('/wallet/send-contents/read-all', anything, ({ account }) => {
    // `??=` leaves notices read earlier with their first reading time.
    for (const notice of own(account)) notice.readAt ??= clock.now();
    return { status: 'ok' };
  });

  centre.user('/wallet/send-contents/:id/:status', anything, ({ account, params }) => {
    // An id that isn't a number becomes NaN, which equals nothing, so it ends in the same refusal
    // as another user's notice or an unknown status.
    const notice = own(account).find(({ id }) => id === Number(params.id));
    const status = z.enum(['show', 'unread', 'delete']).safeParse(params.status);
    if (!notice || !status.success) throw new Refusal(NOT_FOUND);
    if (status.data === 'show') notice.readAt ??= clock.now();
    if (status.data === 'unread') notice.readAt = undefined;
    // The position has to come from the full list, because the index within `own` would point at a
    // different notice once other users have some. This relies on `noticesOf` handing out the
    // stored array itself.
    if (status.data === 'delete') noticesOf(operator).splice(noticesOf(operator).indexOf(notice), 1);
    return { status: 'ok' };
  });

  centre.user('/wallet/notifications/unread', anything, ({ account }) => ({
    data: { unread: { firebase_notification: own(account).filter(({ readAt }) => !readAt).length } },
  }));

  for (const name of ['wallet', 'laravel-wallet'])
    service(name).user('/wallet/notifications/check', anything, ({ account }) => {
      const transfers = openRequests(state).filter(({ owner }) => owner === account.uuid).length;
      const bills = unpaidBills(state, account);
      // Sent as fixed zeros; `all` adds up just the open requests owned by the user and the unpaid
      // bills, so 2 and 1 give 3.
      const others = { availableResources: 0, card: 0, eLaw: 0, loan: 0, wallet: 0 };
      return { all: transfers + bills, ...others, bills, transfers };
    });

  service('laravel-wallet').user('/wallet/users/personal-notification', anything, ({ account, context }) => {
    const texts = {
      active: {
        pl: [
          'Zweryfikuj konto',
          'Potwierdź swoją tożsamość, aby wysyłać pieniądze i korzystać ze wszystkich usług.',
        ],
        en: ['Verify your account', 'Confirm your identity to send money and use every service.'],
      },
      pre_verified: {
        pl: ['Sprawdzamy Twoje dane', 'To zwykle trwa kilka minut. Damy Ci znać, gdy skończymy.'],
        en: [
          'We are checking your data',
          "This usually takes a few minutes. We'll let you know when it's done.",
        ],
      },
    };
    // News of a refusal goes before the text for the account's status. The cast hides that other
    // statuses have no entry: they yield undefined, and the answer is then `data: null`.
    const text = (refusalNews(state, account) ?? texts[account.status as keyof typeof texts])?.[
      language(context)
    ];
    return { data: text ? { title: text[0], content: text[1] } : null };
  });
}
