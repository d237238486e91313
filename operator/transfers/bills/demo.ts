/*
 * Fills the bills area with mail, replies, bills and photos, nearly all for Anna, dated back from
 * the present clock. Some lie in the bin and one photo belongs to an operation, so that each list
 * has something to show. Tests count on these names, numbers and ages.
 */
import type { Demo } from '../../shared/area';
import { DAY, MINUTE } from '../../shared/clock';
import { nextId } from '../../shared/ledger';
import type { Motif } from '../../shared/pictures';
import { deliverBill, deliverMail } from './invoices';
import { type Document, documents, type Mail, replies } from './records';

/** As marketing writes it. None of its code may run, and its picture must not be fetched. */
const NEWSLETTER = `<html><head><style>p { color: red }</style><script>document.title = 'hacked'</script></head>
<body onload="document.title = 'hacked'"><h1>Szybszy internet w tej samej cenie</h1>
<p>Od przyszłego miesiąca <b>podwajamy prędkość</b> Twojego łącza.</p>
<ul><li>bez nowej umowy</li><li>bez wizyty technika</li></ul>
<img src="https://swiatlonet.example/pixel.gif" onerror="document.title = 'hacked'">
<p><a href="javascript:document.title = 'hacked'">Dowiedz się więcej</a></p></body></html>`;

export const demoBills: Demo = ({ state, clock }, { anna, piotr }) => {
  // Books whose clock runs `time` behind. The deliveries take their dates from the clock they are
  // given, so this is enough to date them back.
  const ago = (time: number) => ({ state, clock: { now: () => clock.now() - time } });
  const item = (at: number) => ({ id: nextId(state), owner: anna.uuid, at });
  const binnedAt = clock.now() - DAY;

  // Answered 95 minutes after the mail came. `more` is spread last, so it can add a `binnedAt`.
  const reply = ({ sender, senderEmail, subject, at }: Mail, content: string, more = {}) =>
    replies(state).push({
      ...item(at + 95 * MINUTE),
      to: { sender, senderEmail, subject },
      content,
      ...more,
    });
  // Only the picture's description is stored; the image is drawn when somebody opens the file.
  const photo = (name: string, motif: Motif, at: number, more: Partial<Document> = {}) =>
    documents(state).push({
      ...item(at),
      name: `${name}.png`,
      type: 'image/png',
      source: { picture: { motif, seed: name, shape: 'cover', title: name } },
      ...more,
    });

  // The order decides who bills: Anna's first three come from the electricity, internet and water
  // companies. Piotr's bills are counted apart from hers.
  const { mail: power } = deliverBill(ago(9 * DAY + 200 * MINUTE), anna);
  power.isRead = true;
  reply(power, 'Dzień dobry, stan licznika na dziś to 18342 kWh.');
  deliverBill(ago(2 * DAY + 75 * MINUTE), anna);
  deliverBill(ago(130 * MINUTE), anna);
  deliverBill(ago(DAY), piotr);

  deliverMail(ago(5 * DAY + 310 * MINUTE), anna, {
    sender: '',
    senderEmail: 'nowosci@swiatlonet.example',
    subject: 'Podwajamy prędkość',
    content: NEWSLETTER,
  }).isRead = true;

  const meeting = deliverMail(ago(20 * DAY + 40 * MINUTE), anna, {
    sender: 'Wspólnota Lipowa 8',
    senderEmail: 'zarzad@lipowa8.example',
    subject: 'Zebranie mieszkańców',
    content: 'Zapraszamy na zebranie w czwartek o 18:00.',
  });
  // The mail and its reply are binned separately, as each has a bin of its own.
  Object.assign(meeting, { isRead: true, binnedAt });
  reply(meeting, 'Dziękuję, będę.', { binnedAt });

  photo('Hydraulik', 'mdiPipeWrench', clock.now() - 6 * DAY);
  photo('Pralnia', 'mdiWashingMachine', clock.now() - 25 * DAY, { binnedAt });
  // The operation must be in the state before this runs, or reading `souvenirs.at` throws.
  const souvenirs = state.operations.findLast(
    ({ owner, title }) => owner === anna.uuid && title === 'Pamiątki',
  )!;
  // The operation's id makes this an attachment and keeps it out of the list of documents.
  photo('Paragon', 'mdiReceiptText', souvenirs.at, { operationId: souvenirs.id });
};
