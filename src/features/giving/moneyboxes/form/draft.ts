/*
 * Carries a moneybox through the form: an `Opening` becomes a `Draft`, the user edits the draft,
 * and `bodyOf` turns it into the body of the request. A renewal and a correction differ only in
 * the fields that their openings carry. A file that was just picked has a `size`, one known by its
 * uri or name alone has none, and that decides what is uploaded.
 */
import { moneyText, readMoney } from '#/app/services/money';
import type { PickedFile } from '#/app/services/pickFiles';
import { EMOJI_DATA, TYPES } from '../constants';
import type { Moneybox, MoneyboxBody, MoneyboxType } from '../requests';

type Given = string | null;

/** What the form is opened with: nothing, a moneybox to renew, or one to correct. */
export type Opening = {
  type?: MoneyboxType;
  label?: string;
  description?: Given;
  /** The target. */
  amountToLoad?: Given;
  /** The suggested payment. */
  raising?: Given;
  emoji?: Given;
  isEdit?: boolean;
  id?: Moneybox['id'];
  image?: { uri?: Given };
  lastDay?: string;
  documentNames?: string[];
};

export const renewalOf = (moneybox: Moneybox): Opening => ({
  type: moneybox.type,
  label: moneybox.title,
  description: moneybox.description ?? '',
  amountToLoad: moneybox.amount_to_obtained,
  raising: moneybox.amount_to_load_up,
  emoji: moneybox.icon,
});

/**
 * The date loses whatever follows its first space: "2026-03-09 12:00:00" becomes "2026-03-09", the
 * form that the body needs.
 */
export const correctionOf = (moneybox: Moneybox): Opening => ({
  ...renewalOf(moneybox),
  isEdit: true,
  id: moneybox.id,
  image: { uri: moneybox.image_path },
  lastDay: moneybox.expiry_date?.split(' ')[0],
  documentNames: moneybox.attachments?.map(({ file_name }) => file_name),
});

/** Just picked, or known by its name alone because the service has it already. */
export type Attachment = PickedFile | { name: string };

export interface Draft {
  type: MoneyboxType;
  title: string;
  description: string;
  target: string;
  suggested: string;
  lastDay: string;
  emoji: string;
  photo?: PickedFile | { uri: string };
  documents: Attachment[];
}

/**
 * Any type other than public, a missing one included, becomes private. The emoji uses `||`, so an
 * empty text also falls back to the first of the list.
 */
export const draftOf = (opening: Opening): Draft => ({
  type: opening.type === TYPES.PUBLIC ? TYPES.PUBLIC : TYPES.PRIVATE,
  title: opening.label ?? '',
  description: opening.description ?? '',
  target: opening.amountToLoad ?? '',
  suggested: opening.raising ?? '',
  lastDay: opening.lastDay ?? '',
  emoji: opening.emoji || EMOJI_DATA[0].emoji,
  photo: opening.image?.uri ? { uri: opening.image.uri } : undefined,
  documents: (opening.documentNames ?? []).map((name) => ({ name })),
});

const MOST_DOCUMENTS = 10;

/** Documents are told apart by their names: a new one takes the place of its namesake. */
export function withDocuments(present: Attachment[], added: Attachment[]) {
  // A Map keeps the place where a key first stood but takes its last value: [a, b] with a new a
  // and c gives [new a, b, c].
  const all = [...new Map([...present, ...added].map((file) => [file.name, file])).values()];
  // Namesakes are merged before the count, so ten documents and a new version of one are still
  // ten. With eleven different names the last is dropped and `isCut` is true.
  return { documents: all.slice(0, MOST_DOCUMENTS), isCut: all.length > MOST_DOCUMENTS };
}

const isPicked = (file?: object): file is PickedFile => file !== undefined && 'size' in file;
/**
 * An empty text becomes undefined, so an amount left blank isn't sent as ''.
 */
const amountOf = (text: string) => moneyText(readMoney(text)) || undefined;

/**
 * A public moneybox gets an image and no icon, a private one the reverse. A photo without a `size`
 * gives no image, and such documents go by name into the kept ones.
 */
export function bodyOf({ type, photo, documents, ...draft }: Draft): MoneyboxBody {
  return {
    type,
    title: draft.title.trim(),
    description: draft.description.trim(),
    expiry_date: draft.lastDay,
    amount_to_obtained: amountOf(draft.target),
    amount_to_load_up: amountOf(draft.suggested),
    ...(type === TYPES.PUBLIC ? { image: isPicked(photo) ? photo : undefined } : { icon: draft.emoji }),
    'attachments[]': documents.filter(isPicked),
    'kept_attachments[]': documents.filter((file) => !isPicked(file)).map(({ name }) => name),
  };
}
