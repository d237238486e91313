/*
 * Draws a round button that marks an offer as a favourite or takes the mark away. `useFavorite`
 * gets the offer's id and the service's mark and gives back the current state with its toggle. The
 * colour, the heart's shape and `aria-checked` all follow that one value, so they can't disagree.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';
import { useFavorite } from './favorites';
import type { OfferOutline } from './requests';

/**
 * Also the base of the radius: half of 44 is 22, which makes the square a circle.
 */
export const HEART_SIZE = 44;

export function FavoriteButton({
  offer,
  isMarked,
  isGift,
  style,
}: {
  offer: OfferOutline;
  /** As the service has told it. */
  isMarked: boolean;
  /**
   * Puts a present in place of the heart. It has one shape, so only its colour shows the state.
   */
  isGift?: boolean;
  /**
   * Comes last in the list of styles, so it can override the button's own.
   */
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const { neutral, other } = usePalette();
  const [isFavorite, toggle] = useFavorite(offer.id, isMarked);
  const color = isFavorite ? other.talvekRed : other.darkGray;
  return (
    <Press
      role="checkbox"
      aria-label={`${t('favorite')}: ${offer.title}`}
      aria-checked={isFavorite}
      onPress={toggle}
      style={[styles.button, { backgroundColor: neutral.white }, style]}
    >
      {isGift ? (
        <SvgIcon name="present" size={25} color={color} />
      ) : (
        <Glyph name={isFavorite ? 'heart' : 'heart-outline'} size={25} color={color} />
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    ...GlobalStyles.shadow,
    width: HEART_SIZE,
    height: HEART_SIZE,
    borderRadius: HEART_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
