/*
 * Draws a validity label above a line with a clock, the duration and a price tag. The label and
 * the duration arrive as finished texts, while the price is turned into text here.
 */
import { StyleSheet, View } from 'react-native';
import type { Money } from '#/app/services/money';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { hundredthsText } from '../../price';

/** A duration with its price tag. */
export function ParkingTicketTile({
  label,
  ticketDuration,
  ticketPrice,
}: {
  label: string;
  ticketDuration: string;
  ticketPrice?: Money | null;
}) {
  const { neutral, primary } = usePalette();
  // An empty text leaves the tag out altogether, so no coloured pill is drawn without words in it.
  const price = hundredthsText(ticketPrice);
  return (
    <View style={styles.tile}>
      <Text numberOfLines={2} style={[font(12), { color: neutral.darkGray }]}>
        {label}
      </Text>
      <View style={styles.line}>
        <SvgIcon name="clock" size={18} color={primary.main} />
        <Text style={[font(15, 'semiBold'), { flex: 1, color: neutral.darkGray }]}>{ticketDuration}</Text>
        {price !== '' && (
          <View style={[styles.tag, { backgroundColor: primary.main }]}>
            <Text numberOfLines={1} style={[font(13, 'semiBold'), { color: '#000' }]}>
              {price}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `tile` takes the width that its neighbours in a row leave, such as a spinner. The minimum height
 * of `line` holds also without the tag.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
});
