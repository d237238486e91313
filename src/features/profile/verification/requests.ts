/*
 * Asks the operator whether a PESEL earns a bonus, and submits the answers and photos of an
 * identity check. A submission has two steps: the photos go out only after the answers were saved
 * with status 200, and the caller gets an Outcome either way. When a step is answered with another
 * status, a report also goes to the log endpoint, and nothing waits for it.
 */
import { APIes } from '#/app/services/appConfig';
import { type Form, type Outcome, outcomeOf } from '#/app/services/changes';
import { APINames, DataSource, type Response, serviceHeaders } from '#/app/services/dataSource';
import type { PersonalData } from '#/app/services/personalData';
import { isYes } from '#/app/services/rows';
import { session } from '#/app/services/session';
import { t } from '#/i18n';
import { handlePersonalData, SAVE_PATH, savePersonalData } from '../questionnaire/requests';
import { type DocType, type DocumentPicture, type Photos } from './documents';

const UPLOAD_PATH = '/identifications';

/** What the operator says when verifying with this PESEL brings no bonus; nothing when it does, or nobody knows. */
export async function askForBonus(pesel: string): Promise<{ content?: string } | undefined> {
  // A missing answer, a status other than 200 or a missing flag all end in `?? true`, which counts
  // as a bonus and so gives undefined. The verdict is handed back only when its flag is present
  // and isn't a yes.
  const response = await DataSource.use(APINames.LARAVEL_WALLET).read<{
    data?: { is_pesel_should_bonus?: boolean; content?: string };
  }>('/wallet/users/is-pesel-should-bonus', { body: { pesel } });
  const verdict = response?.status === 200 ? response.data?.data : undefined;
  return isYes(verdict?.is_pesel_should_bonus ?? true) ? undefined : verdict;
}

/** Names the fields only: their values, and an answer that may repeat them, are nothing for a log. */
function reportFailure(endpoint: string, { status, data }: Response<{ code?: unknown }>, body: object): void {
  // Without a code, Number(undefined) is NaN and the message falls back to the status, such as
  // `status 500`; a code of '12' gives `code 12`.
  const code = Number(data?.code);
  void DataSource.use(APINames.SERVICE).post('/service/log-errors/store', {
    isUnseen: true,
    headers: serviceHeaders(),
    body: {
      service: 'app',
      status_code: status,
      endpoint,
      data: Object.keys(body),
      error_message: Number.isNaN(code) ? `status ${status}` : `code ${code}`,
    },
  });
}

/**
 * React Native uploads a form part from such a description of uri, name and type. Without a photo
 * the part stays undefined.
 */
const filePart = (photo: DocumentPicture | undefined, name: string) =>
  photo && { uri: photo.path, name, type: photo.mime };

interface Submission {
  answers: PersonalData;
  docType: DocType;
  photos: Photos;
}

/** Saves the answers and, once they are taken, sends the photos. Those that are sent last hold. */
export async function submit(
  form: Form,
  { answers: { pesel: _pesel, ...answers }, docType, photos }: Submission,
  onProgress: (share: number) => void,
): Promise<Outcome> {
  // The PESEL was split off in the parameters, so it is neither saved here nor named in a report.
  // No answer at all means that nobody knows whether the answers were saved: the photos stay
  // behind, and there is no status to report.
  const saved = await savePersonalData(answers);
  if (!saved) return { kind: 'unknown' };
  if (saved.status !== 200) {
    reportFailure(SAVE_PATH, saved, handlePersonalData(answers));
    return { kind: 'refused', status: saved.status, body: saved.data };
  }

  // Spreading `false` adds nothing, so a passport's body has no `back` key, even if `photos` still
  // holds a BACK from before the document was changed.
  const body = {
    user_uuid: session.getData()?.uuid,
    front: filePart(photos.FRONT, 'front.jpg'),
    ...(docType === 'ID_CARD' && { back: filePart(photos.BACK, 'back.jpg') }),
    selfie: filePart(photos.SELFIE, 'face.jpg'),
    document_type: docType,
  };
  return DataSource.use(APINames.IDENTITY).save<{ code?: unknown }>(form, UPLOAD_PATH, {
    corrects: true,
    name: t('identity'),
    body,
    statusOnly: true,
    onProgress,
    read: (answer) => {
      // `answer` may be absent, and then there is nothing to report; outcomeOf judges that case
      // too.
      if (answer && answer.status !== 200) reportFailure(APIes.identity.url + UPLOAD_PATH, answer, body);
      return outcomeOf(answer);
    },
  });
}
