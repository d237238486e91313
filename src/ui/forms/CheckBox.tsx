import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from '#/ui/Press';
import { InfoBubble } from '#/ui/sheets/InfoBubble';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A box to tick, with its label before or behind it. It reports the opposite of its value. */
export function CheckBox({
  value,
  onChangeValue,
  label,
  accessibilityLabel = label,
  fontSize = 16,
  position = 'left',
  addGroupStyle = false,
  required = false,
  editable = true,
  style,
  info = false,
  isInfoVisible,
  setIsInfoVisible,
  content,
}: {
  value?: unknown;
  onChangeValue?: (value: boolean) => void;
  label?: string;
  /** What a screen reader calls a box whose text stands elsewhere. */
  accessibilityLabel?: string;
  fontSize?: number;
  position?: 'left' | 'right';
  /** The look of a heading over a group of boxes. */
  addGroupStyle?: boolean;
  required?: boolean;
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
  /** With the label on the left: a help bubble with `content` beside it. */
  info?: boolean;
  isInfoVisible?: boolean;
  setIsInfoVisible?: (isVisible: boolean) => void;
  content?: ReactNode;
}) {
  const { neutral, primary } = usePalette();
  // A box keeps the look that it opened with.
  const [isBoxLast] = useState(position === 'right');
  const [isGroup] = useState(addGroupStyle);
  const pressable = {
    role: 'checkbox',
    accessibilityLabel,
    'aria-checked': !!value,
    disabled: !editable,
    onPress: () => onChangeValue?.(!value),
  } as const;
  const box = (
    <View
      style={[
        styles.box,
        {
          borderColor: required && !value ? 'red' : primary.main,
          backgroundColor: editable ? neutral.white : neutral.light,
        },
      ]}
    >
      {!!value && <View style={[styles.mark, { backgroundColor: primary.main }]} />}
    </View>
  );
  const text = !!label && (
    <Text
      style={[
        font(isGroup ? 18 : fontSize),
        { flexShrink: 1, minWidth: 0, color: isGroup ? neutral.black : neutral.darkGray },
      ]}
    >
      {label}
    </Text>
  );
  const row = [styles.row, isGroup ? { borderBottomWidth: 1, borderColor: primary.secondary } : style];

  if (!isBoxLast) {
    return (
      <Press {...pressable} style={[row, { justifyContent: 'flex-start', gap: 5 }]}>
        {box}
        {text}
      </Press>
    );
  }
  return (
    <View style={row}>
      {text && (
        <View style={styles.label}>
          {text}
          {info && (
            <InfoBubble
              buttonSize={20}
              textSize={15}
              icon="?"
              style={{ width: 'auto' }}
              isVisible={!!isInfoVisible}
              setIsVisible={setIsInfoVisible}
              content={content}
            />
          )}
        </View>
      )}
      <Press {...pressable} style={styles.target}>
        {box}
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  // The drawing stands at the row's end, in a box that a finger can hit.
  target: { width: 44, minHeight: 44, marginStart: -10, alignItems: 'flex-end', justifyContent: 'center' },
  box: {
    width: 24,
    height: 24,
    borderRadius: 4,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { width: 16, height: 16, borderRadius: 4 },
});
