/*
 * Turns the forms for a new moneybox, or for a correction to a public one, into records. The
 * schemas check each field by itself; factsOf then checks what depends on the clock and on the
 * documents already kept. Both routes call it before they keep or drop a file, so a form it
 * refuses leaves the files as they were. A new public box is handed in at once, while a private
 * one starts active.
 */
import { z } from 'zod';
import { readTimeText } from '../../shared/clock';
import { dropFile, keepFile, picture, pictureOrPdf } from '../../shared/files';
import { money, type Operator, wrongField } from '../../shared/http';
import { HIGHEST_PAYMENT } from '../../shared/payments';
import type { State } from '../../shared/state';
import {
  addMoneybox,
  closedRefusal,
  HIGHEST,
  handIn,
  isUnderReview,
  type Moneybox,
  moneyboxForm,
  ownMoneybox,
} from './records';

const MOST_DOCUMENTS = 10;

/**
 * The highest amount itself is allowed; zero isn't.
 */
const upTo = (highest: number) => money.refine((amount) => amount > 0 && amount <= highest);

const shared = {
  title: z.string().trim().min(1).max(100),
  /** The last day on which it collects: "2026-03-09". */
  expiry_date: z.string(),
  amount_to_load_up: upTo(HIGHEST_PAYMENT).optional(),
  'attachments[]': z.array(pictureOrPdf).default([]),
};

/** A form sends every line break as two characters. */
const description = (least: number) =>
  z
    .string()
    .transform((text) => text.replaceAll('\r\n', '\n').trim())
    .pipe(z.string().min(least).max(1000));

/**
 * Needs neither a description nor a target, and is shown with an emoji instead of a picture.
 */
const privateBox = z.object({
  ...shared,
  type: z.literal('private'),
  description: description(0).default(''),
  amount_to_obtained: upTo(HIGHEST.private).optional(),
  icon: z.emoji().max(8),
});

/**
 * The 150 characters are counted after trimming and with each line break as one, so padding
 * doesn't help.
 */
const publicBox = z.object({
  ...shared,
  type: z.literal('public'),
  description: description(150),
  amount_to_obtained: upTo(HIGHEST.public),
  image: picture,
});

const made = z.discriminatedUnion('type', [privateBox, publicBox]);
/** Without a picture the old one stays; of the old documents those that are named. */
const edited = publicBox.extend({
  image: picture.optional(),
  'kept_attachments[]': z.array(z.string()).default([]),
});

/**
 * Only an image with an id is a kept file. The demo's drawn ones have none, so there is nothing to
 * drop.
 */
function dropImage(state: State, { image }: Moneybox): void {
  if (image && 'id' in image) dropFile(state, image);
}

/** Making a moneybox, and correcting a public one that isn't accepted yet. */
export function making(operator: Operator) {
  const { state, clock } = operator;
  const service = operator.service('moneybox');

  function factsOf(body: z.output<typeof made> | z.output<typeof edited>, keptDocuments = 0) {
    // The last day counts in full: today's date is accepted until 23:59. A date that can't be read
    // is refused like a past one.
    const endsAt = readTimeText(`${body.expiry_date} 23:59`);
    if (!endsAt || endsAt <= clock.now()) throw wrongField('expiry_date');
    // Kept and new documents count together: 7 kept and 4 new make 11, which is refused.
    if (keptDocuments + body['attachments[]'].length > MOST_DOCUMENTS) throw wrongField('attachments[]');
    return {
      title: body.title,
      description: body.description,
      suggested: body.amount_to_load_up,
      target: body.amount_to_obtained,
      endsAt,
    };
  }

  service.user('/v2/wallet/moneyboxes', made, ({ account, body, context }) => {
    const facts = factsOf(body);
    const box = addMoneybox(state, {
      ...facts,
      owner: account.uuid,
      type: body.type,
      status: 'active',
      attachments: body['attachments[]'].map((file) => keepFile(state, file)),
      ...(body.type === 'public' ? { image: keepFile(state, body.image) } : { icon: body.icon }),
    });
    // Runs before the form is built, so the answer shows the box as it is after handing in.
    if (box.type === 'public') handIn(operator, box);
    return { data: moneyboxForm(operator, context, account, box) };
  });

  service.user('/v2/wallet/moneyboxes/:id/update', edited, ({ account, params, body, context }) => {
    const box = ownMoneybox(state, account, params.id);
    if (!isUnderReview(operator, box)) throw closedRefusal(box);
    // Goes through the box's own documents, so a name that isn't among them is ignored.
    const kept = box.attachments.filter(({ name }) => body['kept_attachments[]'].includes(name));
    // An optional amount left out of the form arrives as undefined and clears the old one.
    Object.assign(box, factsOf(body, kept.length));

    // Needs the old list, so it runs before the new one replaces it.
    for (const file of box.attachments) if (!kept.includes(file)) dropFile(state, file);
    box.attachments = [...kept, ...body['attachments[]'].map((file) => keepFile(state, file))];
    if (body.image) {
      // The old picture has to go before the new one is assigned, or the new one would be dropped.
      dropImage(state, box);
      box.image = keepFile(state, body.image);
    }
    // Only a box that was sent back is handed in again; another one under review is corrected
    // where it stands.
    if (box.status === 'user_edit') handIn(operator, box);
    return { data: moneyboxForm(operator, context, account, box) };
  });
}
