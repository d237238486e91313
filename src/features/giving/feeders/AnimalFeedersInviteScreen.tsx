/*
 * Shows the phone book with a search field, collects the numbers that are ticked and opens one
 * message addressed to them all. The book is loaded when the screen mounts, and its status decides
 * between rows, loading, failure and the note on missing permission. The search only filters what
 * is drawn, and the selection is kept apart from it.
 */
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { openAddress } from '#/app/services/openAddress';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import {
  type ContactItem,
  ContactListItem,
  NoPermissionInfo,
  smsAddress,
  usePhoneBook,
} from '#/features/transfers';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { FIXED_FOOT, useInsets } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { INVITEES, invitationText } from './invitations';

/** One SMS with the group's link, to all who are picked from the phone book. */
export default function AnimalFeedersInviteScreen({ shareUrl }: { shareUrl: string; id?: number | string }) {
  const t = useText();
  const { top } = useInsets();
  const { book, reload } = usePhoneBook(INVITEES);
  const [phrase, setPhrase] = useState('');
  // Holds formatted numbers, not rows, so people hidden by the search remain selected and are
  // invited too. Entries that share a number are ticked together.
  const [selected, setSelected] = useState<string[]>([]);
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void reload(), [reload]);

  // The updater works on the latest selection, so the callback needs no dependencies and keeps its
  // identity between renders. Tapping A, B and A again gives [A], [A, B] and [B].
  const toggle = useCallback(
    ({ phoneNumberFormatted: number }: ContactItem) =>
      setSelected((all) => (all.includes(number) ? all.filter((one) => one !== number) : [...all, number])),
    [],
  );
  // The number of people picked is recorded before the message opens, so it does not tell whether
  // anything was sent.
  const invite = () => {
    recordAction(ACTION_NAMES.ANIMAL_FEEDERS, 'PeopleInitInvite', selected.length);
    void openAddress(smsAddress(selected, invitationText(shareUrl)));
  };

  const contacts = book.status === 'ready' ? book.contacts : [];
  // The index is part of the row key because one number may stand in several entries.
  // isFirstAppearance comes from the whole book, so it is passed on only while no phrase filters
  // the rows.
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <SearchHeader backButton placeholder={t('find_contact')} filterList={setPhrase} />
      <RefreshList
        list={{
          rows: contacts.filter(({ person }) => person.toLowerCase().includes(phrase.toLowerCase())),
          isLoading: book.status === 'loading',
          isFailed: book.status === 'failed',
          reload,
        }}
        rowKey={({ phoneNumber }, index) => `${phoneNumber} ${index}`}
        renderRow={(item) => (
          <ContactListItem
            item={item}
            contactLabel={item.contactLabel}
            isFirstAppearance={!phrase && item.isFirstAppearance}
            selectMode
            isUserVerified
            isSelected={selected.includes(item.phoneNumberFormatted)}
            onSelectModePress={toggle}
          />
        )}
        hasReloadButton={false}
        empty={
          book.status === 'refused' && (
            <NoPermissionInfo lines={[t('no_permission__info'), t('no_permission__info_2')]} />
          )
        }
        emptyText={t('no_contacts')}
      />
      <View style={FIXED_FOOT}>
        <ButtonNext
          inverted
          label={`${t('invite')} (${selected.length})`}
          disabled={!selected.length}
          onPress={invite}
        />
      </View>
    </View>
  );
}
