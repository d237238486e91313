/*
 * Shows the first few screenshots as a strip that is one single button, and opens a gallery to
 * swipe through. The strip uses the thumbnails and the gallery the full pictures, so each leaves
 * out entries that lack its own address. Whether the gallery is open is kept in `Screenshots`.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { ModalCloseButton } from '#/ui/sheets/ModalCloseButton';
import { Slider } from '#/ui/sliders/Slider';
import { usePalette } from '#/ui/theme';
import type { GameProduct } from '../requests';

const IN_STRIP = 5;

/** A strip of small pictures, which opens all of them large. */
export function Screenshots({ product }: { product: GameProduct }) {
  const t = useText();
  // A tenth of the frame, so five pictures take half its width, and the gaps a little more.
  const side = useFrameSize().width / 10;
  const [isOpen, setIsOpen] = useState(false);
  const all = product.images?.screenshots ?? [];
  // Cut to five first and filtered after that: if the second of seven has no thumbnail, four are
  // shown and the sixth doesn't move up.
  const thumbnails = all.slice(0, IN_STRIP).flatMap(({ thumbnail }) => thumbnail || []);
  // Without a strip there is no gallery either, as the strip is the only way into it.
  if (!thumbnails.length) return null;
  return (
    <>
      <Press aria-label={t('more__screenshots')} onPress={() => setIsOpen(true)} style={styles.strip}>
        {thumbnails.map((uri, at) => (
          <Image key={at} source={{ uri }} style={{ width: side, height: side, borderRadius: 4 }} />
        ))}
      </Press>
      <ScreenshotGalleryModal
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        images={all.flatMap(({ url }) => url || [])}
      />
    </>
  );
}

/**
 * Fills the whole screen, so it keeps clear of the insets itself, with 30 more below the slider.
 */
function ScreenshotGalleryModal({
  isVisible,
  onClose,
  images,
}: {
  isVisible: boolean;
  onClose: () => void;
  images: string[];
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { top, bottom } = useInsets();
  return (
    <Floating isVisible={isVisible} onRequestClose={onClose} label={t('more__screenshots')} place="fill">
      <View
        style={[styles.fill, { backgroundColor: neutral.white, paddingTop: top, paddingBottom: bottom + 30 }]}
      >
        <View style={styles.top}>
          <ModalCloseButton onPress={onClose} />
        </View>
        <Slider
          sliderPadding={10}
          data={images.map((uri) => ({
            content: <Image source={{ uri }} resizeMode="contain" style={styles.fill} />,
          }))}
        />
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 44 },
  fill: { flex: 1 },
  top: { padding: 10, alignItems: 'flex-end' },
});
