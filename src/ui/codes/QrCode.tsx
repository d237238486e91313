import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { encode } from 'uqr';
import { useText } from '#/i18n';
import { Path, Svg } from '#/platform/drawing/svg';
import { INK, modulesPath, PAPER } from './modules';

/** The light modules around a code that a reader needs to find it. */
const QUIET_ZONE = 4;

function qrOf(value: string) {
  try {
    const { data, size } = encode(value, { ecc: 'M', border: QUIET_ZONE });
    return { modules: size, path: modulesPath(data.map((row) => row.map(Number).join(''))) };
  } catch {
    return undefined;
  }
}

/** A QR code on its white ground, `size` wide with that. Nothing for a value that is empty or fits into no code. */
export function QrCode({ value, size = 200 }: { value: string; size?: number }) {
  const t = useText();
  const code = useMemo(() => (value ? qrOf(value) : undefined), [value]);
  if (!code) return null;
  return (
    <View
      accessible
      role="img"
      aria-label={t('more__qr_code')}
      style={[styles.paper, { width: size, height: size }]}
    >
      <Svg width={size} height={size} viewBox={`0 0 ${code.modules} ${code.modules}`}>
        <Path d={code.path} fill={INK} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: { alignSelf: 'center', borderRadius: 8, backgroundColor: PAPER },
});
