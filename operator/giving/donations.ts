/*
 * Offers a fixed catalogue of foundations and takes gifts for them. The catalogue is flattened
 * into a numbered list once, when the module loads, and lookups go by that number. A gift is an
 * ordinary payment that carries the foundation's number in its details; the history has no store
 * of its own but finds the gifts among the user's operations and reads the number back. A
 * foundation's page is served outside the donations service, at the address given in its form.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import { timeText } from '../shared/clock';
import { frame } from '../shared/frame';
import { anything, money, NOT_FOUND, type Operator, origin, Refusal, wrongField } from '../shared/http';
import { type Cents, toText } from '../shared/ledger';
import { type Payment, pay } from '../shared/payments';
import { type Motif, type Picture, pictureUrl } from '../shared/pictures';
import type { Operation } from '../shared/state';

/**
 * Written on a gift when it is booked and looked for in the history, so gifts booked under another
 * value would drop out of it.
 */
const TYPE = 'outgoingTransferToFoundation';

/** The transfer form offers the foundations of the first. */
const CATEGORIES = ['Polecane', 'Zdrowie', 'Nauka i sport'] as const;

/**
 * The place in the row decides the meaning, and FOUNDATIONS unpacks it in this same order.
 */
type Row = [name: string, motif: Motif, palette: Picture['palette'], description: string];

const CATALOGUE: Record<(typeof CATEGORIES)[number], Row[]> = {
  Polecane: [
    [
      'Fundacja Ciepły Dom',
      'mdiHomeHeart',
      'sunset',
      'Remontujemy mieszkania samotnych seniorów i kupujemy im opał na zimę. 40 zł to tydzień ciepła w jednym domu.',
    ],
    [
      'Fundacja Cztery Łapy i Ogon',
      'mdiPaw',
      'coffee',
      'Leczymy bezdomne psy i koty, a potem szukamy im domów. Pod naszą opieką jest dziś 120 zwierząt.',
    ],
    [
      'Fundacja Zielony Brzeg',
      'mdiSprout',
      'forest',
      'Sprzątamy plaże i brzegi rzek, sadzimy drzewa i chronimy miejsca lęgowe ptaków.',
    ],
    [
      'Fundacja Mała Scena',
      'mdiDramaMasks',
      'violet',
      'Wozimy teatr do wsi i miasteczek, w których go nie ma. Dzieci oglądają nasze przedstawienia za darmo.',
    ],
  ],
  Zdrowie: [
    [
      'Fundacja Równy Rytm',
      'mdiHeartPulse',
      'cherry',
      'Opłacamy rehabilitację dzieci po operacjach serca i noclegi ich rodziców blisko szpitala.',
    ],
    [
      'Hospicjum Cicha Latarnia',
      'mdiLighthouseOn',
      'night',
      'Nasi lekarze i pielęgniarki odwiedzają ciężko chorych w ich domach, w dzień i w nocy.',
    ],
  ],
  'Nauka i sport': [
    [
      'Fundacja Otwarty Zeszyt',
      'mdiBookOpenPageVariant',
      'ocean',
      'Fundujemy stypendia i korepetycje uczniom, których rodzin na nie nie stać.',
    ],
    [
      'Stowarzyszenie Wspólna Meta',
      'mdiWheelchairAccessibility',
      'lagoon',
      'Kupujemy wózki sportowe i prowadzimy treningi dla młodzieży z niepełnosprawnościami.',
    ],
  ],
};

/**
 * Numbers follow the position: Polecane has 1 to 4, Zdrowie 5 and 6, Nauka i sport 7 and 8. Booked
 * gifts hold these numbers, so a row added to Polecane would move the later ones up by one and
 * make old gifts point to a different foundation. A row at the very end moves none.
 */
const FOUNDATIONS = CATEGORIES.flatMap((category) =>
  CATALOGUE[category].map(([name, motif, palette, description]) => ({
    category,
    name,
    motif,
    palette,
    description,
  })),
).map((foundation, index) => ({ id: index + 1, ...foundation }));

type Foundation = (typeof FOUNDATIONS)[number];

/**
 * Takes a number as well as the text from a path, so "3" finds foundation 3. What isn't a number
 * becomes NaN, which equals no id, and the result is undefined.
 */
export const foundationById = (id: unknown) => FOUNDATIONS.find((foundation) => foundation.id === Number(id));

