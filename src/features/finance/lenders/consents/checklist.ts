/** A consent of Aasa. Its sub-items are all required, and are named after it: x0, x1. */
export interface GroupedAgreement {
  title: string;
  name: string;
  required?: boolean;
  content: string;
  groups?: string[] | null;
}

interface KeyedConsent {
  text: string;
  mandatory?: boolean;
}

/** The consents of NetCredit, by their ids. */
export type KeyedAgreements = Record<
  string,
  KeyedConsent & { consents?: Record<string, KeyedConsent> | null }
>;

export interface Consent {
  id: string;
  html: string;
  isRequired: boolean;
}

export interface Row extends Consent {
  items: Consent[];
}

const keyed = (id: string, { text, mandatory }: KeyedConsent): Consent => ({
  id,
  html: text,
  isRequired: Boolean(mandatory),
});

/** By key or by place. A consent that the lender has withdrawn leaves a null, and the others keep theirs. */
const told = <Entry>(entries: Record<string, Entry> | Entry[] | null | undefined) =>
  Object.entries(entries ?? {}).filter(([, entry]) => entry !== null);

export const groupedRows = (agreements: GroupedAgreement[]): (Row & { title: string })[] =>
  told(agreements).map(([, { title, name, content, required, groups }]) => ({
    title,
    id: name,
    html: content,
    isRequired: Boolean(required),
    items: told(groups).map(([place, html]) => ({ id: name + place, html, isRequired: true })),
  }));

export const keyedRows = (agreements: KeyedAgreements): Row[] =>
  told(agreements).map(([id, agreement]) => ({
    ...keyed(id, agreement),
    items: told(agreement.consents).map((entry) => keyed(...entry)),
  }));

const everyConsent = (rows: Row[]) => rows.flatMap((row) => [row, ...row.items]);
const idsOf = (consents: Consent[]) => consents.map(({ id }) => id);

export const areRequiredTicked = (rows: Row[], ticked: string[]): boolean =>
  everyConsent(rows).every(({ id, isRequired }) => !isRequired || ticked.includes(id));

export interface Ticks {
  /** The consents that are given. */
  ticked: string[];
  /** The "select all" at the top. */
  all: boolean;
  /** The rows whose own "select all" is ticked. */
  groups: string[];
}

export type Box =
  { kind: 'all' } | { kind: 'row' | 'group'; row: Row } | { kind: 'item'; row: Row; id: string };

/** The two lenders differ in what is taken back together with a "select all". */
export type Manner = 'grouped' | 'keyed';

const set = (list: string[], ids: string[], isOn: boolean) =>
  isOn ? [...new Set([...list, ...ids])] : list.filter((id) => !ids.includes(id));

/** What is ticked after one box was switched. */
export function afterTick(manner: Manner, rows: Row[], before: Ticks, box: Box, isOn: boolean): Ticks {
  const { ticked, all, groups } = before;
  const groupsWithoutAll = manner === 'keyed' && all ? [] : groups;
  switch (box.kind) {
    case 'all':
      return isOn
        ? { ticked: set(ticked, idsOf(everyConsent(rows)), true), all: true, groups: idsOf(rows) }
        : { ticked: [], all: false, groups: groupsWithoutAll };
    case 'row':
      return {
        ...before,
        ticked: set(ticked, [box.row.id], isOn),
        ...(!isOn && { all: false, groups: groupsWithoutAll }),
      };
    case 'group':
      return {
        all,
        ticked: isOn || manner === 'keyed' ? set(ticked, idsOf(box.row.items), isOn) : ticked,
        groups: set(groups, [box.row.id], isOn),
      };
    case 'item':
      return {
        all,
        ticked: set(ticked, [box.id], isOn),
        groups: isOn ? groups : set(groups, [box.row.id], false),
      };
  }
}
