/*
 * Draws one option of a voucher as a bordered row with an icon and a text. The look comes from
 * `OptionLook`, while three flags from the caller decide whether it can be pressed and whether a
 * spinner replaces the icon. The component keeps no state of its own.
 */
import { StyleSheet } from 'react-native';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

export interface OptionLook {
  iconName: IconName;
  text: string;
  /** Of the icon and the border: as letters these colours can't be read. */
  color: string;
  onPress: () => void;
}

/**
 * Fixed colours for the disabled look; the others come from the palette at render time.
 */
const { lightGray, white } = GlobalStyles.colors.neutral;

export function VoucherOptionButton({
  iconName,
  text,
  color,
  onPress,
  disabled,
  isBusy,
  isWaiting,
}: OptionLook & {
  /**
   * Turns the row grey as well as blocking it. `isWaiting` blocks presses too but leaves the
   * colours alone, so the options don't all flash grey while one of them is working.
   */
  disabled: boolean;
  /** Its own work is under way. */
  isBusy: boolean;
  /** That of any option is. */
  isWaiting: boolean;
}) {
  const { neutral } = usePalette();
  // When disabled, the border takes the colour of the background and the option's own `color` is
  // left out; the icon and the text turn white to match.
  const box = disabled
    ? { backgroundColor: lightGray, borderColor: lightGray }
    : { backgroundColor: neutral.white, borderColor: color };
  return (
    <Press
      aria-label={text}
      aria-busy={isBusy}
      disabled={disabled || isWaiting}
      onPress={onPress}
      style={[styles.row, box]}
    >
      {isBusy ? (
        <Spinner size={30} color={color} />
      ) : (
        <SvgIcon name={iconName} size={30} color={disabled ? white : color} />
      )}
      <Text style={[font(16), styles.label, { color: disabled ? white : neutral.darkGray }]}>{text}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 6,
  },
  label: { flex: 1 },
});
