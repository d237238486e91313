/*
 * Decides who appears in the list of invitees and in what order. `numbersOf` yields at most one
 * number per contact, and `arrange` turns contacts into labelled rows, using the given app numbers
 * to tell users from the rest.
 */
import { Common } from '#/app/services/common';
import { type ContactItem, getFirstPhoneNumber, type Listing, prepareItem } from '#/features/transfers';

const APP_USERS = 'Użytkownik Zelvora';

export const invitationText = (shareUrl: string): string => `Zapraszam Cię do grupy ${shareUrl}`;

/** Everybody who has a number, the users of the app first. They can be invited like all others. */
export const INVITEES = {
  numbersOf: (contacts) =>
    contacts.map(({ phoneNumbers }) => getFirstPhoneNumber(phoneNumbers)).filter(Boolean),

  arrange(contacts, { normalise, appNumbers }): ContactItem[] {
    const items = contacts.flatMap((contact) => {
      const number = getFirstPhoneNumber(contact.phoneNumbers);
      return normalise(number) ? [prepareItem(contact, number, false, normalise(number))] : [];
    });
    // Sorting comes before the split because `filter` keeps order: both parts stay sorted, so
    // equal labels are neighbours and comparing with the previous row is enough to find where each
    // label starts.
    Common.sortAscArrayOfObjects(items, 'person');
    const known = new Set(appNumbers);
    const isUser = (item: ContactItem) => known.has(item.phoneNumberFormatted);
    return [
      ...items.filter(isUser).map((item) => ({ ...item, contactLabel: APP_USERS })),
      ...items
        .filter((item) => !isUser(item))
        .map((item) => ({ ...item, contactLabel: [...item.person][0].toUpperCase() })),
    ].map((item, index, all) => ({
      ...item,
      isFirstAppearance: item.contactLabel !== all[index - 1]?.contactLabel,
    }));
  },
} satisfies Listing;
