/*
 * Lists the phone book, filtered by the phrase, and runs two modes over the same rows. In the
 * ordinary mode a press counts the click and opens the person's history; in select mode presses
 * gather numbers, and a bar below sends the invitations through `useInvitations`. The parent owns
 * the phrase and the mode, this screen the selected numbers, so leaving the mode has to go through
 * `cancel`, which resets both. The consent dialog stands beside the list and opens when the
 * invitation finds that consent is missing.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { agreementText } from '#/features/onboarding';
import { useText } from '#/i18n';
import { onBackKey } from '#/platform/input/backKey';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { usePalette } from '#/ui/theme';
import { ContactListItem } from './ContactListItem';
import { trackUserContactClicks } from './clicks';
import { type ContactItem, findContacts } from './contactList';
import { InvitationBanner } from './InvitationBanner';
import { NoPermissionInfo } from './NoPermissionInfo';
import { useInvitations } from './useInvitations';
import { usePhoneBook } from './usePhoneBook';

/** The people in the phone book: one press leads to their money, a longer one to invitations. */
export function TransferPersonScreen({
  phrase,
  selectMode,
  setSelectMode,
}: {
  /**
   * An empty string means that no search is going on; it decides the banner, the text for an empty
   * list and the reloading.
   */
  phrase: string;
  selectMode: boolean;
  setSelectMode: (isSelecting: boolean) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const navigation = useNavigation();
  const isVerified = useScreenProps(({ status }) => status === 'verified');
  const { book, reload } = usePhoneBook();
  // Apart from `book.status`, so that the sign of reloading belongs to a pull by the user and not
  // to the reload after a search.
  const [isPulled, setIsPulled] = useState(false);
  // Holds formatted numbers, which are also what the SMS is addressed to.
  const [selected, setSelected] = useState<string[]>([]);

  const { isLoading, invite, agree, isAsking, setIsAsking, consent } = useInvitations(selected);

  // Once at the opening, which may come with a search, and again whenever a search has ended.
  const isSearching = phrase !== '';
  // A ref, because remembering the first run needs no new drawing.
  const hasOpened = useRef(false);
  useEffect(() => {
    // The effect depends on whether there is a phrase, not on its letters. Going from '' to "a"
    // stops here, "a" to "an" doesn't run it, and going back to '' reloads.
    if (isSearching && hasOpened.current) return;
    hasOpened.current = true;
    void reload();
  }, [isSearching, reload]);

  // Serves the cancel button, the back key and a refused consent alike. Emptying the selection
  // keeps old numbers out of the next round.
  const cancel = useCallback(() => {
    setSelectMode(false);
    setSelected([]);
  }, [setSelectMode]);
  useEffect(() => {
    if (!selectMode) return;
    return onBackKey(() => {
      // The screen can stay mounted beneath another one; the key then isn't its to answer, and the
      // selection survives.
      if (!navigation.isFocused()) return false;
      cancel();
      return true;
    });
  }, [selectMode, navigation, cancel]);

  const open = useCallback(
    ({ phoneNumber, phoneNumberFormatted, hasQuintaroApp, person }: ContactItem) => {
      // Counted by the number as the phone book writes it, since `arrangeContacts` looks
      // favourites up by that spelling. The formatted number would miss "604 000 002".
      void trackUserContactClicks(phoneNumber);
      navigation.navigate('PersonHistory', {
        mobilePhone: phoneNumberFormatted,
        hasQuintaroApp,
        recipient: person,
        screenTitle: person,
      });
    },
    [navigation],
  );
  // Two entries with the same formatted number are ticked and unticked together, so nobody is put
  // among the receivers twice. Working from the previous list lets the function stay the same
  // between drawings.
  const toggle = useCallback(
    ({ phoneNumberFormatted: number }: ContactItem) =>
      setSelected((all) => (all.includes(number) ? all.filter((one) => one !== number) : [...all, number])),
    [],
  );
  // Starts the mode without ticking the row that was held.
  const startSelecting = useCallback(() => setSelectMode(true), [setSelectMode]);
  const startWith = useCallback(
    (item: ContactItem, setIsInviting: (isInviting: boolean) => void) => {
      // Nothing is sent yet, so the row's spinner ends right away. The press merely opens select
      // mode with this one contact ticked, and the bar does the inviting.
      setIsInviting(false);
      setSelected([item.phoneNumberFormatted]);
      setSelectMode(true);
    },
    [setSelectMode],
  );

  // Empty in every state but "ready"; the flags given to the list tell loading, failure and
  // refusal apart.
  const contacts = useMemo(
    () => (book.status === 'ready' ? findContacts(book.contacts, phrase) : []),
    [book, phrase],
  );
  // Has to change with `selected` and `selectMode`, or the rows would go on showing old ticks. The
  // handlers it passes are stable, so `memo` can skip rows whose own props are unchanged.
  const renderRow = useCallback(
    (item: ContactItem) => (
      <ContactListItem
        item={item}
        isFirstAppearance={item.isFirstAppearance}
        contactLabel={item.contactLabel}
        photoPath={item.thumbnailPath}
        selectMode={selectMode}
        isSelected={selected.includes(item.phoneNumberFormatted)}
        isUserVerified={isVerified}
        onPress={open}
        onSelectModePress={toggle}
        onLongPress={isVerified ? startSelecting : undefined}
        onInvitationPress={startWith}
      />
    ),
    [selectMode, selected, isVerified, open, toggle, startSelecting, startWith],
  );
  return (
    <View style={styles.fill}>
      <RefreshList
        list={{
          rows: contacts,
          isLoading: book.status === 'loading',
          isFailed: book.status === 'failed',
          isReloading: isPulled,
          reload: () => {
            // `finally` takes the sign away after a failed reload too.
            setIsPulled(true);
            void reload().finally(() => setIsPulled(false));
          },
        }}
        rowKey={({ phoneNumber, person }, index) => `${phoneNumber} ${person} ${index}`}
        renderRow={renderRow}
        contentContainerStyle={styles.list}
        header={selectMode || isSearching ? null : <InvitationBanner />}
        empty={
          book.status === 'refused' && (
            <NoPermissionInfo lines={[t('no_permission__info'), t('no_permission__info_2')]} />
          )
        }
        emptyText={t(isSearching ? 'more__nothing_found' : 'no_contacts')}
      />
      {selectMode && (
        <View style={[styles.bar, { borderColor: neutral.light }]}>
          <ButtonNext label={t('cancel')} isLoading={isLoading} onPress={cancel} style={styles.button} />
          <ButtonNext
            inverted
            label={`${t('invite')} (${selected.length})`}
            disabled={!selected.length}
            isLoading={isLoading}
            onPress={invite}
            style={styles.button}
          />
        </View>
      )}
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        iconName="affiliate"
        label={t('affiliate__promo__recommend')}
        content={replaceHtmlTagAgreement(consent && agreementText(consent))}
        onConfirmLabel={t('i_agree')}
        onConfirm={agree}
        onCancel={cancel}
      />
    </View>
  );
}

/**
 * Both buttons have `flex: 1` and share the width that the bar's paddings leave.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: HELP_ROOM },
  bar: {
    flexDirection: 'row',
    gap: 10,
    paddingEnd: 10,
    // The floating help button stands at the start.
    paddingStart: 65,
    borderTopWidth: 1,
  },
  button: { flex: 1, height: 45, marginVertical: 8 },
});
