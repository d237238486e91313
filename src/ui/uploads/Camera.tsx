/*
 * Shows the live picture with a shutter and a switch between the two cameras, or a notice with
 * other ways on when the camera is denied or missing. The viewfinder reports its state, and that
 * state chooses between the spinner, the caller's overlay and the notice. A photo taken and a
 * picture chosen both go through `deliver`, which hands them to `onPhoto` only while the
 * viewfinder is still mounted.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toastText } from '#/app/services/notices';
import { choosePicture, type PickedFile } from '#/app/services/pickFiles';
import { useText } from '#/i18n';
import { type CameraState, type Facing, type Shutter, Viewfinder } from '#/platform/device/Viewfinder';
import { openSettings } from '#/platform/outside/openSettings';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useInsets } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font } from '#/ui/theme';

/** A camera looks the same in both themes. */
const WHITE = '#FFFFFF';

/**
 * Takes a photo, or a picture of the user's where there is no camera or it isn't allowed. It fills its parent,
 * and the camera runs as long as it is drawn.
 */
export function Camera({
  facing: first = 'back',
  onPhoto,
  children,
}: {
  facing?: Facing;
  onPhoto: (photo: PickedFile) => void;
  /** Lies over the live picture, above the buttons: a frame, a hint. */
  children?: ReactNode;
}) {
  const t = useText();
  const insets = useInsets();
  // The property sets only the side to begin with; afterwards the switch button decides, and a new
  // value from the parent changes nothing.
  const [facing, setFacing] = useState(first);
  const [state, setState] = useState<CameraState>('starting');
  // Serves two ends: it takes the photo, and it tells whether the camera is still on the screen,
  // as React sets it to null on unmounting.
  const shutter = useRef<Shutter>(null);
  // A ref and not a state, because a second press may come before the next redraw and has to see
  // the new value at once.
  const isTaking = useRef(false);

  // Nothing is passed on after a failed shot, where the photo is undefined. A picture from the
  // gallery needs the viewfinder's ref as well, which is why `Viewfinder` stays drawn behind the
  // notice.
  const deliver = (photo: PickedFile | undefined) => {
    // Not once the user has left.
    if (photo && shutter.current) onPhoto(photo);
  };
  const take = async () => {
    if (isTaking.current) return;
    isTaking.current = true;
    // The failure is caught here and becomes undefined after the toast, so the next line still
    // runs and the shutter can be used again.
    const photo = await shutter.current?.takePhoto().catch(() => void toastText('something_was_wrong'));
    isTaking.current = false;
    deliver(photo);
  };

  // Until then the shutter is disabled and a spinner takes the place of the overlay.
  const isReady = state === 'ready';
  return (
    <View style={styles.camera}>
      <Viewfinder ref={shutter} facing={facing} onState={setState} />
      {state === 'denied' || state === 'missing' ? (
        <NoCamera isDenied={state === 'denied'} onChoose={() => void choosePicture().then(deliver)} />
      ) : (
        <>
          <View style={styles.scene}>{isReady ? children : <Spinner color={WHITE} />}</View>
          <View style={[styles.buttons, { paddingBottom: 20 + insets.bottom }]}>
            <View style={styles.side} />
            <Press
              aria-label={t('take_a_picture')}
              disabled={!isReady}
              onPress={() => void take()}
              style={[styles.ring, !isReady && { opacity: 0.4 }]}
            >
              <View style={styles.shutter} />
            </Press>
            <Press
              aria-label={t('more__switch_camera')}
              onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
              style={styles.side}
            >
              <Glyph name="refresh" size={30} color={WHITE} />
            </Press>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Offers the gallery in both cases, but the settings only after a refusal, since they can't help
 * where there is no camera. `openSettings` may be absent, and then its button is too.
 */
function NoCamera({ isDenied, onChoose }: { isDenied: boolean; onChoose: () => void }) {
  const t = useText();
  return (
    <View style={[styles.scene, styles.notice]}>
      <Glyph name="camera" size={60} color={WHITE} />
      <Text style={styles.reason}>{t(isDenied ? 'no_access_to_camera' : 'more__no_camera')}</Text>
      <ButtonNext inverted label={t('choose_from_gallery')} onPress={onChoose} />
      {isDenied && openSettings ? (
        <ButtonNext inverted label={t('go_to_settings')} onPress={() => openSettings?.()} />
      ) : null}
    </View>
  );
}

/**
 * The empty `side` to the left is as wide as the switch button to the right, which keeps the
 * shutter in the middle. Inside the ring, 72 less twice the border and the padding of 4 leaves 56,
 * so a radius of 28 makes the shutter round.
 */
const styles = StyleSheet.create({
  camera: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  scene: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  notice: { gap: 12, paddingHorizontal: 30 },
  reason: { ...font(16), color: WHITE, textAlign: 'center' },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingTop: 20,
    backgroundColor: '#00000066',
  },
  side: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 72, height: 72, padding: 4, borderRadius: 36, borderWidth: 4, borderColor: WHITE },
  shutter: { flex: 1, borderRadius: 28, backgroundColor: WHITE },
});
