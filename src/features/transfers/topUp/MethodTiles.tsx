/*
 * Lays out the ways to top up as square-like tiles that act as one radio group. `MethodTiles`
 * works out a common width from the frame and hands it to each `Tile`, which fits its texts to it.
 * The choice itself belongs to the parent: a press only reports the method, and `chosen` comes
 * back as a prop.
 */
import { StyleSheet, View } from 'react-native';
import { type TextKey, useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useFrameSize, useTilesInRow } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, fittingSize, font, usePalette } from '#/ui/theme';
import { type Method, payers } from './payers';

const GAP = 8;
/**
 * The room assumed free at each edge of the frame. If the page around the tiles took more, a full
 * row would no longer fit and would wrap.
 */
const SIDE = 20;

/**
 * These two have no entry in `payers`, so they show an icon where the others show a name.
 */
const OWN: Record<'loan' | 'personal_account', { icon: IconName; text: TextKey }> = {
  loan: { icon: 'money', text: 'loan_top_up_text' },
  personal_account: { icon: 'transferMoney', text: 'traditional_transfer' },
};

/** All ways to top up; one of them is chosen. */
export function MethodTiles({
  methods,
  chosen,
  isLocked,
  onChoose,
}: {
  methods: Method[];
  chosen?: Method;
  isLocked: boolean;
  onChoose: (method: Method) => void;
}) {
  const t = useText();
  const { width } = useFrameSize();
  const inRow = useTilesInRow();
  // Rounded down, because a fraction too much would push the last tile to the next row. With a
  // width of 390 and 3 in a row, (390 - 40 - 16) / 3 gives 111, and the row takes 349 of the 350
  // available.
  const side = Math.floor((width - 2 * SIDE - (inRow - 1) * GAP) / inRow);
  return (
    <View role="radiogroup" aria-label={t('account_top_up')} style={styles.tiles}>
      {methods.map((method) => (
        <Tile
          key={method}
          method={method}
          side={side}
          isChosen={method === chosen}
          isLocked={isLocked}
          onPress={() => onChoose(method)}
        />
      ))}
    </View>
  );
}

function Tile({
  method,
  side,
  isChosen,
  isLocked,
  onPress,
}: {
  method: Method;
  side: number;
  isChosen: boolean;
  isLocked: boolean;
  onPress: () => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const own = method === 'loan' || method === 'personal_account' ? OWN[method] : undefined;
  // Exactly one of `own` and `payer` is set, which is what allows `own!` below. The cast is needed
  // because the check on `own` doesn't narrow `method`.
  const payer = own ? undefined : payers[method as keyof typeof payers];
  const text = own?.text ?? payer?.ways;
  // Not every payer has `ways`; without them the second line is left out and the label is the name
  // alone.
  const words = text ? t(text) : '';
  const color = neutral.darkGray;
  // Texts are fitted to `side - 14`: the padding takes 6 on each side, and 2 are to spare. The
  // frame of a chosen tile is an inset shadow, so choosing one doesn't shift the layout.
  return (
    <Press
      role="radio"
      aria-label={[payer?.name, words].filter(Boolean).join(', ')}
      aria-checked={isChosen}
      disabled={isLocked}
      onPress={onPress}
      style={[
        styles.tile,
        { width: side, minHeight: 0.7 * side, backgroundColor: neutral.white },
        { boxShadow: isChosen ? `inset 0 0 0 2px ${primary.main}` : EDGE },
      ]}
    >
      {payer ? (
        <Text numberOfLines={1} style={[font(fittingSize(payer.name, 16, side - 14), 'semiBold'), { color }]}>
          {payer.name}
        </Text>
      ) : (
        <SvgIcon name={own!.icon} size={28} color={primary.main} />
      )}
      {words !== '' && (
        <Text style={[font(fittingSize(words, 11, side - 14)), styles.words, { color }]}>{words}</Text>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP, marginBottom: 12 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 6,
    borderRadius: 12,
  },
  words: { textAlign: 'center' },
});
