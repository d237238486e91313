import { outcomeOf } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { formOf } from '#/app/services/forms';
import { tellEnd } from '#/app/services/notices';
import { listIn } from '#/app/services/rows';
import { walletStorage } from '#/app/services/storage';
import { t } from '#/i18n';
import type { Agreement } from './agreements';

interface Scope {
  /** Absent: the one of the user's login mode. */
  origin?: 'wallet_v2' | 'wallet_v3';
  /** Only the consent of this name. */
  name?: string;
}

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

const inScope = async <Rest extends object>({ origin, ...rest }: Scope & Rest) => ({
  group: 'general',
  origin: origin ?? ((await walletStorage.read('loginMode')) === 'social' ? 'wallet_v3' : 'wallet_v2'),
  ...rest,
});

/** The consents of the user with what they have chosen; nothing when they can't be had. */
export async function checkAgreements(
  scope: Scope & { getOnlyCurrent?: 1 } = {},
): Promise<Agreement[] | undefined> {
  const response = await wallet().read<{ data?: { agreements?: Agreement[] } }>(
    '/wallet/agreements/check-agreement',
    { body: await inScope(scope) },
  );
  return response?.status === 200 ? listIn(response.data?.data?.agreements) : undefined;
}

/** Those that a new user is asked for. */
export async function getAgreements(): Promise<Agreement[] | undefined> {
  const body = await inScope({ getOnlyCurrent: 1 });
  const response = await DataSource.use(APINames.WALLET).read<{ agreements?: Agreement[] }>(
    '/wallet/agreements/get',
    { body },
  );
  return response?.status === 200 ? listIn(response.data?.agreements) : undefined;
}

/**
 * Saves the user's choices: what they chose last holds, also where an earlier choice arrives late. What isn't done is
 * shown to them, but for a missing answer that `onNoAnswer` takes.
 */
export async function setAgreements(agreements: Agreement[], scope: Scope = {}, onNoAnswer?: () => void) {
  const body = await inScope({ ...scope, agreements });
  let isAnswered = false;
  const outcome = await wallet().save(
    formOf(`agreements ${scope.name ?? ''}`),
    '/wallet/agreements/set-agreement',
    {
      corrects: true,
      name: t('agreements'),
      body,
      statusOnly: true,
      read: (answer) => {
        isAnswered = answer !== undefined;
        return outcomeOf(answer);
      },
    },
  );
  if (outcome.kind !== 'done') {
    if (onNoAnswer && !isAnswered) onNoAnswer();
    else tellEnd(outcome);
  }
  return outcome.kind;
}

/** Tells of the bonus that waits for a new user, if one does. */
export const askBonus = (onBonus: (message: string) => void) =>
  wallet().read<{ data?: { is_user_should_bonus?: boolean; message?: string } }>(
    '/wallet/users/is-user-should-bonus',
    {},
    {
      onStatus200: ({ data: { data } }) => {
        if (data?.is_user_should_bonus) onBonus(data.message || '');
      },
    },
  );
