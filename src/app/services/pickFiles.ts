import { t } from '#/i18n';
import { type PickedFile, pickFiles, pickPictures } from '#/platform/device/pickers';
import { toast, toastText } from './notices';

export type { PickedFile };

/** What the operator takes. */
const PICTURES = ['image/jpeg', 'image/png', 'image/webp', 'image/gif'];
const DOCUMENTS = [...PICTURES, 'application/pdf'];
const LARGEST_MEGABYTES = 10;

function complaint({ type, size }: PickedFile, types: string[]): string | undefined {
  if (!types.includes(type)) return t('more__file_kind');
  if (size === 0) return t('more__file_empty');
  if (size > LARGEST_MEGABYTES * 1024 * 1024) return t('more__file_too_large', { amount: LARGEST_MEGABYTES });
  return undefined;
}

/** What can be sent of the user's choice. They are told why the rest can't. */
async function sendable(picking: Promise<PickedFile[]>, types: string[]): Promise<PickedFile[]> {
  try {
    return (await picking).filter((file) => {
      const text = complaint(file, types);
      if (text) toast(`${file.name}\n${text}`, 'long');
      return !text;
    });
  } catch {
    toastText('something_was_wrong');
    return [];
  }
}

/** A picture from the gallery, or nothing. Call it at the press itself: later a browser opens no dialogue. */
export const choosePicture = async (
  /** The name of one that the gallery gives without a name. */
  nameless?: string,
): Promise<PickedFile | undefined> => (await sendable(pickPictures(PICTURES, nameless), PICTURES))[0];

/** Pictures and PDFs among the user's files. Call it at the press itself: later a browser opens no dialogue. */
export const chooseFiles = ({
  multiple = false,
  onChosen,
}: {
  multiple?: boolean;
  onChosen?: () => void;
} = {}): Promise<PickedFile[]> => sendable(pickFiles(DOCUMENTS, multiple, onChosen), DOCUMENTS);
