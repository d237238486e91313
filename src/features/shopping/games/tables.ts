/*
 * Holds the choices for genres, platforms, regions and tags as tables, along with the order
 * statuses and two helpers that turn them into text. `labelIn` finds the label of an id, and
 * `textOf` turns a label into words in the user's language. The two steps are separate: a label
 * out of `labelIn` may still be a translation key, so it needs `textOf` before it is shown.
 */
import { isTranslation, type t as lookUp } from '#/i18n';

/** `id` is what the catalogue knows it by; `label` is a text's key, or a name that no language changes. */
export interface Choice {
  /**
   * Compared strictly by `labelIn`, so the type counts as well as the value: 3 finds a region,
   * while "3" finds none and comes back as "3".
   */
  id: string | number;
  label: string;
}

/**
 * The ids must keep their exact spelling, capitals and spaces, as the lookup is by equality. A
 * label may differ from its id: "Music / Soundtrack" is shown as "Soundtrack".
 */
export const GENRES: Choice[] = [
  { id: 'Action', label: 'games_and_software__genre__action' },
  { id: 'Adventure', label: 'games_and_software__genre__adventure' },
  { id: 'Anime', label: 'Anime' },
  { id: 'Casual', label: 'Casual' },
  { id: 'Co-op', label: 'games_and_software__genre__coop' },
  { id: 'Dating Simulator', label: 'games_and_software__genre__dating' },
  { id: 'Fighting', label: 'games_and_software__genre__fighting' },
  { id: 'FPS', label: 'FPS' },
  { id: 'Hack and Slash', label: 'Hack and Slash' },
  { id: 'Hidden Object', label: 'games_and_software__genre__hidden_object' },
  { id: 'Horror', label: 'Horror' },
  { id: 'Indie', label: 'Indie' },
  { id: 'Life Simulation', label: 'games_and_software__genre__life' },
  { id: 'MMO', label: 'MMO' },
  { id: 'Music / Soundtrack', label: 'Soundtrack' },
  { id: 'Online Courses', label: 'games_and_software__genre__online_courses' },
  { id: 'Open World', label: 'games_and_software__genre__open_world' },
  { id: 'Platformer', label: 'games_and_software__genre__platformer' },
  { id: 'Point & click', label: 'Point & click' },
  { id: 'PSN Card', label: 'games_and_software__genre__psn' },
  { id: 'Puzzle', label: 'games_and_software__genre__puzzle' },
  { id: 'Racing', label: 'games_and_software__genre__racing' },
  { id: 'RPG', label: 'RPG' },
  { id: 'Simulation', label: 'games_and_software__genre__simulation' },
  { id: 'Software', label: 'games_and_software__genre__software' },
  { id: 'Sport', label: 'Sport' },
  { id: 'Story rich', label: 'Story rich' },
  { id: 'Strategy', label: 'games_and_software__genre__strategy' },
  { id: 'Subscription', label: 'games_and_software__genre__subscription' },
  { id: 'Survival', label: 'Survival' },
  { id: 'Third-Person Shooter', label: 'Third-Person Shooter' },
  { id: 'Visual Novel', label: 'games_and_software__genre__visual_novel' },
  { id: 'VR Games', label: 'games_and_software__genre__vr' },
  { id: 'XBOX LIVE Gold Card', label: 'XBOX LIVE Gold Card' },
  { id: 'XBOX LIVE Points', label: 'XBOX LIVE Points' },
];

/**
 * Names that serve as both id and label, so "Steam" becomes `{ id: 'Steam', label: 'Steam' }`.
 * Changing one for display would change the id too.
 */
export const PLATFORMS: Choice[] = [
  'EA Origin',
  'Steam',
  'Battle.net',
  'NCSoft',
  'Uplay',
  'Kinguin',
  'XBOX 360',
  'PlayStation 3',
  'XBOX ONE',
  'PlayStation 4',
  'Android',
  'Other',
  'PlayStation Vita',
  'GOG COM',
  'Nintendo',
  'Epic Games',
  'PlayStation 5',
  'XBOX Series X|S',
].map((id) => ({ id, label: id }));

/**
 * The only table here with numbers for ids. The id belongs to the row and not to its position, so
 * rows can be moved but not renumbered.
 */
export const REGIONS: Choice[] = [
  { id: 1, label: 'games_and_software__region__eu' },
  { id: 2, label: 'games_and_software__region__us' },
  { id: 3, label: 'games_and_software__region__region_free' },
  { id: 4, label: 'games_and_software__region__other' },
  { id: 5, label: 'games_and_software__region__outside_eu' },
  { id: 6, label: 'RU VPN' },
  { id: 7, label: 'games_and_software__region__russia' },
  { id: 8, label: 'games_and_software__region__uk' },
  { id: 9, label: 'games_and_software__region__china' },
  { id: 10, label: 'games_and_software__region__row' },
  { id: 11, label: 'games_and_software__region__la' },
  { id: 12, label: 'games_and_software__region__asia' },
  { id: 13, label: 'games_and_software__region__ger' },
  { id: 14, label: 'games_and_software__region__aus' },
  { id: 15, label: 'games_and_software__region__brazil' },
  { id: 16, label: 'games_and_software__region__india' },
  { id: 17, label: 'games_and_software__region__jap' },
  { id: 18, label: 'games_and_software__region__na' },
];

/**
 * Ids are in lower case, unlike the genres: "indie valley" is shown as "Indie", the same word that
 * the genre "Indie" has.
 */
export const TAGS: Choice[] = [
  { id: 'dlc', label: 'Dlc' },
  { id: 'base', label: 'games_and_software__tag__base' },
  { id: 'software', label: 'games_and_software__tag__software' },
  { id: 'prepaid', label: 'Prepaid' },
  { id: 'indie valley', label: 'Indie' },
];

/**
 * `as const` keeps each value as its own literal type, so a status can be checked against these
 * four and not just against any string.
 */
export const ORDER_STATUSES = {
  PROCESSING: 'processing',
  COMPLETED: 'completed',
  CANCELED: 'canceled',
  REFUNDED: 'refunded',
} as const;

/**
 * Asks `isTranslation` first, so that plain names never reach `t`: a key such as
 * "games_and_software__genre__action" is translated, and a name that is no key, such as "FPS",
 * comes back as it is.
 */
export const textOf = (label: string, t: typeof lookUp): string => (isTranslation(label) ? t(label) : label);

/** What a table lacks keeps the name that it came with. */
export const labelIn = (table: Choice[], id: Choice['id'], otherwise = String(id)): string =>
  table.find((row) => row.id === id)?.label ?? otherwise;
