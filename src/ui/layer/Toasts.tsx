import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { dismissToast, type Toast, useNotices } from '#/app/services/notices';
import { useScreenProps } from '#/app/services/screenProps';
import { LIVE, useAnnouncement } from '#/platform/input/announce';
import { useInsets } from '#/ui/insets';
import { moveTo } from '#/ui/motion';
import { themes } from '#/ui/palettes';
import { Text } from '#/ui/Text';
import { font } from '#/ui/theme';

/**
 * Short notices, read out when they come. They lie over the screen's title, where there is nothing to press, and
 * let a finger through to whatever else they cover.
 */
export function Toasts() {
  const toasts = useNotices((notices) => notices.toasts);
  const { top } = useInsets();
  return (
    <View {...LIVE} style={[styles.toasts, { top: top + 8 }]}>
      {toasts.map((toast) => (
        <ToastView key={toast.id} toast={toast} />
      ))}
    </View>
  );
}

function ToastView({ toast }: { toast: Toast }) {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(() => moveTo(presence, 1, 200), [presence]);
  // Who has put the phone away reads it when they are back.
  const isInFront = useScreenProps(({ appState }) => appState === 'active');
  useEffect(
    () => (isInFront ? clock.after(toast.duration, () => dismissToast(toast.id)) : undefined),
    [toast, isInFront],
  );
  useAnnouncement(toast.text);
  return (
    <Animated.View style={[styles.toast, { opacity: presence }]}>
      <Text style={styles.text}>{toast.text}</Text>
    </Animated.View>
  );
}

const { immutable } = themes.default;

const styles = StyleSheet.create({
  toasts: {
    position: 'absolute',
    // The way back stays in sight.
    start: 76,
    end: 12,
    gap: 8,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  toast: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: 22,
    backgroundColor: immutable.darkGray,
    boxShadow: '0 4px 16px rgba(0, 0, 0, .25)',
  },
  text: { ...font(14), color: immutable.white, textAlign: 'center' },
});
