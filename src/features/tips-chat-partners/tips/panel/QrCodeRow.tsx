/*
 * Fills one row of the code list: a round badge, the texts and a QR icon. `isCompanyCode` decides
 * the variant: a worker's row has name and balance, the company's own has a fixed label and no
 * balance.
 */
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { TipsCode } from '../requests';
import { badgeOf, isCompanyCode } from '../rules';

export function QrCodeRow({ code }: { code: TipsCode }) {
  const { neutral, other, immutable } = usePalette();
  // `type` may arrive as 1 or '1'; the rule converts it before comparing. The badge follows the
  // same rule: 'F' for the company, otherwise the name's first character, or nothing for an empty
  // name.
  const isWorker = !isCompanyCode(code);
  return (
    <>
      <View aria-hidden style={[styles.badge, { backgroundColor: other.orange }]}>
        <Text style={[font(18, 'semiBold'), { color: immutable.darkGray }]}>{badgeOf(code)}</Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[font(15, 'medium'), { color: neutral.black }]}>
          {isWorker ? code.name : 'Kod firmowy'}
        </Text>
        {isWorker && (
          <Text numberOfLines={1} style={[font(13), { color: neutral.darkGray }]}>
            {code.balance} PLN
          </Text>
        )}
      </View>
      <SvgIcon name="bigQr" size={40} color={neutral.gray} />
    </>
  );
}

const styles = StyleSheet.create({
  badge: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
