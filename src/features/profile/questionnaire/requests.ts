import { APINames, DataSource, type Handlers } from '#/app/services/dataSource';
import type { PersonalData } from '#/app/services/personalData';
import { screenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';

export const SAVE_PATH = '/wallet/users/update';

/** Why the operator doesn't take the answers. */
export interface SaveRefusal {
  code?: number;
  data?: {
    identity_card?: unknown;
    passport?: unknown;
    pesel?: unknown;
    count_enter_incorrect_pesel?: number;
    max_count_enter_incorrect_pesel?: number;
  } | null;
}

const snakeCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

function toBody(record: object): Record<string, unknown> {
  const sent = (value: unknown) => {
    if (typeof value === 'string') return value.trim() || null;
    return typeof value === 'object' && value !== null ? toBody(value) : value;
  };
  return Object.fromEntries(
    Object.entries(record)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [snakeCase(name), sent(value)]),
  );
}

/** The body that saves a record. An emptied field goes as null, which erases it; one that is left out stays. */
export const handlePersonalData = ({
  editable: _editable,
  mobilePhone: _mobilePhone,
  ...answers
}: PersonalData) => toBody(answers);

/** With handlers, a failure that none of them takes is shown. Without, all is left to the caller. */
export const savePersonalData = (record: PersonalData, handlers?: Handlers<SaveRefusal>) =>
  DataSource.use(APINames.LARAVEL_WALLET).post<SaveRefusal>(
    SAVE_PATH,
    { body: handlePersonalData(record), fromPress: !!handlers, statusOnly: true },
    handlers,
  );

/** The saved record. A form that began without it would write its empty fields over it. */
export async function loadPersonalData(): Promise<PersonalData | undefined> {
  if (!session.getData()) await screenProps().getUser();
  return session.getData() ? session.getPersonalData() : undefined;
}
