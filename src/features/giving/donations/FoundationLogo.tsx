import { Image, StyleSheet } from 'react-native';
import { usePalette } from '#/ui/theme';

/** Logos are made for white paper, also in the dark. */
export function FoundationLogo({ logo, size }: { logo: string; size: number }) {
  const { immutable } = usePalette();
  return (
    <Image
      aria-hidden
      source={{ uri: logo }}
      resizeMode="contain"
      style={[styles.logo, { width: size, height: size, backgroundColor: immutable.white }]}
    />
  );
}

const styles = StyleSheet.create({ logo: { borderRadius: 10 } });
