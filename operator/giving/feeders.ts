import { z } from 'zod';
import type { Demo } from '../shared/area';
import { anything, type Operator, origin, Refusal } from '../shared/http';
import type { Cents } from '../shared/ledger';
import { newNumber } from '../shared/secrets';
import { type Account, part, type State } from '../shared/state';

const ALREADY_IN_A_GROUP = 1106;
const NO_SUCH_GROUP = 1109;

const PRICE_OF_A_BOWL = 5_00;
const BOWLS_FOR_A_BONUS = 20;
const BONUS = 5;

interface Feeder {
  animal: 'cat' | 'dog' | null;
  bowls: number;
  group?: number;
}

interface Group {
  id: number;
  /** What its members filled while they were in it. */
  bowls: number;
  /** Members who have no account here. */
  guests: number;
}

const feeders = (state: State) => part<Record<string, Feeder>>(state, 'feeders', () => ({}));
const groups = (state: State) => part<Group[]>(state, 'bowlGroups', () => []);

const feederOf = (state: State, { uuid }: Account) => (feeders(state)[uuid] ??= { animal: null, bowls: 0 });
const groupById = (state: State, id: unknown) =>
  groups(state).find((group) => String(group.id) === String(id));

const membersOf = (state: State, { id, guests }: Group) =>
  guests + Object.values(feeders(state)).filter(({ group }) => group === id).length;

/** A purchase fills a bowl for every 5 PLN begun. The bowls of who has chosen no animal wait for the choice. */
export function bowlsFilledBy(state: State, account: Account, paid: Cents): number {
  const bowls = Math.ceil(paid / PRICE_OF_A_BOWL);
  const feeder = feederOf(state, account);
  const group = groupById(state, feeder.group);
  feeder.bowls += bowls;
  if (group) group.bowls += bowls;
  return bowls;
}

/** The campaign in which purchases fill the bowls of shelter animals, and the groups that fill them together. */
export function animalFeeders({ state, service }: Operator) {
  const campaign = service('animal-feeders');
  const main = service('laravel-wallet');

  campaign.user('GET /info', anything, ({ account }) => ({
    data: { collection_target: feederOf(state, account).animal },
  }));

  const choice = z.object({ collection_target: z.enum(['cat', 'dog']) });
  campaign.user('/collection-target', choice, ({ account, body }) => {
    feederOf(state, account).animal = body.collection_target;
    return { data: body };
  });

  main.user('/wallet/campaignsAnimalFeeders/info', anything, ({ account, context }) => {
    const feeder = feederOf(state, account);
    const group = groupById(state, feeder.group);
    const own = { feeder_id: account.id, total_feeder_stats: { collected_bowls: feeder.bowls } };
    if (!group) return { data: { ...own, feeder_group_id: null, members: 0 } };
    return {
      data: {
        ...own,
        feeder_group_id: group.id,
        // The app can't read the first parameter of a link by its name.
        share_url: `${origin(context)}/operator/feeders?from=app&group_id=${group.id}`,
        members: membersOf(state, group),
        total_group_stats: {
          collected_bowls: group.bowls,
          bonus_bowls: Math.floor(group.bowls / BOWLS_FOR_A_BONUS) * BONUS,
        },
        total_to_bonus: BOWLS_FOR_A_BONUS - (group.bowls % BOWLS_FOR_A_BONUS),
      },
    };
  });

  main.user('/wallet/campaignsAnimalFeeders/create-group', anything, ({ account }) => {
    const feeder = feederOf(state, account);
    if (feeder.group) throw new Refusal(ALREADY_IN_A_GROUP);
    feeder.group = newNumber();
    groups(state).push({ id: feeder.group, bowls: 0, guests: 0 });
    return { data: { id: feeder.group } };
  });

  main.user('/wallet/campaignsAnimalFeeders/leave-group', anything, ({ account }) => {
    const feeder = feederOf(state, account);
    const group = groupById(state, feeder.group);
    if (!group) throw new Refusal(NO_SUCH_GROUP);
    delete feeder.group;
    if (!membersOf(state, group)) groups(state).splice(groups(state).indexOf(group), 1);
    return { status: 'ok' };
  });

  const invitation = z.object({ group_id: z.coerce.string() });
  main.user('/wallet/campaignsAnimalFeeders/assign-feeder-to-group', invitation, ({ account, body }) => {
    const feeder = feederOf(state, account);
    const group = groupById(state, body.group_id);
    if (!group) throw new Refusal(NO_SUCH_GROUP);
    if (feeder.group) throw new Refusal(ALREADY_IN_A_GROUP);
    feeder.group = group.id;
    return { status: 'ok' };
  });
}

/** A phone would hand a group's link to the app; a browser is led there. */
export function groupLinks({ app }: Operator) {
  app.get('/operator/feeders', (context) =>
    context.redirect(`/?link=${encodeURIComponent(context.req.url)}`),
  );
}

/** Anna feeds cats with two friends, Piotr feeds dogs alone, Zofia hasn't chosen. */
export const feederDemo: Demo = ({ state }, { anna, piotr }) => {
  groups(state).push({ id: 1, bowls: 33, guests: 2 });
  feeders(state)[anna.uuid] = { animal: 'cat', bowls: 14, group: 1 };
  feeders(state)[piotr.uuid] = { animal: 'dog', bowls: 6 };
};
