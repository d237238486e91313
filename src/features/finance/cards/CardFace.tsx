/*
 * Draws a card with its number or, when it isn't active, a text about its status, and below that
 * the expiry and CVV. Two things decide what is readable: the caller's wish in isVisible and the
 * standing of the card, which can overrule it. The eye button is a separate component that holds
 * no state; the caller places it as a child and keeps what is revealed.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, type TextStyle, View } from 'react-native';
import { copyText } from '#/app/services/clipboard';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LeftToRight } from '#/ui/language/writing';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { CARD_SHAPE, CardPicture } from './CardPicture';
import { groupedNumber, type PaymentCard, standingOf } from './card';

/**
 * The font family comes after the spread so that it replaces the one from font(). iOS knows no
 * family called "monospace", hence the name of a real one there.
 */
const embossed = (size: number): TextStyle => ({
  ...font(size),
  fontFamily: Platform.OS === 'ios' ? 'Menlo-Regular' : 'monospace',
  color: '#fff',
});

/** One card as it is drawn: its number, expiry and CVV are masked unless it is `isVisible` and usable. */
export function CardFace({
  card,
  isVisible,
  children,
}: {
  card: PaymentCard;
  isVisible: boolean;
  /**
   * Drawn outside the clipped card, so it may reach over the edge.
   */
  children?: ReactNode;
}) {
  const t = useText();
  const { width } = useFrameSize();
  const { text, isDimmed } = standingOf(card);
  const isActive = card.status === 'ACTIVE';
  // A dimmed card stays masked even when the caller asks to reveal it.
  const isShown = isVisible && !isDimmed;
  // A frame 360 wide gets size 16 with spacing 3; at 350 the size falls to 12, and only above 380
  // does the spacing grow to 4.
  const size = width > 350 ? 16 : 12;
  const value = [embossed(size), { letterSpacing: width > 380 ? 4 : 3 }];

  // Only an active card shows its number, masked or not. Without a status text the line is empty
  // and the band stays blank, but keeps its height.
  const line = isActive ? groupedNumber(card.pan, isShown) : text && t(text);
  const numberLine = line && (
    <View style={[styles.label, styles.number]}>
      <Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[isActive ? value : embossed(size), styles.line]}
      >
        {line}
      </Text>
      {isShown && <SvgIcon name="copy" size={16} color="#fff" />}
    </View>
  );
  // The masks have a fixed form and take nothing from the real values.
  const facts = [
    [t('credit_card__valid_thru'), isShown ? card.expire_date : '**/**'],
    ['CVV', isShown ? card.cvv : '***'],
  ];
  // The press to copy exists only while the number is readable, and it copies the pan itself, not
  // the grouped line on the screen.
  return (
    <LeftToRight style={styles.room}>
      <View style={styles.card}>
        <View style={[StyleSheet.absoluteFill, isDimmed && styles.dimmed]}>
          <CardPicture />
        </View>
        {isActive && isShown ? (
          <Press
            aria-label={`${t('more__copy')}: ${line}`}
            onPress={() => void copyText(card.pan, `${t('credit_card__number')} ${t('has_been_copied')}`)}
            style={styles.band}
          >
            {numberLine}
          </Press>
        ) : (
          <View style={styles.band}>{numberLine}</View>
        )}
        <View style={styles.facts}>
          {facts.map(([name, fact]) => (
            <View key={name} style={[styles.label, isDimmed && styles.dimmedLabel]}>
              <Text allowFontScaling={false} style={embossed(size / 1.4)}>
                {name}
              </Text>
              <Text allowFontScaling={false} style={value}>
                {fact}
              </Text>
            </View>
          ))}
        </View>
      </View>
      {children}
    </LeftToRight>
  );
}

/** Stands on the card's lower edge. */
export function EyeButton({ isRevealed, onPress }: { isRevealed: boolean; onPress: () => void }) {
  // The label names what a press will do, not the present state.
  const t = useText();
  const { primary, immutable } = usePalette();
  return (
    <Press
      aria-label={`${t(isRevealed ? 'hide' : 'show')}: ${t('credit_card__number')}`}
      onPress={onPress}
      style={styles.eyeRoom}
    >
      <View style={[styles.eye, { backgroundColor: primary.main }]}>
        <Glyph name={isRevealed ? 'eye-slash' : 'eye'} size={20} color={immutable.darkGray} />
      </View>
    </Press>
  );
}

/**
 * The room leaves 15 below the card, and the eye is 30 high and stands at the room's bottom, so
 * its middle lies on the card's edge. The area to press is larger, 44 by 44.
 */
const styles = StyleSheet.create({
  room: { paddingBottom: 15 },
  card: {
    width: '100%',
    aspectRatio: CARD_SHAPE.width / CARD_SHAPE.height,
    justifyContent: 'flex-end',
    paddingHorizontal: 15,
    paddingBottom: 10,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#B0B0B0',
  },
  // The labels keep their strength: they tell why the card is pale.
  dimmed: { opacity: 0.5 },
  dimmedLabel: { backgroundColor: '#4a4a50' },
  band: { height: 50, alignItems: 'center', justifyContent: 'center' },
  label: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 5, backgroundColor: '#000' },
  number: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  line: { flexShrink: 1, writingDirection: 'ltr' },
  facts: { flexDirection: 'row', gap: 15 },
  eyeRoom: {
    position: 'absolute',
    end: 6,
    bottom: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  eye: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
});
