/*
 * Draws a pressable box with the photo, a sign that there is none yet, or a text when the picture
 * can't be shown. The box stays pressable in all three cases, so a broken picture can be replaced.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** The photo of a code, or the place for one. */
export function PhotoPickBox({ uri, onPress }: { uri?: string; onPress: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  // Keeps the address that failed instead of a flag, so another photo is tried at once: after A
  // fails, B differs from it and is drawn.
  const [broken, setBroken] = useState<string>();
  // A missing uri must be tested first. Before any failure broken is undefined too, so the second
  // test would take an empty box for a broken picture.
  return (
    <Press
      aria-label={t(uri ? 'more__other_photo' : 'add_picture')}
      onPress={onPress}
      style={[styles.box, { borderColor: neutral.gray }]}
    >
      {uri === undefined ? (
        <NoPhoto />
      ) : uri === broken ? (
        <Text style={[font(14), { color: neutral.darkGray }]}>{t('cannot_show_this_picture')}</Text>
      ) : (
        <Image source={{ uri }} resizeMode="contain" onError={() => setBroken(uri)} style={styles.photo} />
      )}
    </Press>
  );
}

function NoPhoto() {
  const { other, immutable } = usePalette();
  return (
    <View style={[styles.face, { backgroundColor: other.orange }]}>
      <SvgIcon name="user" size={80} color={immutable.white} />
      <View style={[styles.plus, { backgroundColor: immutable.darkGray }]}>
        <Glyph name="plus" color={immutable.white} />
      </View>
    </View>
  );
}

/**
 * The icon of 80 with 20 of padding on each side makes a face 120 wide, which the radius of 60
 * turns into a circle. The plus lies over its bottom end corner.
 */
const styles = StyleSheet.create({
  box: {
    height: 190,
    marginVertical: 15,
    padding: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
  },
  photo: { width: '100%', height: '100%' },
  face: { padding: 20, borderRadius: 60 },
  plus: { position: 'absolute', end: 0, bottom: 0, padding: 6, borderRadius: 18 },
});
