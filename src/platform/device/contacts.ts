import { Contact as Book, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { PermissionsAndroid, Platform } from 'react-native';

/** Somebody in the phone book; what is missing is empty. */
export interface PhoneContact {
  id: string;
  givenName: string;
  middleName: string;
  familyName: string;
  /** As they were written into the phone book. */
  phoneNumbers: string[];
  thumbnailPath?: string;
}

/** Asked again, a phone doesn't show its question any more after the second. */
export type ContactsRefusal = 'denied' | 'never_ask_again';

/** What an Android phone says before its own question, when the user has refused once. */
export interface ContactsQuestion {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative: string;
}

const READ = PermissionsAndroid.PERMISSIONS.READ_CONTACTS;

async function ask(question: ContactsQuestion): Promise<ContactsRefusal | undefined> {
  if (Platform.OS === 'android') {
    const answer = await PermissionsAndroid.request(READ, question);
    return answer === 'granted' ? undefined : answer;
  }
  return (await requestPermissionsAsync()).granted ? undefined : 'denied';
}

const FIELDS = [
  ContactField.GIVEN_NAME,
  ContactField.MIDDLE_NAME,
  ContactField.FAMILY_NAME,
  ContactField.PHONES,
  ContactField.THUMBNAIL,
] as const;

export const Contact = {
  /** Without asking. */
  isAllowed: async (): Promise<boolean> =>
    Platform.OS === 'android' ? PermissionsAndroid.check(READ) : (await getPermissionsAsync()).granted,

  /** Everybody in the phone book, or why the app may not read it. */
  async getAll(question: ContactsQuestion): Promise<PhoneContact[] | ContactsRefusal> {
    try {
      const refusal = await ask(question);
      if (refusal) return refusal;
      return (await Book.getAllDetails(FIELDS)).map(
        ({ id, givenName, middleName, familyName, phones, thumbnail }) => ({
          id,
          givenName: givenName ?? '',
          middleName: middleName ?? '',
          familyName: familyName ?? '',
          phoneNumbers: phones.flatMap(({ number }) => number ?? []),
          thumbnailPath: thumbnail ?? undefined,
        }),
      );
    } catch {
      return 'denied';
    }
  },
};
