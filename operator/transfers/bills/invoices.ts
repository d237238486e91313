/*
 * Makes up bills and delivers them. `deliverBill` picks the next company, writes an invoice, and
 * puts a mail and a document into the state, joined by the mail's id. The PDF isn't stored:
 * `invoicePdf` lays it out from the invoice whenever it is opened. All dates come from the clock
 * that the caller passes in.
 */
import { accountNumber } from '../../shared/accounts';
import { DAY, dayText } from '../../shared/clock';
import { moneyText, nextId } from '../../shared/ledger';
import type { Books } from '../../shared/operations';
import { makePdf } from '../../shared/pdf';
import { type Account, fullName } from '../../shared/state';
import { type Document, documents, type Invoice, invoiceOf, type Mail, mails } from './records';

/** Made-up companies. They send their bills in turn. */
const ISSUERS = [
  ['Iskrowia Energia', 'Prądowa 7, 00-950 Warszawa', 'iskrowia', 'Prąd', 184_37],
  ['Światłonet', 'Szybka 12, 30-001 Kraków', 'swiatlonet', 'Internet', 69_99],
  ['Wodociągi Jasny Zdrój', 'Źródlana 3, 80-001 Gdańsk', 'jasnyzdroj', 'Woda', 92_15],
  ['Gazownia Płomyk', 'Ciepła 21, 61-001 Poznań', 'plomyk', 'Gaz', 131_60],
] as const;

const TIME_TO_PAY = 14 * DAY;

/**
 * "2026-03-09" becomes "09.03.2026".
 */
const polishDay = (time: number) => dayText(time).split('-').reverse().join('.');

/**
 * Returns the very object it has stored, so a caller can still mark the mail as read or bin it.
 */
export function deliverMail(
  { state, clock }: Books,
  account: Account,
  letter: Pick<Mail, 'sender' | 'senderEmail' | 'subject' | 'content'>,
): Mail {
  const mail = { id: nextId(state), owner: account.uuid, at: clock.now(), isRead: false, ...letter };
  mails(state).push(mail);
  return mail;
}

/** A bill arrives as a mail and, with it, as a saved document. */
export function deliverBill(books: Books, account: Account): { mail: Mail; document: Document } {
  const { state, clock } = books;
  // Paid and binned bills count too. Only one removed for good drops out, and then the turn steps
  // back by one.
  const count = documents(state).filter((one) => one.owner === account.uuid && invoiceOf(one)).length;
  const turn = count % ISSUERS.length;
  const [recipient, address, domain, service, price] = ISSUERS[turn];
  const id = nextId(state);
  // Each full round of the four companies adds 3.17 to the price. With a count of 5 the turn is 1,
  // the internet, and the amount 69.99 + 1 × 3.17 = 73.16. The id stands in the title and in the
  // file's name: 57 gives "Faktura 57/2026" and "Internet 57.pdf".
  const invoice: Invoice = {
    recipient,
    address,
    accountNumber: accountNumber(90301 + turn),
    title: `Faktura ${id}/${dayText(clock.now()).slice(0, 4)}`,
    amount: price + Math.floor(count / ISSUERS.length) * 3_17,
    service,
    dueAt: clock.now() + TIME_TO_PAY,
  };
  const mail = deliverMail(books, account, {
    sender: recipient,
    senderEmail: `faktury@${domain}.example`,
    subject: `${service}: ${invoice.title}`,
    content: [
      'Dzień dobry,',
      `w załączniku przesyłamy fakturę na ${moneyText(invoice.amount, 'PLN', 'pl')}. Termin płatności: ${polishDay(invoice.dueAt)}.`,
      `Z pozdrowieniami\n${recipient}`,
    ].join('\n\n'),
  });
  // Takes the mail's time, so both carry the same date. `mailId` is what lets the opened mail show
  // this document.
  const document: Document = {
    id,
    owner: account.uuid,
    at: mail.at,
    name: `${service} ${id}.pdf`,
    type: 'application/pdf',
    source: { invoice },
    mailId: mail.id,
  };
  documents(state).push(document);
  return { mail, document };
}

/**
 * The account number is split into fours from its end, so "12345678901" would read "123 4567
 * 8901".
 */
export function invoicePdf(invoice: Invoice, buyer: Account, issuedAt: number): Promise<Buffer> {
  const amount = moneyText(invoice.amount, 'PLN', 'pl');
  return makePdf({
    title: invoice.title,
    issuer: invoice.recipient,
    blocks: [
      {
        facts: [
          ['Sprzedawca', `${invoice.recipient}, ${invoice.address}`],
          ['Nabywca', fullName(buyer)],
          ['Data wystawienia', polishDay(issuedAt)],
        ],
      },
      {
        table: [
          { title: 'Usługa', share: 3 },
          { title: 'Kwota', align: 'end' },
        ],
        rows: [[invoice.service, amount]],
      },
      { heading: 'Do zapłaty' },
      { text: amount, look: 'big' },
      {
        facts: [
          ['Termin płatności', polishDay(invoice.dueAt)],
          ['Numer konta', invoice.accountNumber.replace(/\B(?=(\d{4})+$)/g, ' ')],
          ['Tytuł przelewu', invoice.title],
        ],
      },
    ],
  });
}
