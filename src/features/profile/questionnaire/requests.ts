import type { Form } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import type { PersonalData } from '#/app/services/personalData';
import { screenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { t } from '#/i18n';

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

export const savePersonalData = (record: PersonalData) =>
  DataSource.use(APINames.LARAVEL_WALLET).post<SaveRefusal>(SAVE_PATH, {
    body: handlePersonalData(record),
    statusOnly: true,
  });

export const saveQuestionnaire = (form: Form, record: PersonalData) =>
  DataSource.use(APINames.LARAVEL_WALLET).save(form, SAVE_PATH, {
    corrects: true,
    name: t('personal_data'),
    body: handlePersonalData(record),
    statusOnly: true,
  });

/** The record as it is saved now. A form that began with an older one, or without it, would write that over it. */
export const loadPersonalData = async (): Promise<PersonalData | undefined> =>
  (await screenProps().getUser()) ? session.getPersonalData() : undefined;
