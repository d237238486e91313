import type { ContactsQuestion, ContactsRefusal, PhoneContact } from './contacts';

/** Given name, family name, then the numbers in all the ways in which people write them. */
const PEOPLE = [
  ['Agnieszka', 'Kowalczyk', '601 234 567'],
  ['Anna', 'Nowak', '600 100 200'],
  ['Barbara', 'Lis', '+48 602 345 678'],
  ['Bartek', '', '603-456-789'],
  ['Celina', 'Wrona', '0048 604 567 890'],
  ['Dawid', 'Król', '605678901'],
  ['Ewa', 'Mazur', '+48 600 100 500'],
  ['Grzegorz', 'Brzęczyszczykiewicz', '606 789 012'],
  ['Hydraulik', '', '58 301 20 30'],
  ['Iga', 'Zając', '(+48) 607-890-123'],
  ['Jan', 'Sikora', '608 901 234', '+48 600 100 600'],
  ['', 'Kancelaria Dąb', '22 620 10 10'],
  ['Krzysztof', 'Łoś'],
  ['Łucja', 'Adamska', '609 012 345'],
  ['Marek', 'Wójcik', '600-100-400'],
  ['Ola', 'Żak', '+48 661 123 456'],
  ['Piotr', 'Zieliński', '+48 600 100 300'],
  ['Świetlica', '', '662 234 567'],
  ['Tomek', 'Ptak', '0048663345678'],
  ['Zofia', 'Kamińska', '600 100 600'],
  ['', '', '664 456 789'],
];

/** Browsers have no phone book. This one stands in for it; `?contacts=denied` refuses it. */
export const Contact = {
  isAllowed: async (): Promise<boolean> =>
    new URLSearchParams(globalThis.location?.search).get('contacts') !== 'denied',

  async getAll(_question: ContactsQuestion): Promise<PhoneContact[] | ContactsRefusal> {
    if (!(await Contact.isAllowed())) return 'denied';
    return PEOPLE.map(([givenName, familyName, ...phoneNumbers], index) => ({
      id: String(index),
      givenName,
      middleName: '',
      familyName,
      phoneNumbers,
    }));
  },
};
