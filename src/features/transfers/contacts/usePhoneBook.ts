import { useCallback, useEffect, useRef, useState } from 'react';
import { Country } from '#/app/services/country';
import { useScreenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { walletStorage } from '#/app/services/storage';
import { t } from '#/i18n';
import { Contact, type PhoneContact } from '#/platform/device/contacts';
import { readClicks } from './clicks';
import { arrangeContacts, type ContactItem, normaliseNumber } from './contactList';
import { findAppUsers } from './requests';

type PhoneBook = { status: 'loading' | 'refused' | 'failed' } | { status: 'ready'; contacts: ContactItem[] };

type Normalise = (number: string) => string;

/** What a screen makes of the phone book. */
export interface Listing {
  /** The numbers of which the operator is asked whether they use the app. */
  numbersOf: (contacts: PhoneContact[], normalise: Normalise) => string[];
  arrange: (
    contacts: PhoneContact[],
    known: { normalise: Normalise; appNumbers: string[] },
  ) => ContactItem[] | Promise<ContactItem[]>;
}

const FOR_TRANSFERS: Listing = {
  numbersOf: (contacts, normalise) => [
    ...new Set(contacts.flatMap(({ phoneNumbers }) => phoneNumbers.map(normalise)).filter(Boolean)),
  ],
  arrange: async (contacts, known) =>
    arrangeContacts(contacts, {
      ...known,
      clicks: await readClicks(),
      ownNumber: session.getData()?.mobilePhone,
    }),
};

async function readPhoneBook({ numbersOf, arrange }: Listing): Promise<PhoneBook> {
  const contacts = await Contact.getAll({
    title: t('contacts'),
    message: t('this_app_would_like_to_access_to_your_contacts'),
    buttonNegative: t('cancel'),
    buttonPositive: t('allow'),
  });
  // A phone book that can't be read although it may be is no refusal: no setting would help.
  if (!Array.isArray(contacts)) return { status: (await Contact.isAllowed()) ? 'failed' : 'refused' };

  const areaCode =
    (await walletStorage.read<string>('areaCode')) || Country.getDefaultCountry()?.areaCode || '';
  const length = Country.getValidatorsByAreaCode(areaCode)?.mobilePhoneLength;
  const normalise = (number: string) => normaliseNumber(number, areaCode, length);
  const appNumbers = await findAppUsers(numbersOf(contacts, normalise));
  // Without it everybody would seem to lack the app, and get their money by a longer road.
  if (!appNumbers) return { status: 'failed' };
  return { status: 'ready', contacts: await arrange(contacts, { normalise, appNumbers }) };
}

/** The phone's contacts, ready for the list. Of several loads only the latest counts. */
export function usePhoneBook(listing = FOR_TRANSFERS) {
  const [book, setBook] = useState<PhoneBook>({ status: 'loading' });
  const latest = useRef(0);
  const reload = useCallback(async () => {
    const turn = ++latest.current;
    setBook((shown) => (shown.status === 'ready' ? shown : { status: 'loading' }));
    const read = await readPhoneBook(listing);
    if (turn === latest.current) setBook(read);
  }, [listing]);
  useEffect(() => () => void latest.current++, []);

  // The user may have given the permission in the phone's settings.
  const isRefused = book.status === 'refused';
  const isActive = useScreenProps(({ appState }) => appState === 'active');
  useEffect(() => {
    if (isRefused && isActive)
      void Contact.isAllowed().then((isAllowed) => {
        if (isAllowed) void reload();
      });
  }, [isRefused, isActive, reload]);

  return { book, reload };
}
