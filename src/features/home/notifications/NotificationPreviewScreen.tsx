/*
 * Shows one message as a short table of facts, with a button to the operation or the assistant's
 * chat that it refers to. Since any field may be missing, each part is drawn only when its data is
 * there, and a message with neither reference has no button at all.
 */
import { StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { isRouteName, type RouteTo, useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FormPage } from '#/ui/forms/FormPage';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { usePalette } from '#/ui/theme';
import type { SendContent } from './requests';

/** One message in full, with the way to what it tells of. A push may bring only a part of it. */
export default function NotificationPreviewScreen({ item }: { item: Partial<SendContent> }) {
  const t = useText();
  const { neutral } = usePalette();
  const { navigate } = useNavigation();
  const operation = item.user_operation;
  const chat = item.send_content_data?.data?.chatAI;
  // A `chat_id` of 5 gives "ChatAI_5". Without a chat this reads "ChatAI_undefined", which does no
  // harm because the button asks for `chat` first. `isRouteName` then keeps an id that has no
  // screen from being navigated to.
  const chatRoute = `ChatAI_${chat?.chat_id}`;

  // A date that `polishTime` turns into nothing is shown as it came. Facts that are null, missing
  // or empty are dropped with their labels, so a message with only a title gives one line.
  const facts = [
    { label: t('date'), value: polishTime(item.created_at) || item.created_at },
    { label: t('title'), value: item.title },
    { label: t('description'), value: item.content },
  ].flatMap(({ label, value }) => (value ? [{ label, description: String(value) }] : []));

  return (
    <FormPage tabIndex={0} contentContainerStyle={styles.page}>
      <View style={[styles.card, { borderColor: neutral.light, backgroundColor: neutral.white }]}>
        <InfoSumUp infoData={facts} />
      </View>
      {operation && (
        <PrimaryButton
          inverted
          label={t('details')}
          onPress={() =>
            navigate('Home_PreviewOperation', {
              operationUuid: operation.uuid,
              operationType: operation.type,
              operationTypeTranslated: operation.translations?.operationType,
            })
          }
        />
      )}
      {chat && isRouteName(chatRoute) && (
        <PrimaryButton
          inverted
          label={t('details')}
          onPress={() =>
            navigate(chatRoute as RouteTo<'ChatAIScreen'>, {
              chatId: chat.chat_id,
              chatNotificationData: chat,
            })
          }
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 15, gap: 15 },
  card: { ...GlobalStyles.defaultBorder, paddingTop: 10 },
});
