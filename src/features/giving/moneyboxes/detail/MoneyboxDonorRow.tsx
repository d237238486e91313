/*
 * Shows who paid and how much, with a heart that sends thanks. The heart fills as soon as it is
 * pressed, before the service answers, and the guard stops a second request meanwhile. Only an
 * outcome that is neither done nor refused empties the heart again and frees the guard.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { showUnknown, toast, toastText } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { useText } from '#/i18n';
import { Avatar } from '#/ui/Avatar';
import { LikeButton } from '#/ui/blocks/LikeButton';
import { themes } from '#/ui/palettes';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type MoneyboxOperation, thankFor } from '../requests';

/** One payment. Its heart thanks the payer, once. */
export function MoneyboxDonorRow({ payment }: { payment: MoneyboxOperation }) {
  const t = useText();
  const { neutral, other, immutable } = usePalette();
  const nameId = useId();
  const guard = useGuard();
  const [isPressed, setIsPressed] = useState(false);
  // Liked by this press or according to the loaded payment, so a reload can fill the heart as
  // well.
  const isLiked = isPressed || Boolean(payment.moneybox_like);
  // The fallback also covers an empty name, so the avatar always has a first character. Spreading
  // the name splits it by code points, which keeps an emoji at its start whole.
  const name = payment.sender_name || 'Brak';

  const thank = async () => {
    // The state alone would not do: two quick presses can both run before the next render, while
    // the guard is taken at once.
    if (isLiked || !guard.take()) return;
    setIsPressed(true);
    const outcome = await thankFor(payment.id);
    if (outcome === 'done')
      toast(`${t('fundraising__thanked_1')} ${name} ${t('fundraising__thanked_2')}`, 'long');
    else if (outcome === 'refused') toastText('something_was_wrong', 'long');
    else {
      // The payment, which is loaded anew, tells whether it is thanked for.
      setIsPressed(false);
      guard.release();
      showUnknown();
    }
  };

  // The heart is described by the name's id, so a screen reader can tell whose payment it thanks
  // for.
  return (
    <View style={styles.row}>
      <Avatar color={themes.default.amount.in}>
        <Text style={[font(18, 'medium'), { color: immutable.white }]}>{[...name][0]}</Text>
      </Avatar>
      <Text nativeID={nameId} numberOfLines={2} style={[font(13), { flex: 1, color: neutral.darkGray }]}>
        {name}
      </Text>
      <Text style={[font(13, 'medium'), { color: neutral.darkGray }]}>
        {sumText(payment.amount_operation, payment.currency)}
      </Text>
      <LikeButton
        iconColor={other.pink}
        isLiked={isLiked}
        description={{ 'aria-describedby': nameId }}
        onPress={() => void thank()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 54 },
});
