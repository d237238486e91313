import { type Cancel, clock } from '#/app/services/clock';
import { settingsStorage } from '#/app/services/storage';
import { t } from '#/i18n';
import { type Choice, GENRES, labelIn, PLATFORMS, REGIONS, TAGS } from '../tables';

export const TABLES = { genres: GENRES, platforms: PLATFORMS, regions: REGIONS, tags: TAGS };
export const PRICES = { priceFrom: 'price_from', priceTo: 'price_to' } as const;

export type ListName = keyof typeof TABLES;
export type PriceName = keyof typeof PRICES;

/** Rows in the order in which they were chosen. */
type Lists = Record<ListName, Choice[]>;
export type Filters = Lists & Record<PriceName, string>;

const LIST_NAMES = Object.keys(TABLES) as ListName[];
export const PRICE_NAMES = Object.keys(PRICES) as PriceName[];

export const NO_FILTERS: Filters = {
  genres: [],
  platforms: [],
  regions: [],
  tags: [],
  priceFrom: '',
  priceTo: '',
};

export const isChosen = (rows: Choice[], { id }: Choice) => rows.some((row) => row.id === id);

export function toggled(filters: Filters, list: ListName, row: Choice): Filters {
  const rows = filters[list];
  return {
    ...filters,
    [list]: isChosen(rows, row) ? rows.filter(({ id }) => id !== row.id) : [...rows, row],
  };
}

/** One badge for each filter that is set, with what is left `without` it. */
export const badgesOf = (filters: Filters, text = t) => [
  ...LIST_NAMES.flatMap((list) =>
    filters[list].map((row) => ({
      key: `${list} ${row.id}`,
      // A saved label may be of another language.
      name: labelIn(TABLES[list], row.id, row.label),
      without: toggled(filters, list, row),
    })),
  ),
  ...PRICE_NAMES.filter((price) => filters[price]).map((price) => ({
    key: price,
    name: `${text(PRICES[price])} ${filters[price]} PLN`,
    without: { ...filters, [price]: '' },
  })),
];

/** What follows the path of every list of products. Commas part the values, so they stay as they are. */
export function filterQuery({ genres, tags, platforms, regions, priceFrom, priceTo }: Filters): string {
  const ids = (rows: Choice[]) => rows.map(({ id }) => encodeURIComponent(id)).join(',');
  return Object.entries({
    genre: ids(genres),
    tags: ids(tags),
    platform: ids(platforms),
    regionId: ids(regions),
    priceFrom: encodeURIComponent(priceFrom),
    priceTo: encodeURIComponent(priceTo),
  })
    .map(([name, value]) => value && `&${name}=${value}`)
    .join('');
}

/** Keys that work where the user is, unless they have chosen otherwise before. */
export function startingFilters(saved: Partial<Lists> | undefined, timeZone = ''): Filters {
  const regions = [{ id: 3, label: t('games_and_software__region__region_free') }];
  if (timeZone.includes('Europe')) regions.push({ id: 1, label: t('games_and_software__region__eu') });
  const filters: Filters = { ...NO_FILTERS, regions };
  for (const list of LIST_NAMES) if (Array.isArray(saved?.[list])) filters[list] = saved[list];
  return filters;
}

const STORED = 'userSavedGameFilters';
const SAVING_PAUSE = 5_000;

/** Outlives the screen: a shop that is opened again within the pause starts from these. */
let unsaved: { lists: Lists; cancel: Cancel } | undefined;

export function saveSoon({ genres, platforms, regions, tags }: Filters): void {
  const lists = { genres, platforms, regions, tags };
  unsaved?.cancel();
  const cancel = clock.after(SAVING_PAUSE, () => {
    unsaved = undefined;
    void settingsStorage.keep(STORED, lists);
  });
  unsaved = { lists, cancel };
}

export const loadFilters = async (): Promise<Filters> =>
  startingFilters(
    unsaved?.lists ?? (await settingsStorage.read<Partial<Lists>>(STORED)),
    new Intl.DateTimeFormat().resolvedOptions().timeZone,
  );
