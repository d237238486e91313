import { useCallback, useEffect, useRef, useState } from 'react';
import { Country } from '#/app/services/country';
import { APINames, DataSource } from '#/app/services/dataSource';
import { session } from '#/app/services/session';
import { walletStorage } from '#/app/services/storage';
import { t } from '#/i18n';
import { Contact } from '#/platform/device/contacts';
import { readClicks } from './clicks';
import { arrangeContacts, type ContactItem, normaliseNumber } from './contactList';

type PhoneBook = { status: 'loading' | 'refused' | 'failed' } | { status: 'ready'; contacts: ContactItem[] };

async function readPhoneBook(): Promise<PhoneBook> {
  const contacts = await Contact.getAll({
    title: t('contacts'),
    message: t('this_app_would_like_to_access_to_your_contacts'),
    buttonNegative: t('cancel'),
    buttonPositive: t('allow'),
  });
  // A phone book that can't be read although it may be is no refusal: no setting would help.
  if (!Array.isArray(contacts)) return { status: (await Contact.isAllowed()) ? 'failed' : 'refused' };

  const areaCode = (await walletStorage.read<string>('areaCode')) ?? '';
  const length = Country.getValidatorsByAreaCode(areaCode)?.mobilePhoneLength;
  const normalise = (number: string) => normaliseNumber(number, areaCode, length);
  const mobilePhones = [
    ...new Set(contacts.flatMap(({ phoneNumbers }) => phoneNumbers.map(normalise)).filter(Boolean)),
  ];
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).post(
    '/wallet/users/check-exist-mobile-phones/index',
    { body: { mobilePhones } },
  );
  // Without it everybody would seem to lack the app, and get his money by a longer road.
  if (!Array.isArray(answer?.data?.mobilePhones)) return { status: 'failed' };
  return {
    status: 'ready',
    contacts: arrangeContacts(contacts, {
      normalise,
      appNumbers: answer.data.mobilePhones,
      clicks: await readClicks(),
      ownNumber: session.getData()?.mobilePhone,
    }),
  };
}

/** The phone's contacts, ready for the list. Of several loads only the latest counts. */
export function usePhoneBook() {
  const [book, setBook] = useState<PhoneBook>({ status: 'loading' });
  const latest = useRef(0);
  const reload = useCallback(async () => {
    const turn = ++latest.current;
    setBook((shown) => (shown.status === 'ready' ? shown : { status: 'loading' }));
    const read = await readPhoneBook();
    if (turn === latest.current) setBook(read);
  }, []);
  useEffect(() => () => void latest.current++, []);
  return { book, reload };
}
