/*
 * Frames an assistant with a header and a set of pages without a visible tab bar, once
 * `WithConfig` has handed over the chat's config. The page shown is the route's `tabIndex`, so
 * moving between pages goes through `setParams` and not through local state. `room` is held above
 * the pages because two of them share it: the history picks a room through `goOnIn`, and the room
 * page shows it.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { tLabel, useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { Tabs } from '#/ui/tabs/Tabs';
import { WithConfig } from '../WithConfig';
import { ChatAICoinScreen } from './ChatAICoinScreen';
import { ChatAIHeader } from './ChatAIHeader';
import { ChatAIHistoryScreen } from './ChatAIHistoryScreen';
import { ChatAIRoomScreen } from './ChatAIRoomScreen';
import ChatAITariffScreen from './ChatAITariffScreen';
import { askAssistant, type ChatConfig, newId, type OpenStream } from './chatNode';
import { TAB, type TabIndex } from './tabs';
import { type Room, unansweredRoom } from './useConversation';

interface Props {
  /** The route gives these two by itself; the title is a text's key. */
  chatId?: number | string;
  title?: string;
  screenTitle?: string;
  /**
   * The place of the page in the `pages` array below, so the order of that array must agree with
   * `TAB`.
   */
  tabIndex?: TabIndex;
  chatDeepLinkToken?: string | null;
  /** What a push has told. It opens the room that it names. */
  chatNotificationData?: { chat_id?: unknown; roomid?: unknown };
  hideHeader?: boolean;
  /** Opens the menu, and turns false again. */
  showSubmenu?: boolean;
}

/** The frame of each of the seven assistants. */
export default function ChatAIScreen({ title = 'chat_ai', hideHeader, showSubmenu, ...params }: Props) {
  // The title follows a change of the language.
  useText();
  const { top } = useInsets();
  return (
    <View style={[styles.page, { paddingTop: top + (hideHeader && Platform.OS === 'ios' ? 22 : 0) }]}>
      {!hideHeader && <ChatAIHeader title={tLabel(title)} showSubmenu={showSubmenu === true} />}
      <View style={styles.page}>
        <WithConfig name="chatAIConfig">{(config) => <ChatAITabs {...params} config={config} />}</WithConfig>
      </View>
    </View>
  );
}

function ChatAITabs({ chatId, tabIndex, chatNotificationData, config }: Props & { config: ChatConfig }) {
  const { setParams } = useNavigation<Props>();
  // Chosen once, at mount, in this order: the room that a push names, a room still waiting for its
  // answer, and last a new one with a fresh id.
  const [room, setRoom] = useState<Room>(() => {
    // The push's data is of unknown type. Anything but a string, a number for instance, falls
    // through to the next choice.
    const named = chatNotificationData?.roomid;
    if (typeof named === 'string') return { id: named, isFormer: true };
    return unansweredRoom(Number(chatId)) ?? { id: newId(), isFormer: false };
  });

  // Binds the config and the assistant, so the pages state only their wish. The route may give the
  // id as text, and `Number` turns "3" into 3.
  const openStream: OpenStream = (wish, handlers) => askAssistant(config, Number(chatId), wish, handlers);
  const showPlans = () => setParams({ tabIndex: TAB.plans });
  // Another id makes the room page mount a new conversation, while the id of the room already open
  // leaves it as it is. `isFormer` sets it apart from a room that was just made.
  const goOnIn = (id: string) => {
    setRoom({ id, isFormer: true });
    setParams({ tabIndex: TAB.room });
  };

  return (
    <Tabs
      hideTopTabBar
      index={tabIndex}
      pages={[
        {
          name: 'ChatAI',
          content: (
            <ChatAIRoomScreen
              chatId={Number(chatId)}
              openStream={openStream}
              room={room}
              onShowPlans={showPlans}
            />
          ),
        },
        {
          name: 'ChatAIHistory',
          content: <ChatAIHistoryScreen openStream={openStream} onOpen={goOnIn} />,
        },
        { name: 'ChatAITariff', content: <ChatAITariffScreen /> },
        // Nothing leads here; it keeps the next one at its place.
        { name: 'MemberHome', content: null },
        { name: 'ChatAICoin', content: <ChatAICoinScreen urlSSE={config.urlSSE} /> },
      ]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
