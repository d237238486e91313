/*
 * Draws one moneybox as a card with its picture on one side and its title, collected sum and
 * expiry date on the other. The status sets only the colour of the texts; a press is left to the
 * parent.
 */
import { Image, StyleSheet, type TextStyle, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useInactiveText, usePalette } from '#/ui/theme';
import { STATUSES } from '../constants';
import type { Moneybox } from '../requests';
import { inColour } from '../rules';

/**
 * Also the height of the action behind a swiped row in `MoneyboxList`, so both change together.
 */
export const TILE_HEIGHT = 85;

/** A moneybox in a list. One that doesn't collect is grey. */
export function FundraisingTile({ moneybox, onPress }: { moneybox: Moneybox; onPress: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  const inactive = useInactiveText();
  const card = useCard();
  const { title, icon, image_path, current_amount, expiry_date, status } = moneybox;
  // Only the active status gets the dark colour; one that waits for verification is as grey as a
  // finished one.
  const color = status === STATUSES.ACTIVE ? neutral.darkGray : inactive;
  // The colour comes after `look` in the style, so it wins over any colour that `look` might
  // bring.
  const line = (text: string, look: TextStyle) => (
    <Text numberOfLines={1} style={[look, { color }]}>
      {text}
    </Text>
  );
  // The image fills the picture's box and is drawn after the emoji, so it covers the emoji when a
  // moneybox has both. The box is hidden from screen readers, which still get the texts.
  return (
    <Press dims={false} onPress={onPress} style={[card, styles.tile]}>
      <View aria-hidden style={styles.picture}>
        {!!icon && <Text style={styles.emoji}>{inColour(icon)}</Text>}
        {!!image_path && <Image source={{ uri: image_path }} style={styles.image} />}
      </View>
      <View style={styles.texts}>
        {line(title, font(16, 'medium'))}
        {line(`${t('fundraising__amount_obtained')} ${sumText(current_amount)}`, font(12, 'medium'))}
        {!!expiry_date && line(`${t('credit_card__valid_thru')} ${expiry_date}`, font(12))}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', gap: 10, minHeight: TILE_HEIGHT, padding: 10 },
  picture: { width: '25%', alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 45, lineHeight: 60 },
  image: { ...StyleSheet.absoluteFill, borderRadius: 6 },
  texts: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', gap: 2 },
});
