/*
 * Serves saved documents and attachments, which live in one list and differ only by `operationId`.
 * The shelf gives saved documents their list, search and bin, and lends its `own`, `find` and
 * `remove` to the routes here, so that a user reaches only their own items. Uploads keep their
 * bytes, while pictures and invoices are made anew each time a file is opened. Approval pays a
 * document and then writes down what it was paid with.
 */
import type { Context } from 'hono';
import { z } from 'zod';
import { ownOperation } from '../../home/operations';
import { bankAccount } from '../../shared/accounts';
import { dayText } from '../../shared/clock';
import { dropFile, fileResponse, keepFile, pictureOrPdf, type Upload } from '../../shared/files';
import { anything, money, NOT_FOUND, type Operator, origin, Refusal } from '../../shared/http';
import { nextId, toText } from '../../shared/ledger';
import { requireVerified } from '../../shared/operations';
import { pay } from '../../shared/payments';
import { drawPicture } from '../../shared/pictures';
import type { Account } from '../../shared/state';
import { invoicePdf } from './invoices';
import { byIds, type Document, documents, invoiceOf, utcText } from './records';
import { shelf } from './shelf';

/**
 * Only an invoice has a `date`; other documents show `created_at` alone. "image/jpeg" gives the
 * extension "jpg".
 */
export const shownDocument = (document: Document, context: Context) => ({
  id: document.id,
  name: document.name,
  path: `${origin(context)}/documents/api/file/${document.id}`,
  type: document.type,
  file_extension: document.type.split('/')[1].replace('jpeg', 'jpg'),
  date: invoiceOf(document) ? dayText(document.at) : null,
  created_at: utcText(document.at),
});

/** Nobody here reads pictures: only an invoice has payment data before it is paid. */
function detailsOf(document: Document, context: Context) {
  const { operationId, binnedAt, payment } = document;
  const invoice = invoiceOf(document);
  // What was really paid goes before what the invoice asked for, so a title changed at payment is
  // the one shown later. An unpaid upload has neither: `parsed` is 0 and the payment fields are
  // left out.
  const data = payment ?? invoice;
  return {
    ...shownDocument(document, context),
    user_operation_id: operationId ?? null,
    deleted_at: binnedAt ? utcText(binnedAt) : null,
    paid_at: payment ? utcText(payment.at) : null,
    due_date: invoice ? dayText(invoice.dueAt) : null,
    parsed: data ? 1 : 0,
    ...(data && {
      recipient_name: data.recipient,
      recipient_address: data.address,
      recipient_account_number: data.accountNumber,
      transfer_title: data.title,
      transfer_amount: toText(data.amount),
    }),
  };
}

const approval = z.object({
  document_id: z.coerce.number(),
  recipient_name: z.string().trim().min(1).max(50),
  recipient_address: z.string().max(100).nullish(),
  recipient_account_number: bankAccount,
  transfer_title: z.string().trim().min(1).max(200),
  transfer_amount: money.refine((amount) => amount > 0),
});

/** Saved documents, the payment of one, and the attachments of operations, which are opened as documents are. */
export function documentServices(operator: Operator) {
  const { state, clock, service } = operator;
  const [saved, attachments] = [service('documents'), service('attachments')];

  // Only saved documents get the shelf's routes. Attachments have their own below, built on the
  // same `own` and `remove`.
  const { own, find, remove } = shelf(operator, saved, {
    items: () => documents(state),
    show: shownDocument,
    // Also keeps attachments from being binned, as the shelf's `/trash` takes only what is listed.
    isListed: ({ operationId }) => !operationId,
    words: (document) => {
      const data = document.payment ?? invoiceOf(document);
      return [document.name, data?.recipient, data?.title];
    },
    // Runs when the owner deletes and when the bin's time is up. Only uploads have kept bytes to
    // drop.
    onDeleted: ({ source }) => 'file' in source && dropFile(state, source.file),
  });

  // Verification comes first, so a refused user leaves no file behind. With an `operationId` the
  // document is an attachment, without one a saved document.
  const store = (account: Account, upload: Upload, operationId?: number): Document => {
    requireVerified(account);
    const document = {
      id: nextId(state),
      owner: account.uuid,
      at: clock.now(),
      name: upload.name,
      type: upload.type,
      source: { file: keepFile(state, upload) },
      operationId,
    };
    documents(state).push(document);
    return document;
  };

  saved.user('/store', z.object({ file: pictureOrPdf }), ({ account, body, context }) => ({
    data: detailsOf(store(account, body.file), context),
  }));

  saved.user('/show/:id', z.object({ document_id: z.number() }), ({ account, params, context }) => ({
    data: detailsOf(find(account, params.id), context),
  }));

  saved.user('/file/:id', anything, async ({ account, params, context }) => {
    const { source, at } = find(account, params.id);
    if ('file' in source) return fileResponse(state, source.file.id, 'base64');
    // `find` has made sure that the caller is the owner, so `account` is the right buyer for the
    // invoice. `at` is the day it was issued.
    const bytes =
      'picture' in source ? drawPicture(source.picture) : await invoicePdf(source.invoice, account, at);
    return context.text(bytes.toString('base64'));
  });

  service('document-transfer').user('/approve/:id', approval, ({ account, params, body }) => {
    const document = find(account, params.id);
    // An attachment or a binned document is refused just as one that doesn't exist.
    if (document.operationId || document.binnedAt) throw new Refusal(NOT_FOUND);
    const { recipient_name: recipient, transfer_title: title, transfer_amount: amount } = body;
    const [address, accountNumber] = [body.recipient_address ?? '', body.recipient_account_number];
    // Goes before `payment` is set: a refusal, such as for lack of funds, ends the request here
    // and leaves the document unpaid. An account number that nobody here has sends the money to
    // 'bank'. The `order` ties the payment to the document, whatever the form says.
    const { at } = pay(operator, account, {
      type: 'outgoingTransferOnInvoice',
      to: state.accounts.find((one) => one.accountNumber === accountNumber) ?? 'bank',
      receivedAs: 'incomingTransferAny',
      receiver: { name: recipient, address, accountNumber },
      title,
      amount,
      order: `document:${document.id}`,
    });
    // From now on the document no longer counts as an unpaid bill.
    document.payment = { recipient, address, accountNumber, title, amount, at };
    return { status: 'ok' };
  });

  const ofOperation = z.object({ user_operation_id: z.coerce.number() });

  // Uses `own`, because the shelf's list leaves attachments out. For another user's operation the
  // answer is an empty list, not a refusal.
  attachments.user('/index', ofOperation, ({ account, body, context }) => ({
    data: own(account)
      .filter(({ operationId }) => operationId === body.user_operation_id)
      .map((one) => shownDocument(one, context)),
  }));

  attachments.user('/store', ofOperation.extend({ file: pictureOrPdf }), ({ account, body, context }) => {
    // The operation is looked up before anything is stored.
    const { id } = ownOperation(operator, account, { id: body.user_operation_id });
    return { data: detailsOf(store(account, body.file, id), context) };
  });

  attachments.user('/delete', byIds, ({ account, body }) => {
    // Attachments go at once, without the bin. Ids of bills or of other users' documents are
    // passed over in silence. `own` returns a new array, so removing while looping skips nothing.
    for (const one of own(account)) if (one.operationId && body.ids.includes(one.id)) remove(one);
    return { status: 'ok' };
  });
}
