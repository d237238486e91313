import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LiveText } from '#/ui/LiveText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Hints in empty fields: readable in both themes, and not to be taken for a value. */
export const PLACEHOLDER = '#8A8A8A';

/** For a field that lies over boxes of our own. An iPhone hands no touch to what has no opacity at all. */
export const UNSEEN = { opacity: 0.02, color: 'transparent' };

/** The ring of the box that is typed in; the browser's own one would stand inside the box. */
export const focusRing = (color: string) => `inset 0 0 0 2px ${color}66`;

/** What a screen reader learns of an input besides its name; phones know only a part of it. */
export const inputState = (state: { required?: boolean; invalid?: boolean; errorId?: string }): object =>
  Platform.OS === 'web'
    ? {
        'aria-required': state.required || undefined,
        'aria-invalid': state.invalid || undefined,
        'aria-describedby': state.errorId,
      }
    : {};

/** The title above a field, its box, and what is wrong with its value below. */
export function Field({
  label,
  isMarked,
  action,
  error,
  errorId,
  style,
  children,
}: {
  label?: string;
  /** A star after the label: the field has to be filled in. */
  isMarked?: boolean;
  /** Beside the label. */
  action?: ReactNode;
  error?: string | false | null;
  /** The input names it as its description. */
  errorId?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const { neutral, amount } = usePalette();
  return (
    <View style={[styles.field, style]}>
      {(!!label || action) && (
        <View style={styles.title}>
          <Text style={[styles.label, font(16), { color: neutral.darkGray }]}>
            {label}
            {isMarked && <Text style={{ color: amount.out }}> *</Text>}
          </Text>
          {action}
        </View>
      )}
      {children}
      {!!error && (
        <LiveText nativeID={errorId} style={[styles.error, font(12), { color: amount.out }]}>
          {error}
        </LiveText>
      )}
    </View>
  );
}

export const styles = StyleSheet.create({
  field: { width: '100%', marginVertical: 5 },
  title: { flexDirection: 'row', alignItems: 'flex-end' },
  label: { flex: 1, paddingStart: 28, paddingEnd: 3, paddingTop: 3, paddingBottom: 5 },
  error: { paddingHorizontal: 28, paddingTop: 5 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 46,
    borderWidth: 1,
    borderRadius: 6,
  },
});
