/*
 * Makes the insurance PDFs: sample documents for each kind of product, served at fixed addresses,
 * and the document of a bought policy, served for a token. The mailed list and the routes take
 * their file names from the same function, so the links in a mail lead to routes that exist. A
 * policy is first described as blocks and only then turned into a PDF, which lets the description
 * be checked without reading one.
 */
import { timeText } from '../shared/clock';
import { anything, NOT_FOUND, type Operator, Refusal } from '../shared/http';
import { moneyText } from '../shared/ledger';
import { makePdf, type Pdf, pdfResponse } from '../shared/pdf';
import type { Address, PersonData } from './persons';
import { type Policy, policiesOf } from './policies';
import { ADDONS, coverOf, type Kind, RISKS } from './products';

const ISSUER = 'TU Europa';
const FOLDER = '/operator/documents/insurance/tu_europa';
const SAMPLE = 'To wzór dokumentu z pokazowej instalacji portfela. Nie rodzi on żadnych praw ani obowiązków.';

const PRODUCT_NAMES = {
  travel: { inFile: 'Podroz', name: 'Travel World' },
  ppi: { inFile: 'Zycie', name: 'Multiochrona Harvix' },
};

const TITLES = {
  OWU: 'Ogólne Warunki Ubezpieczenia',
  Pelnomocnictwo: 'Pełnomocnictwo Harvix',
  Informacje_o_produkcie: 'Informacje o produkcie ubezpieczeniowym',
  KIR_RODO: 'Karta informacyjna RODO',
};

/**
 * The file name joins the kind's word and the key of the title: for travel and OWU it is
 * TuEuropa_Podroz_OWU.pdf. Renaming a key therefore changes an address that mails may already
 * contain.
 */
const documentsOf = (kind: Kind) =>
  Object.entries(TITLES).map(([part, title]) => ({
    file: `TuEuropa_${PRODUCT_NAMES[kind].inFile}_${part}.pdf`,
    title,
    product: PRODUCT_NAMES[kind].name,
  }));

/** For a mail: what a buyer should read, and where. */
export const documentList = (kind: Kind, address: string) =>
  documentsOf(kind)
    .map(({ title, file }) => `${title}: ${address}${FOLDER}/${file}`)
    .join('\n');

const nameOf = ({ first_name, last_name }: PersonData) => `${first_name} ${last_name}`;

/**
 * An empty flat number yields an empty string here, so the slash goes with it: "Długa 1" without a
 * flat, "Długa 1/2" with flat 2.
 */
const addressText = ({ street, house_no, flat_no, post_code, city, country }: Address) =>
  `${street} ${house_no}${flat_no && `/${flat_no}`}, ${post_code} ${city}, ${country}`;

const PERSON_COLUMNS = [
  { title: 'Imię i nazwisko', share: 4 },
  { title: 'Data urodzenia', share: 2 },
  { title: 'PESEL lub dokument', share: 3 },
];

/**
 * Foreigners have no PESEL, so their document number takes its place.
 */
const personRow = (data: PersonData) => [nameOf(data), data.birth_date, data.pesel ?? data.document_no ?? ''];

/**
 * The premium shown is the one stored with the policy, which after a sale is the amount paid, less
 * any discount. Without heirs, two of the blocks are null or undefined, so code that walks the
 * blocks must allow for that.
 */
export function policyDocument({ number, at, wish, product, premium, persons, car }: Policy): Pdf {
  const { insurancePolicyHolder: holder, insuranceInsureds: insured, insuranceSalarieds: heirs } = persons;
  // Accepts the ISO text of the wish as well as the milliseconds of the sale, and cuts the seconds
  // off: "2026-03-27 00:00".
  const minuteOf = (moment: string | number) => timeText(new Date(moment).getTime()).slice(0, 16);
  // Add-ons switched on with T are listed by name, and codes without a known name drop out. A
  // number of suitcases is not T, so it has a row of its own below. Risk codes were checked
  // against the table on arrival and need no such care.
  const extras = [
    ...wish.addons.flatMap(({ code, value }) => (value === 'T' && ADDONS[code]?.name) || []),
    ...wish.risks.map((code) => RISKS[code].name),
  ];
  return {
    title: `Polisa ${number}`,
    issuer: ISSUER,
    blocks: [
      {
        facts: [
          ['Produkt', product.name],
          ['Początek ochrony', minuteOf(wish.start)],
          ['Koniec ochrony', minuteOf(wish.end)],
          ['Data zawarcia', minuteOf(at)],
          ['Składka', moneyText(premium, 'PLN', 'pl')],
          ['Opcje', extras.join(', ')],
          ['Liczba walizek', wish.addons.find(({ code }) => code === 'WALIZKA')?.value],
          ['Samochód', car],
        ],
      },
      { heading: 'Ubezpieczający' },
      {
        facts: [
          ['Imię i nazwisko', nameOf(holder.data)],
          ['PESEL', holder.data.pesel],
          ['Dokument', holder.data.document_no],
          ['Adres', addressText(holder.address)],
          ['Kontakt', `${holder.email}, ${holder.telephone}`],
        ],
      },
      { heading: 'Ubezpieczeni' },
      { table: PERSON_COLUMNS, rows: insured.map(({ data }) => personRow(data)) },
      heirs && { heading: 'Upoważnieni' },
      heirs && {
        table: [...PERSON_COLUMNS, { title: 'Udział', share: 1, align: 'end' }],
        rows: heirs.map(({ data, percent }) => [...personRow(data), `${percent}%`]),
      },
      { heading: 'Zakres ochrony' },
      {
        table: [
          { title: 'Zdarzenie', share: 2 },
          { title: 'Suma ubezpieczenia', share: 1, align: 'end' },
        ],
        rows: coverOf(wish.kind, product).map(({ name, value, currency }) => [name, `${value} ${currency}`]),
      },
      { text: `Godziny podano według czasu polskiego. ${SAMPLE}` },
    ],
  };
}

export function documents({ app, state, service }: Operator) {
  for (const { file, title, product } of [...documentsOf('travel'), ...documentsOf('ppi')])
    app.get(`${FOLDER}/${file}`, async () =>
      pdfResponse(
        await makePdf({ title, issuer: ISSUER, blocks: [{ heading: product }, { text: SAMPLE }] }),
        file,
      ),
    );

  // The system's browser opens it, which has no login. Base64 may hold slashes.
  service('print').open('GET /insurance/tueuropa/policies/print/:token{.+}', anything, async ({ params }) => {
    // The token is the Base64 form of id, checksum and kind joined by bars. All three must match
    // one policy. Malformed Base64 does not throw here; it decodes to some text that matches
    // nothing and ends in the same 404.
    const token = Buffer.from(params.token, 'base64').toString();
    const policy = policiesOf(state).find(
      ({ id, checksum, wish }) => token === `${id}|${checksum}|${wish.kind}`,
    );
    if (!policy) throw new Refusal(NOT_FOUND, null, 404);
    return pdfResponse(await makePdf(policyDocument(policy)), `Polisa ${policy.number}.pdf`);
  });
}
