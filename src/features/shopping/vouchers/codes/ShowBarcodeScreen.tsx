/*
 * Centres the barcode it is given on a bare page; the bottom padding keeps `HELP_ROOM` free and so
 * lifts the centre by half of it.
 */
import { StyleSheet, View } from 'react-native';
import { Barcode } from '#/ui/codes/Barcode';
import { HELP_ROOM } from '#/ui/insets';

export default function ShowBarcodeScreen({ barcode }: { barcode: string }) {
  return (
    <View style={styles.page}>
      <Barcode value={barcode} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: HELP_ROOM },
});
