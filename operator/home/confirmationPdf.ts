/*
 * Makes a PDF confirmation of one operation, in Polish or English, and serves it on a route
 * without a login. The operation is looked up by the two ids in the path, and its data becomes a
 * list of blocks in reading order: the amount, a notice where no payment is proved, the facts,
 * both parties and a foot line. The wording comes from the tables here and from OPERATION_TYPES,
 * while the layout is left to makePdf.
 */
import { timeText } from '../shared/clock';
import { anything, language, NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { moneyText } from '../shared/ledger';
import { isRequest, OPERATION_TYPES } from '../shared/operationTypes';
import { type Block, makePdf, pdfResponse } from '../shared/pdf';
import type { Party } from '../shared/state';

/**
 * A new word has to go into both languages, because the page reads it from whichever one the
 * reader uses.
 */
const WORDS = {
  pl: {
    document: 'Potwierdzenie operacji',
    kind: 'Rodzaj',
    title: 'Tytuł',
    date: 'Data',
    status: 'Status',
    fee: 'Opłata',
    number: 'Numer operacji',
    sender: 'Nadawca',
    receiver: 'Odbiorca',
    name: 'Nazwa',
    account: 'Numer konta',
    address: 'Adres',
    phone: 'Telefon',
    notPaid: 'Ten dokument nie jest dowodem zapłaty.',
    foot: 'Dokument wygenerowano elektronicznie. Nie wymaga podpisu ani pieczęci.',
  },
  en: {
    document: 'Confirmation of an operation',
    kind: 'Kind',
    title: 'Title',
    date: 'Date',
    status: 'Status',
    fee: 'Fee',
    number: 'Operation number',
    sender: 'Sender',
    receiver: 'Recipient',
    name: 'Name',
    account: 'Account number',
    address: 'Address',
    phone: 'Phone',
    notPaid: 'This document is no proof of payment.',
    foot: 'This document was made electronically. It needs no signature or stamp.',
  },
};

/**
 * A status that isn't listed here is printed under its raw name.
 */
const STATUSES: Record<string, { pl: string; en: string }> = {
  sent: { pl: 'Zrealizowana', en: 'Completed' },
  accepted: { pl: 'Zaakceptowana', en: 'Accepted' },
  forAcceptance: { pl: 'Do akceptacji', en: 'To be accepted' },
  inProcessing: { pl: 'W realizacji', en: 'In progress' },
  waitingForSend: { pl: 'Czeka na wysłanie', en: 'Waiting to be sent' },
  rejected: { pl: 'Odrzucona', en: 'Rejected' },
  canceled: { pl: 'Anulowana', en: 'Cancelled' },
  expired: { pl: 'Wygasła', en: 'Expired' },
};

/** The confirmation of one operation. A browser opens it without a login: its address takes two ids that nobody guesses. */
export function confirmationPdf({ state, service }: Operator) {
  service('wallet').open(
    'GET /wallet/pdf/confirmation-payment/:user/:operation',
    anything,
    async ({ params, context }) => {
      // Both ids must fit the same operation. The refusal below doesn't tell which of them was
      // wrong.
      const operation = state.operations.find(
        ({ uuid, owner }) => uuid === params.operation && owner === params.user,
      );
      if (!operation) throw new Refusal(NOT_FOUND, null, 404);

      const reader = language(context);
      const words = WORDS[reader];
      const { id, type, status, amount, fee, currency } = operation;
      // Returns blocks to be spread into the page. The business name is used only when name is
      // null or undefined.
      const party = (
        heading: string,
        { name, business, accountNumber, address, mobilePhone }: Party,
      ): Block[] => {
        const facts: [string, string | undefined][] = [
          [words.name, name ?? business],
          [words.account, accountNumber],
          [words.address, address],
          [words.phone, mobilePhone],
        ];
        // One filled value is enough to show the side. With none, the heading goes too, so it
        // never stands over an empty table.
        return facts.some(([, value]) => value) ? [{ heading }, { facts }] : [];
      };
      // The notice is left out only for an operation that is 'sent' and no request. An 'accepted'
      // payment carries it, and so does a request with the status 'sent'.
      const bytes = await makePdf({
        title: words.document,
        blocks: [
          { text: moneyText(amount, currency, reader), look: 'big' },
          (status !== 'sent' || isRequest(type)) && { text: words.notPaid, look: 'bold' },
          {
            facts: [
              [words.kind, OPERATION_TYPES[type]?.[reader] ?? type],
              [words.title, operation.title],
              [words.date, timeText(operation.at)],
              [words.status, STATUSES[status]?.[reader] ?? status],
              [words.fee, moneyText(fee, currency, reader)],
              [words.number, id],
            ],
          },
          ...party(words.sender, operation.sender),
          ...party(words.receiver, operation.receiver),
          { text: words.foot, look: 'soft' },
        ],
      });
      return pdfResponse(bytes, `zelvora-${id}.pdf`);
    },
  );
}
