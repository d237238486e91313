import { useEffect, useState } from 'react';
import { Animated, KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';
import { clock } from '#/app/services/clock';
import { dismissToast, type Toast, useNotices } from '#/app/services/notices';
import { LIVE, useAnnouncement } from '#/platform/input/announce';
import { moveTo } from '#/ui/motion';
import { themes } from '#/ui/palettes';
import { Text } from '#/ui/Text';
import { font } from '#/ui/theme';

const GAP = 8;

/** Short notices above everything, a phone's keyboard too, read out when they come. A press puts one away. */
export function Toasts() {
  const toasts = useNotices((notices) => notices.toasts);
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={GAP}
      {...LIVE}
      pointerEvents="box-none"
      style={styles.toasts}
    >
      {toasts.map((toast) => (
        <ToastView key={toast.id} toast={toast} />
      ))}
    </KeyboardAvoidingView>
  );
}

function ToastView({ toast }: { toast: Toast }) {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(() => moveTo(presence, 1, 200), [presence]);
  useEffect(() => clock.after(toast.duration, () => dismissToast(toast.id)), [toast]);
  useAnnouncement(toast.text);
  return (
    <Animated.View style={{ opacity: presence }}>
      <Pressable role="button" onPress={() => dismissToast(toast.id)} style={styles.toast}>
        <Text style={styles.text}>{toast.text}</Text>
      </Pressable>
    </Animated.View>
  );
}

const { immutable } = themes.default;

const styles = StyleSheet.create({
  toasts: {
    position: 'absolute',
    top: 0,
    bottom: 80,
    start: 16,
    end: 16,
    gap: GAP,
    alignItems: 'center',
    justifyContent: 'flex-end',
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
