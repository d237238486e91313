/*
 * Draws one product group as an animated card, with a row for each product. A product that has a
 * picture gets a pressable row, which puts the picture's address into `preview`. That one state
 * drives the single modal at the end of the card, and closing the modal clears it again.
 */
import { useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { useEntrance } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';
import { FilePreviewModal } from '../FilePreviewModal';
import type { StarterKitProductGroup } from '../requests';

export function ProductGroupCard({ group, index }: { group: StarterKitProductGroup; index: number }) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  const link = useLinkText();
  // The number grows with the card's place: 600 for the first card, 800 for the second, 1000 for
  // the third.
  const entrance = useEntrance({ y: 30 }, 600 + 200 * index);
  // Undefined as long as no picture has been pressed.
  const [preview, setPreview] = useState<string>();
  return (
    <Animated.View style={[card, styles.card, entrance]}>
      <Text role="heading" aria-level={2} style={[font(16, 'medium'), { color: neutral.black }]}>
        {group.name}
      </Text>
      {group.products?.map(({ name, quantity, image_path: picture }) => {
        // Shared by both kinds of row, so the wording stays the same with and without a picture.
        const text = (
          <Text style={[styles.product, { color: neutral.darkGray }]}>{`${name} x ${quantity}`}</Text>
        );
        // An empty path counts as no picture, like a missing one. The name is the key in both
        // cases, so names must differ within a group.
        return picture ? (
          <Press key={name} onPress={() => setPreview(picture)} style={styles.row}>
            <Image source={{ uri: picture }} style={styles.thumbnail} />
            {text}
            <Text style={[font(13), link]}>{t('preview')}</Text>
          </Press>
        ) : (
          <View key={name} style={styles.row}>
            {text}
          </View>
        );
      })}
      <FilePreviewModal url={preview} onClose={() => setPreview(undefined)} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 10, padding: 12 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  thumbnail: { width: 32, height: 32, borderRadius: 6 },
  product: { ...font(14), flex: 1 },
});
