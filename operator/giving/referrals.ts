import { z } from 'zod';
import { notice } from '../shared/frame';
import { anything, language, type Operator, origin, Refusal } from '../shared/http';
import { part } from '../shared/state';

const ALREADY_IN_A_GROUP = 1106;
const NO_SUCH_GROUP = 1109;
const GROUPS = ['1', '2'];

/** What brings people in: the link that users share, and the groups that feed animals together. */
export function referrals({ state, service, app }: Operator) {
  const main = service('laravel-wallet');

  main.user('/wallet/affiliates/link', anything, ({ account, context }) => ({
    data: { link: `${origin(context)}/operator/zelvora/${account.id.toString(36)}` },
  }));

  app.get('/operator/zelvora/:code', (context) => {
    const account = state.accounts.find(({ id }) => id.toString(36) === context.req.param('code'));
    if (!account) return context.notFound();
    return context.html(
      language(context) === 'pl'
        ? notice(
            `${account.firstName} zaprasza Cię do aplikacji Zelvora`,
            'Zainstaluj ją i podaj swój numer telefonu.',
          )
        : notice(
            `${account.firstName} invites you to Zelvora`,
            'Install the app and enter your phone number.',
          ),
    );
  });

  const joined = () => part<Record<string, string>>(state, 'feederGroups', () => ({}));
  main.user(
    '/wallet/campaignsAnimalFeeders/assign-feeder-to-group',
    z.object({ group_id: z.coerce.string() }),
    ({ account, body }) => {
      if (!GROUPS.includes(body.group_id)) throw new Refusal(NO_SUCH_GROUP);
      if (joined()[account.uuid]) throw new Refusal(ALREADY_IN_A_GROUP);
      joined()[account.uuid] = body.group_id;
      return { status: 'ok' };
    },
  );
}