/** What is booked for a gift, given by itself or on top of a transfer. */
export const donationTo = ({ id, name }: Foundation, amount: Cents): Payment => ({
  type: TYPE,
  title: 'Darowizna',
  amount,
  receiver: name,
  to: 'foundations',
  details: { foundation: { id } },
});

/**
 * The details of an operation are loosely typed, hence the cast. Without a foundation in them the
 * result is undefined, which the history leaves out.
 */
const foundationOf = ({ details }: Operation) =>
  foundationById((details?.foundation as { id: number } | undefined)?.id);

/**
 * Case and outer spaces don't matter: " RYTM " finds "Fundacja Równy Rytm". Descriptions aren't
 * searched.
 */
const isFound = ({ name }: Foundation, phrase = '') =>
  name.toLowerCase().includes(phrase.trim().toLowerCase());

/**
 * The address leads to the page at the end of donations, so the two paths have to change together.
 */
const foundationForm = ({ id, name, description, motif, palette }: Foundation, context: Context) => ({
  id,
  name,
  description,
  logo: pictureUrl(context, { motif, palette, seed: name, shape: 'logo' }),
  url: `${origin(context)}/operator/charities/${id}`,
});

/**
 * Wraps a list as a page that has no next one, so the whole list goes out in one answer.
 */
const onePage = <Shown>(data: Shown[]) => ({ data: { data, next_page_url: null } });

/** The foundations, and what users give them. */
export function donations(operator: Operator) {
  const { state, app } = operator;
  const { user } = operator.service('donations');
  const search = z.string().optional();

  // Categories are numbered before the empty ones are dropped, so a search doesn't renumber them:
  // "rytm" leaves just Zdrowie, still with id 2.
  user('/category', z.object({ search }), ({ body, context }) =>
    onePage(
      CATEGORIES.map((name, index) => ({
        id: index + 1,
        name,
        foundations: FOUNDATIONS.filter((one) => one.category === name && isFound(one, body.search)).map(
          (one) => foundationForm(one, context),
        ),
      })).filter(({ foundations }) => foundations.length),
    ),
  );

  user('/show/:id', anything, ({ params, context }) => {
    const foundation = foundationById(params.id);
    if (!foundation) throw new Refusal(NOT_FOUND);
    return { data: foundationForm(foundation, context) };
  });

  const wanted = z.object({ search, foundation_id: z.coerce.number().optional() });
  // The filter comes before the sort and makes a new array, so the order of the stored operations
  // isn't touched. Newest come first; of two at the same moment, the one with the higher id.
  user('/payment-history', wanted, ({ account, body, context }) =>
    onePage(
      state.operations
        .filter(({ owner, type }) => owner === account.uuid && type === TYPE)
        .sort((one, other) => other.at - one.at || other.id - one.id)
        .flatMap((operation) => {
          // An empty list makes flatMap drop the entry, which lets one step both filter and build
          // the form.
          const foundation = foundationOf(operation);
          if (!foundation || !isFound(foundation, body.search)) return [];
          // Without a number, or with 0, gifts to any foundation stay, as ids start at 1.
          if (body.foundation_id && body.foundation_id !== foundation.id) return [];
          const { amount, currency, at } = operation;
          return {
            foundation: foundationForm(foundation, context),
            user_operation: { amount_operation: toText(amount), currency, created_at: timeText(at) },
          };
        }),
    ),
  );

  // The clean-up runs before money reads the amount: "40." becomes "40", while "40.50" stays as it
  // is.
  const gift = z.object({
    foundation_id: z.coerce.number(),
    // It comes as it was typed, which may end in a point.
    amount_operation: z.preprocess((typed) => String(typed).replace(/\.$/, ''), money),
  });
  user('/create-payment', gift, ({ account, body }) => {
    const foundation = foundationById(body.foundation_id);
    if (!foundation) throw wrongField('foundation_id');
    // A gift of zero is turned away here, before pay is called.
    if (!body.amount_operation) throw wrongField('amount_operation');
    pay(operator, account, donationTo(foundation, body.amount_operation));
    return { status: 'ok' };
  });

  // Registered on the app itself rather than through user, so the handler gets no account and
  // works from the number in the path alone.
  app.get('/operator/charities/:id', (context) => {
    const foundation = foundationById(context.req.param('id'));
    if (!foundation) return context.notFound();
    // Taken from the same form as the app's answers, so name, logo and description match what the
    // app shows.
    const { name, logo, description } = foundationForm(foundation, context);
    return context.html(
      frame(name, html`<img src="${logo}" alt="" width="96" /><h1>${name}</h1><p>${description}</p>`),
    );
  });
}
