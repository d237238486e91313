/*
 * Draws an insurance offer as a card: name and price side by side on top, then the lines of its
 * cover and, if given, titled sections of personal data. `Rows` draws both sorts of lines and
 * differs only in how it shares the width between name and value. The offer's colour comes from
 * outside, and `offerColor` supplies one by position.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Glyph } from '#/ui/artwork/Glyph';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { CoverLine } from '../requests';
import { Heading } from './StepPage';

/**
 * The colours repeat from the fourth offer on: index 3 gives 3 % 3 = 0, the first colour again.
 */
const COLORS = ['#00D793', '#FFCF5C', '#2FBEFB'];

/** By an offer's place among the others. */
export const offerColor = (index: number) => COLORS[index % COLORS.length];

export interface OfferCard {
  label: string;
  labelValue: string;
  color: string;
  data: CoverLine[];
  /** Who is insured, and when. */
  userData?: { label: string; data: CoverLine[] }[];
}

/**
 * A line without a `value` gets a check mark. The test is for undefined alone, so a 0 or an empty
 * text still counts as a value and is shown as text.
 */
function Rows({ rows, isPersonal }: { rows: CoverLine[]; isPersonal?: boolean }) {
  const { neutral, primary } = usePalette();
  // Names and addresses get all the room that their labels leave.
  const nameShare = isPersonal ? undefined : 3;
  // The rows keep no state, so the index is enough as a key.
  return rows.map(({ name, value, currency }, index) => (
    <View key={index} style={styles.row}>
      <Text style={[font(13), { flex: nameShare, color: neutral.darkGray }]}>{name}</Text>
      <View style={{ flex: 2, alignItems: 'flex-end' }}>
        {value === undefined ? (
          <Glyph name="check" size={20} color={primary.additionalBlue} />
        ) : (
          <Text style={[styles.value, { color: neutral.black }]}>
            {currency ? `${value} ${currency}` : value}
          </Text>
        )}
      </View>
    </View>
  ));
}

/** An offer's name and price, and what it covers. */
export function InsuranceOfferCard({
  label,
  labelValue,
  color,
  data,
  userData = [],
  style,
}: OfferCard & { style?: StyleProp<ViewStyle> }) {
  const { neutral } = usePalette();
  // A name of more than 10 characters, such as "Multiochrona Premium" with 20, drops from size 20
  // to 16 to fit its half. Its black is fixed, because it stands on the offer's colour and not on
  // one of the palette.
  return (
    <View style={[styles.card, { backgroundColor: neutral.white }, style]}>
      <View style={styles.top}>
        <View style={[styles.half, { backgroundColor: color }]}>
          <Text style={[styles.large, label.length > 10 && font(16, 'medium'), { color: '#000' }]}>
            {label}
          </Text>
        </View>
        <View style={styles.half}>
          <Text style={[styles.large, { color: neutral.darkGray }]}>{labelValue}</Text>
        </View>
      </View>
      <View style={[styles.divider, { backgroundColor: color }]} />
      <Rows rows={data} />
      {userData.map((section) => (
        <View key={section.label}>
          <Heading>{section.label}</Heading>
          <Rows rows={section.data} isPersonal />
        </View>
      ))}
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the coloured half to the card's rounded corners; without it the square
 * corner would stick out.
 */
const styles = StyleSheet.create({
  card: { paddingBottom: 10, borderRadius: 7, overflow: 'hidden' },
  top: { flexDirection: 'row' },
  half: { width: '50%', minHeight: 80, padding: 8, justifyContent: 'center' },
  large: { ...font(20, 'medium'), textAlign: 'center' },
  divider: { height: 1, marginBottom: 8, opacity: 0.3 },
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, paddingVertical: 5 },
  value: { ...font(13, 'medium'), maxWidth: '100%', textAlign: 'right' },
});
