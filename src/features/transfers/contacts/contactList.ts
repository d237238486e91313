import { Common } from '#/app/services/common';
import type { PhoneContact } from '#/platform/device/contacts';

/** Somebody from the phone book who can get money. */
export interface ContactItem {
  hasQuintaroApp: boolean;
  /** As the phone book writes it. */
  phoneNumber: string;
  /** Its digits, with the area code. */
  phoneNumberFormatted: string;
  person: string;
  hasThumbnail: boolean;
  thumbnailPath?: string;
  /** A heading with `contactLabel` stands above it. */
  isFirstAppearance: boolean;
  contactLabel: string;
}

/** How often a contact was chosen, the most frequent first. */
export interface ContactClicks {
  number: string;
  occurrences: number;
}

const MOST_AT_TOP = 5;

export const getFirstPhoneNumber = (phoneNumbers: string[]): string => phoneNumbers[0] ?? '';

/**
 * The digits of a number; one as long as those of the user's own country gets its area code in front. What begins
 * with "+" has one already: +48 601 234 567 has as many digits as a German number without its own.
 */
export function normaliseNumber(
  number: string,
  areaCode: string | number,
  mobilePhoneLength?: string | number,
): string {
  const digits = Common.onlyDigitalAsString(number);
  const isLocal = !/^\D*\+/.test(number) && digits.length === Number(mobilePhoneLength);
  return isLocal ? `${areaCode}${digits}` : digits;
}

const nameOf = ({ givenName, middleName, familyName }: PhoneContact): string =>
  [givenName || familyName, middleName, givenName && familyName].filter(Boolean).join(' ').trim();

/** A contact without a name goes by the number. */
export const prepareItem = (
  contact: PhoneContact,
  phoneNumber: string,
  hasQuintaroApp: boolean,
  phoneNumberFormatted: string,
): ContactItem => ({
  hasQuintaroApp,
  phoneNumber,
  phoneNumberFormatted,
  person: nameOf(contact) || phoneNumber,
  hasThumbnail: Boolean(contact.thumbnailPath),
  thumbnailPath: contact.thumbnailPath,
  isFirstAppearance: false,
  contactLabel: '',
});

const initialOf = (person: string): string => {
  const [first = ''] = person;
  return /\p{L}/u.test(first) ? first.toUpperCase() : '#';
};

function labelByInitials(items: ContactItem[]): ContactItem[] {
  const seen = new Set<string>();
  return items.map((item) => {
    const contactLabel = initialOf(item.person);
    const isFirstAppearance = !seen.has(contactLabel);
    seen.add(contactLabel);
    return { ...item, contactLabel, isFirstAppearance };
  });
}

function byAlphabet(items: ContactItem[]): ContactItem[] {
  const sorted = [...items];
  Common.sortAscArrayOfObjects(sorted, 'person');
  return labelByInitials(sorted);
}

/** First the five who are chosen most, then the users of the app, then everybody else. */
export function arrangeContacts(
  contacts: PhoneContact[],
  {
    normalise,
    appNumbers,
    clicks,
    ownNumber,
  }: {
    normalise: (number: string) => string;
    /** Those of the normalised numbers that belong to users of the app. */
    appNumbers: string[];
    clicks: ContactClicks[];
    ownNumber?: string;
  },
): ContactItem[] {
  const known = new Set(appNumbers);
  const items = contacts.flatMap((contact) => {
    const number = getFirstPhoneNumber(contact.phoneNumbers);
    const formatted = normalise(number);
    if (!formatted || formatted === ownNumber) return [];
    return [prepareItem(contact, number, known.has(formatted), formatted)];
  });

  const byNumber = new Map(items.map((item) => [item.phoneNumber, item]));
  const top = clicks
    .flatMap(({ number }) => byNumber.get(number) ?? [])
    .slice(0, MOST_AT_TOP)
    .map((item, index) => ({ ...item, contactLabel: 'Top', isFirstAppearance: index === 0 }));
  const taken = new Set(top.map((item) => item.phoneNumber));

  const users = byAlphabet(items.filter((item) => item.hasQuintaroApp));
  const others = byAlphabet(items.filter((item) => !item.hasQuintaroApp));
  return [...top, ...[...users, ...others].filter((item) => !taken.has(item.phoneNumber))];
}

/** Whoever has the phrase in their name, or its digits in their number, in the order of the list. */
export function findContacts(items: ContactItem[], phrase: string): ContactItem[] {
  if (!phrase) return items;
  const wanted = phrase.toLowerCase();
  const digits = /^[\d\s()+-]+$/.test(phrase) && Common.onlyDigitalAsString(phrase).replace(/^00/, '');
  return labelByInitials(
    items.filter(
      ({ person, phoneNumberFormatted }) =>
        person.toLowerCase().includes(wanted) || (digits && phoneNumberFormatted.includes(digits)),
    ),
  );
}

export function countClick(clicks: ContactClicks[], number: string): ContactClicks[] {
  const before = clicks.find((click) => click.number === number)?.occurrences ?? 0;
  return [...clicks.filter((click) => click.number !== number), { number, occurrences: before + 1 }].sort(
    (one, other) => other.occurrences - one.occurrences,
  );
}
