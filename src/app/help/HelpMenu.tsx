/*
 * Shows the help menu as a panel that slides in from the side, and holds the chat sheet and the
 * language choice that it leads to. `useRows` builds the rows from what the current screen has put
 * into the screen props, followed by the fixed ways to get help. A press on a row hands its
 * `after` to `useChosen`, closes the menu and runs its `now` at once. The chat sheet and the
 * language modal stand beside the floating menu, not in it, so they can stay open when it has
 * gone.
 */
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useInsets } from '#/ui/insets';
import { LanguageModal } from '#/ui/language/LanguageModal';
import { useIsMirrored } from '#/ui/language/writing';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { moveTo, springTo } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, useFloatingGround, usePalette } from '#/ui/theme';
import { Support } from '../services/appConfig';
import { type Campaign, campaignCheck, campaignTypes, useHasCampaign } from '../services/campaignCheck';
import { useActiveRoute } from '../services/navigation';
import { openAddress } from '../services/openAddress';
import { useScreenProps } from '../services/screenProps';
import { ACTION_NAMES, recordAction } from '../services/userActions';
import { HelpChatSheet } from './HelpChatSheet';
import { closeHelpChat, openHelpChat } from './helpChat';

/**
 * The icon and the label together are the key of a row in the list, so no two rows may share both.
 * A row can have `now` and `after` at once, as the chat does.
 */
interface Row {
  icon: AnyIconName;
  iconSize?: number;
  label: string;
  isStrong?: boolean;
  hasDot?: boolean;
  /** Runs when the menu has gone. */
  after?: () => void;
  /** Runs at the press: browsers open a window only then. */
  now?: () => void;
}

const record = (action_sub_name: string, data?: unknown) =>
  recordAction(ACTION_NAMES.HELP_CENTER, action_sub_name, data);

/**
 * The user has asked for the campaign by pressing its row, so `showAgain` goes along with it.
 */
function showCampaign({ type, label, navigateTo, defaultAction }: Campaign): void {
  record('CampaignClick', type);
  campaignCheck({ type, label, navigateTo, defaultAction, showAgain: true });
}

/** What the menu offers now: first the rows of the screen in front, then the ways to reach people. */
function useRows(openLanguages: () => void): Row[] {
  const t = useText();
  const campaign = useScreenProps((props) => props.campaignData);
  const startTutorial = useScreenProps((props) => props.tutorialData);
  const items = useScreenProps((props) => props.customGlobalData);
  const isSocial = useScreenProps((props) => props.loginMode === 'social');
  const hasUnread = useScreenProps((props) => props.unreadChats > 0);
  // Screens offer theirs without knowing whether the operator has one.
  const hasCampaign = useHasCampaign(campaign?.type);
  // A condition that fails leaves `false`, `null` or `undefined` in its place, so the order of
  // this list is the order on the screen whichever rows are missing.
  const rows: (Row | null | undefined | false)[] = [
    hasCampaign &&
      campaign && {
        icon: 'campaigns',
        label: t(campaign.type === campaignTypes.HOME ? 'help__campaign' : 'how_does_it_work'),
        isStrong: true,
        after: () => showCampaign(campaign),
      },
    startTutorial && { icon: 'tutorial', label: 'Tutorial', after: startTutorial },
    ...items.map(({ icon, label, onPress }) => ({ icon, iconSize: 20, label, after: onPress })),
    !isSocial && {
      icon: 'smartphone',
      label: t('help__phone'),
      // Has no `after`: the call begins with the press itself, as does the contact form below.
      now: () => {
        record('CallHelpClick');
        // Takes out all white space, not just the first: `12 34 56` becomes `tel:123456`.
        void openAddress(`tel:${Support.phone.replace(/\s/g, '')}`);
      },
    },
    {
      icon: 'emailContact',
      label: t('contact_form'),
      now: () => {
        record('SendMailClick');
        void openAddress(Support.contactForm);
      },
    },
    {
      icon: 'chat',
      label: t('help__chat'),
      hasDot: hasUnread,
      // The click is recorded at the press, while the chat opens from `after`, when the menu has
      // gone.
      now: () => record('ChatClick'),
      after: openHelpChat,
    },
    { icon: 'language', label: t('language'), after: openLanguages },
  ];
  // Without the gaps, the last index belongs to a real row, which `isLast` relies on to leave out
  // the line below it.
  return rows.filter((row) => !!row);
}

