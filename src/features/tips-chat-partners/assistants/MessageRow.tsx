/*
 * Draws one message of a conversation. It is memoized, so a row whose message object and two flags
 * are unchanged is not drawn again while another one grows.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { copyText } from '#/app/services/clipboard';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useIsDark, usePalette } from '#/ui/theme';
import type { Message } from './useConversation';

/** The user's words in a bubble; the assistant's on the page, to be copied once they are all there. */
export const MessageRow = memo(function MessageRow({
  message: { isMine, text },
  isGrowing,
  hasFailed,
}: {
  message: Message;
  /**
   * While true, the copy button is hidden, so nobody copies half an answer.
   */
  isGrowing: boolean;
  /**
   * Independent of the text: an answer that broke before its first word shows the notice alone,
   * one that broke later shows its words, the notice and the copy button.
   */
  hasFailed: boolean;
}) {
  const t = useText();
  const { neutral, amount } = usePalette();
  const green = useIsDark() ? '#1F4030' : '#DDF5E4';
  return (
    <View aria-busy={isGrowing} style={isMine && [styles.mine, { backgroundColor: green }]}>
      {text !== '' && (
        <Text selectable style={[font(15), { color: neutral.darkGray }]}>
          {text}
        </Text>
      )}
      {hasFailed && <Text style={[font(13), { color: amount.out }]}>{t('something_was_wrong')}</Text>}
      {!isMine && !isGrowing && text !== '' && (
        <Press
          aria-label={t('more__copy')}
          onPress={() => copyText(text, t('message_has_been_copied'))}
          style={styles.copy}
        >
          <SvgIcon name="copy" size={18} color={neutral.infoGray} />
        </Press>
      )}
    </View>
  );
});

/**
 * The copy button is 44 wide around an icon of 18, which leaves 13 on each side. The start margin
 * of -13 takes that back, so the icon lines up with the text while the area to press stays large.
 */
const styles = StyleSheet.create({
  mine: {
    alignSelf: 'flex-end',
    maxWidth: '85%',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
  },
  copy: {
    width: 44,
    height: 44,
    marginStart: -13,
    marginBottom: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
