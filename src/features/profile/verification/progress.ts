import type { PersonalData } from '#/app/services/personalData';
import { questionnaireDraft, sealedDraft } from '../questionnaire/draft';
import type { DocType } from './documents';

/** How far the user has come. Photos are never kept, so the slide is at most the first one that takes one. */
export interface VerificationProgress {
  personalInformation: PersonalData;
  navigateBackToSlide: number;
  docType: DocType;
}

const VERIFICATION_STEPS_DATA = 'VERIFICATION_STEPS_DATA';

export const keptProgress = sealedDraft<VerificationProgress>(
  (userId) => `${VERIFICATION_STEPS_DATA}${userId}`,
  2_500,
);

/** What there is to resume, if anything. It is handed out once: the wizard keeps it anew. */
export async function takeProgress(): Promise<VerificationProgress | undefined> {
  const progress = await keptProgress.read();
  await keptProgress.forget();
  return progress?.navigateBackToSlide && progress.personalInformation && progress.docType
    ? progress
    : undefined;
}

/** The operator has the answers: none of the user's is left on the device. */
export async function forgetAnswers(): Promise<void> {
  await keptProgress.forget();
  if (await questionnaireDraft.read()) await questionnaireDraft.forget();
}
