import type { TextKey } from '#/i18n';

export const DOC_TYPE = { PASSPORT: 'PASSPORT', ID_CARD: 'ID_CARD' } as const;
export type DocType = keyof typeof DOC_TYPE;

/** A photo as the camera hands it back. It lives as long as the wizard, and is never kept. */
export interface DocumentPicture {
  path: string;
  mime: string;
}

export type PhotoRole = 'FRONT' | 'BACK' | 'SELFIE';
export type Photos = Partial<Record<PhotoRole, DocumentPicture>>;

/** The photos that each kind of document needs, in the order of their slides. */
export const ROLES_OF: Record<DocType, PhotoRole[]> = {
  ID_CARD: ['FRONT', 'BACK', 'SELFIE'],
  PASSPORT: ['FRONT', 'SELFIE'],
};

/** The slides before it ask questions. */
export const FIRST_PHOTO_SLIDE = 4;

interface PhotoTask {
  /** Its name in the operator's statistics. */
  imageName: 'frontPic' | 'backPic' | 'selfiePic';
  heading: TextKey;
  content: TextKey;
  labelEnsure: TextKey;
}

export const PHOTO_TASKS: Record<PhotoRole, PhotoTask> = {
  FRONT: {
    imageName: 'frontPic',
    heading: 'identity__front_pic',
    content: 'identity__content_front',
    labelEnsure: 'identity__ensure_front',
  },
  BACK: {
    imageName: 'backPic',
    heading: 'identity__back_pic',
    content: 'identity__content_back',
    labelEnsure: 'identity__ensure_back',
  },
  SELFIE: {
    imageName: 'selfiePic',
    heading: 'identity__selfie_pic',
    content: 'identity__content_selfie',
    labelEnsure: 'identity__ensure_selfie',
  },
};

/** Whether each photo slide has its photo, named by its place among all slides. */
export const photoFlags = (docType: DocType, photos: Photos): Record<string, boolean> =>
  Object.fromEntries(
    ROLES_OF[docType].map((role, at) => [`isStep${FIRST_PHOTO_SLIDE + at + 1}Valid`, !!photos[role]]),
  );
