/*
 * Makes a PDF of the operations that a search finds and answers with its address. The lines pass
 * through the same `isWanted` as the on-screen search and the sums come from `totalsOf`, so the
 * document follows the rules of the history. The file is kept in the shared state under the user's
 * uuid, replacing the one before it.
 */
import { timeText } from '../shared/clock';
import { dropFile, fileAddress, type KeptFile, keepFile } from '../shared/files';
import { language, type Operator } from '../shared/http';
import { moneyText, toText } from '../shared/ledger';
import { isIncoming, isRequest, OPERATION_TYPES } from '../shared/operationTypes';
import { makePdf } from '../shared/pdf';
import { fullName, type Operation, part } from '../shared/state';
import { isVoid, isWanted, operationsOf, otherSide, search, totalsOf } from './operations';

const WORDS = {
  pl: {
    title: 'Historia operacji',
    owner: 'Właściciel',
    account: 'Numer konta',
    period: 'Okres',
    count: 'Liczba operacji',
    income: 'Wpływy',
    expenses: 'Wydatki',
    columns: ['Data', 'Rodzaj', 'Opis', 'Kwota'],
    note: 'Kwoty zawierają opłaty. W nawiasach: prośby i operacje niezrealizowane, których nie ma w sumach.',
  },
  en: {
    title: 'Operation history',
    owner: 'Holder',
    account: 'Account number',
    period: 'Period',
    count: 'Number of operations',
    income: 'Income',
    expenses: 'Expenses',
    columns: ['Date', 'Type', 'Description', 'Amount'],
    note: 'Amounts include fees. In brackets: requests and operations not carried out, which the totals leave out.',
  },
};

/**
 * A payment of 100.00 with a fee of 1.00 reads `-101.00 PLN`, and a request for the same `(101.00
 * PLN)`. The brackets go with exactly the lines that `totalsOf` skips, so the signed amounts of a
 * currency add up to its totals.
 */
function amountOf(line: Operation): string {
  const amount = `${toText(line.amount + line.fee)} ${line.currency}`;
  if (isRequest(line.type) || isVoid(line)) return `(${amount})`;
  return `${isIncoming(line.type) ? '+' : '-'}${amount}`;
}

/** What a search finds, as a document. Hidden lines stand in it too: it has to agree with the books. */
export function statement(operator: Operator) {
  const { state, service } = operator;
  const path = '/wallet/user-operations/get-url-pdf-operations-history';

  service('laravel-wallet').user(path, search, async ({ account, body, context }) => {
    const reader = language(context);
    const words = WORDS[reader];
    const lines = operationsOf(operator, account).filter((line) => isWanted(account, line, body));
    // Each currency found gets its own pair of income and expenses, in the order in which the
    // currencies first appear. A search that finds nothing has no totals rows, only the count of
    // 0.
    const totals = [...new Set(lines.map(({ currency }) => currency))].flatMap((currency) =>
      (['income', 'expenses'] as const).map((side): [string, string] => [
        words[side],
        moneyText(totalsOf(lines, currency)[side], currency, reader),
      ]),
    );
    // Taken by position, so `columns` must keep this order in both languages, and the cells of
    // each row below must follow it too.
    const [date, type, description, amount] = words.columns;
    const bytes = await makePdf({
      title: words.title,
      blocks: [
        {
          facts: [
            [words.owner, fullName(account)],
            [words.account, account.accountNumber],
            [words.period, [body.dateFrom, body.dateTo].filter(Boolean).join(' – ')],
            [words.count, String(lines.length)],
            ...totals,
          ],
        },
        {
          table: [
            { title: date, share: 4 },
            { title: type, share: 5 },
            { title: description, share: 7 },
            { title: amount, share: 4, align: 'end' },
          ],
          rows: lines.map((line) => {
            // The description joins the other party and the title, as in `Bar Kluska: Obiad 4`. If
            // one of them is missing, the filter drops it along with the colon.
            const { name, business } = otherSide(line);
            return [
              timeText(line.at).slice(0, 16),
              OPERATION_TYPES[line.type]?.[reader] ?? line.type,
              [name ?? business, line.title].filter(Boolean).join(': '),
              amountOf(line),
            ];
          }),
        },
        { text: words.note, look: 'soft' },
      ],
    });

    // Only a user's latest is kept.
    const latest = part<Record<string, KeptFile>>(state, 'statements', () => ({}));
    // The old file is dropped before its record is overwritten, because afterwards nothing here
    // would still point to it. An address given out for an earlier statement therefore refers to a
    // dropped file.
    if (latest[account.uuid]) dropFile(state, latest[account.uuid]);
    latest[account.uuid] = keepFile(state, { name: `${words.title}.pdf`, type: 'application/pdf', bytes });
    return { data: { url: fileAddress(context, latest[account.uuid]) } };
  });
}