/** What the help button opens. */
export default function HelpMenu({ isOpen, close }: { isOpen: boolean; close: () => void }) {
  const t = useText();
  const insets = useInsets();
  const backgroundColor = useFloatingGround();
  // Kept here and not in the menu's panel, because the language modal opens from `after`, when the
  // menu is already closed.
  const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);
  const rows = useRows(() => setIsChoosingLanguage(true));
  const { choose, onHidden } = useChosen(isOpen);
  // The panel waits beyond the edge where it stands: to the left, or to the right where the layout
  // is mirrored.
  const outside = useIsMirrored() ? 400 : -400;
  // The function makes one value for the life of the component. It begins outside, so the first
  // opening slides in too.
  const [offset] = useState(() => new Animated.Value(outside));
  // Also runs when the writing direction changes: a closed panel then moves from -400 to 400, or
  // back, to come in from the proper side next time.
  useEffect(() => {
    if (isOpen) springTo(offset, 0);
    else moveTo(offset, outside, 300);
  }, [isOpen, offset, outside]);
  // What a link or a push opens must not lie below what was opened over another screen.
  useEffect(
    () =>
      useActiveRoute.subscribe(({ key }, before) => {
        // A change that leaves the same screen in front, with the same key, must not close the
        // chat or the language choice.
        if (key === before.key) return;
        closeHelpChat();
        setIsChoosingLanguage(false);
      }),
    [],
  );

  return (
    <>
      <Floating
        isVisible={isOpen}
        onRequestClose={close}
        onHidden={onHidden}
        label={t('more__help')}
        place="fill"
      >
        <View style={[styles.place, { top: 20 + insets.top, bottom: 55 + insets.bottom }]}>
          <Animated.View
            role="menu"
            style={[styles.panel, { backgroundColor, transform: [{ translateX: offset }] }]}
          >
            <ScrollView>
              {rows.map((row, index) => (
                <MenuRow
                  key={row.icon + row.label}
                  row={row}
                  isLast={index === rows.length - 1}
                  onPress={() => {
                    // `choose` gets the row's action before `close` begins to hide the menu, also
                    // when it is `undefined`. `now` must stay in this handler without an `await`
                    // before it, or it would no longer run within the press.
                    choose(row.after);
                    close();
                    row.now?.();
                  }}
                />
              ))}
            </ScrollView>
          </Animated.View>
        </View>
      </Floating>
      <HelpChatSheet />
      <LanguageModal show={isChoosingLanguage} hide={() => setIsChoosingLanguage(false)} />
    </>
  );
}

function MenuRow({ row, isLast, onPress }: { row: Row; isLast: boolean; onPress: () => void }) {
  const { primary, irregular, other } = usePalette();
  // Rows that name no icon size get 22; those that a screen offers come with 20.
  const { icon, iconSize = 22, label, isStrong, hasDot } = row;
  return (
    <Press
      role="menuitem"
      onPress={onPress}
      style={[styles.row, !isLast && { borderBottomWidth: 2, borderColor: EDGE_COLOR }]}
    >
      <SvgIcon name={icon} size={iconSize} color={primary.main} />
      <Text
        style={[
          font(16, isStrong ? 'semiBold' : 'regular'),
          { flexShrink: 1, color: irregular.primaryToWhiteColor },
        ]}
      >
        {label}
      </Text>
      {hasDot && <View style={[styles.dot, { backgroundColor: other.pink }]} />}
    </Press>
  );
}

/**
 * With `box-none` the wrapper takes no presses itself, so those beside the panel reach what lies
 * behind. `flexShrink` keeps a long menu within the wrapper's height, where its rows scroll.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    start: 20,
    end: 20,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  panel: { maxWidth: '100%', flexShrink: 1, paddingHorizontal: 20, paddingVertical: 10, borderRadius: 23 },
  row: { minHeight: 44, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
