import { outcomeOf } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { formOf } from '#/app/services/forms';
import { settingsStorage } from '#/app/services/storage';
import { t } from '#/i18n';

/** Also the name of its picture. */
export type Animal = 'cat' | 'dog';

export interface FeederInfo {
  /** Empty outside of a group. */
  feeder_group_id?: number | string | null;
  feeder_id?: number | string;
  share_url?: string;
  members?: number;
  total_feeder_stats?: { collected_bowls?: number } | null;
  total_group_stats?: { collected_bowls?: number; bonus_bowls?: number } | null;
  /** The bowls that the group lacks to its next bonus. */
  total_to_bonus?: number;
}

const campaign = () => DataSource.use(APINames.ANIMAL_FEEDERS);
const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);
const FEEDERS = '/wallet/campaignsAnimalFeeders';

/** Null while the user has chosen none; nothing when nobody knows. */
export async function fetchAnimal(): Promise<Animal | null | undefined> {
  const answer = await campaign().get<{ data?: { collection_target: Animal | null } }>('/info', {
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  });
  const animal = answer?.status === 200 ? answer.data?.data?.collection_target : undefined;
  if (animal) void settingsStorage.keep('animalType', animal);
  return animal;
}

/** A failure is shown to the user. */
export async function chooseAnimal(animal: Animal): Promise<boolean> {
  const answer = await campaign().post('/collection-target', {
    body: { collection_target: animal },
    fromPress: true,
  });
  return answer?.status === 200;
}

export async function fetchFeederInfo(): Promise<FeederInfo | undefined> {
  const answer = await wallet().read<{ data?: FeederInfo }>(`${FEEDERS}/info`);
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

/** In a group or not: what was wished last holds, so who tries again after a lost answer isn't refused. */
export const changeGroup = (change: 'create' | 'leave') =>
  wallet().save<{ data?: unknown }>(formOf('feeder group'), `${FEEDERS}/${change}-group`, {
    corrects: true,
    name: t(`${change}_group`),
    read: (answer) => {
      const group = answer?.data?.data;
      const isNone = !group || (Array.isArray(group) && !group.length);
      const hasMadeNone = change === 'create' && answer?.status === 200 && isNone;
      return outcomeOf(hasMadeNone ? { ...answer, status: 400 } : answer);
    },
  });
