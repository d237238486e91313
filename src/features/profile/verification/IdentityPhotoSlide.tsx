/*
 * Renders one photo step of the identity wizard in one of two states, chosen by whether `photo` is
 * given. Without it, an example, the task's text from PHOTO_TASKS and a button ask for the
 * picture; with it, the picture itself becomes one large button for taking another. Both states
 * call the same `onPress`. No state is held here, so the step changes only when the caller passes
 * another `photo`.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type DocType, type DocumentPicture, PHOTO_TASKS, type PhotoRole } from './documents';
import { ExamplePicture } from './ExamplePicture';

/** The height of a photo's box for each unit of its width. */
const SHAPES: Record<PhotoRole, number> = { FRONT: 0.65, BACK: 0.65, SELFIE: 1.32 };

/** What to take a photo of; once it is taken, the photo. */
export function IdentityPhotoSlide({
  photoRole,
  docType,
  photo,
  onPress,
}: {
  photoRole: PhotoRole;
  docType: DocType;
  photo?: DocumentPicture;
  /** Asks for a photo, or for another one. */
  onPress: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { width, height } = useFrameSize();
  if (photo) {
    // The box takes 80% of the frame's width and its height follows from the role: in a frame 400
    // wide, FRONT gives 320 by 208 and SELFIE 320 by 422.4.
    const imageWidth = 0.8 * width;
    return (
      <IdentityPhotoPreview
        imageWidth={imageWidth}
        imageHeight={SHAPES[photoRole] * imageWidth}
        imageUri={photo.path}
        onPress={onPress}
      />
    );
  }
  return (
    <View style={styles.task}>
      <ExamplePicture photoRole={photoRole} docType={docType} width="90%" height={height / 4} />
      <Text style={[font(14), styles.content, { color: neutral.infoGray }]}>
        {t(PHOTO_TASKS[photoRole].content)}
      </Text>
      <ButtonNext inverted label={t('take_a_picture')} onPress={onPress} />
    </View>
  );
}

function IdentityPhotoPreview({
  imageWidth: width,
  imageHeight: height,
  imageUri: uri,
  onPress,
}: {
  imageWidth: number;
  imageHeight: number;
  imageUri: string;
  onPress: () => void;
}) {
  const t = useText();
  const { primary, immutable } = usePalette();
  // Two bars meet in a marked corner, one 20% of the box's width long and one 20% of its height:
  // 64 and 41.6 for a box of 320 by 208. They are 5 thick and the photo is inset by 10, so they
  // never touch it.
  const mark = [styles.mark, { backgroundColor: primary.main }];
  return (
    <Press
      aria-label={t('identity__retake_picture')}
      onPress={onPress}
      style={[styles.preview, { width, height }]}
    >
      <Image aria-hidden source={{ uri }} resizeMode="contain" style={styles.photo} />
      <View style={[mark, styles.across, styles.lowCorner]} />
      <View style={[mark, styles.upright, styles.lowCorner]} />
      <View style={[mark, styles.across, styles.highCorner]} />
      <View style={[mark, styles.upright, styles.highCorner]} />
      <View style={styles.redo}>
        <Glyph name="redo" size={50} color={immutable.white} />
      </View>
    </Press>
  );
}

/**
 * `start` and `end` let the marked corners swap sides in a right-to-left layout. The radius of
 * `redo` depends on the glyph: 50 plus a padding of 8 on both sides makes 66, and half of that,
 * 33, gives a disc.
 */
const styles = StyleSheet.create({
  task: { alignItems: 'center', gap: 15, paddingTop: 20 },
  content: { textAlign: 'center' },
  preview: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', marginVertical: 20 },
  photo: { position: 'absolute', top: 10, bottom: 10, start: 10, end: 10 },
  mark: { position: 'absolute', borderRadius: 2.5 },
  across: { width: '20%', height: 5 },
  upright: { width: 5, height: '20%' },
  lowCorner: { bottom: 0, start: 0 },
  highCorner: { top: 0, end: 0 },
  // On its dark disc it also shows over a white document.
  redo: { padding: 8, borderRadius: 33, backgroundColor: 'black', opacity: 0.4 },
});
