import { useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { MovingView } from '#/platform/drawing/MovingView';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useZoom } from './useZoom';
import { ZoomButtons } from './ZoomButtons';
import type { Point, Size } from './zoom';

/** Where the picture goes when an arrow key asks to see more of that side. */
const ARROWS: Record<string, Point | undefined> = {
  ArrowLeft: { x: 80, y: 0 },
  ArrowRight: { x: -80, y: 0 },
  ArrowUp: { x: 0, y: 80 },
  ArrowDown: { x: 0, y: -80 },
};

/** Browsers leave pinches to us, and drags too while there is something to drag. */
const touchStyle = (isZoomed: boolean): object =>
  Platform.OS === 'web'
    ? {
        touchAction: isZoomed ? 'none' : 'pan-x pan-y',
        cursor: isZoomed ? 'grab' : 'auto',
        userSelect: 'none',
      }
    : {};

interface Props {
  uri: string;
  /** What it shows, for screen readers. */
  label: string;
  onError?: () => void;
}

/** A picture, whole in the space it gets. A pinch, a double tap or its buttons enlarge it; a drag or arrow keys move it. */
export const ZoomablePicture = (props: Props) => <OnePicture key={props.uri} {...props} />;

function OnePicture({ uri, label, onError }: Props) {
  const t = useText();
  const { neutral } = usePalette();
  const [box, setBox] = useState<Size>({ width: 0, height: 0 });
  const [picture, setPicture] = useState<Size>();
  const [hasFailed, setHasFailed] = useState(false);
  const { values, scale, taps, drags, zoomBy, moveBy } = useZoom(picture ?? box, box);

  const measure = () =>
    Image.getSize(
      uri,
      (width, height) => setPicture({ width, height }),
      () => {},
    );
  const fail = () => {
    setHasFailed(true);
    onError?.();
  };
  const onKeyDown = (event: KeyboardEvent) => {
    const way = ARROWS[event.key];
    if (!way || scale === 1) return;
    event.preventDefault();
    moveBy(way);
  };

  if (hasFailed)
    return (
      <View style={[styles.box, styles.failed]}>
        <Text style={[font(16), { color: neutral.darkGray, textAlign: 'center' }]}>
          {t('cannot_show_this_picture')}
        </Text>
      </View>
    );
  return (
    <View
      style={styles.box}
      onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}
      {...({ onKeyDown } as object)}
    >
      <MovingView value={values.x} style={styles.fill}>
        <MovingView value={values.y} axis="y" style={styles.fill}>
          <MovingView value={values.growth} axis="grow" style={styles.fill}>
            <Image
              accessible
              aria-label={label}
              source={{ uri }}
              resizeMode="contain"
              // Android would keep only as many pixels as the box has.
              resizeMethod="scale"
              onLoad={picture ? undefined : measure}
              onError={fail}
              style={styles.fill}
            />
          </MovingView>
        </MovingView>
      </MovingView>
      <View {...drags} style={[StyleSheet.absoluteFill, touchStyle(scale > 1)]}>
        <View {...taps} style={styles.fill} />
      </View>
      <ZoomButtons scale={scale} onZoom={zoomBy} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: '100%', overflow: 'hidden' },
  fill: { flex: 1 },
  failed: { justifyContent: 'center', paddingHorizontal: 40 },
});
