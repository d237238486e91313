/*
 * Draws a row of one pressable and, where there is content to explain and the row is active, an
 * InfoBubble after it. The active and primary flags choose a single set of three colours, which
 * the press area, icon and label then share. An inactive row ignores presses and shows no help.
 * Whether the bubble is open is kept in this component and handed down with its setter, while the
 * caller supplies only the content.
 */
import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { InfoBubble } from '#/ui/sheets/InfoBubble';
import { Text } from '#/ui/Text';
import { EDGE, font, useInactiveText, usePalette } from '#/ui/theme';

/** A wide row with an icon and a label, and a help bubble beside it when there is something to explain. */
export function MenuButton({
  label,
  onPress,
  isActive = true,
  isPrimary = false,
  iconName = 'documents',
  iconSize = 28,
  invertStyles = false,
  content,
  style,
}: {
  label?: string;
  onPress?: (event: GestureResponderEvent) => void;
  isActive?: boolean;
  isPrimary?: boolean;
  iconName?: AnyIconName;
  iconSize?: number;
  /** Swaps the colours of the help bubble. */
  invertStyles?: boolean;
  content?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral, primary, immutable, irregular } = usePalette();
  const inactiveText = useInactiveText();
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // Inactive is asked first, so a primary row that is inactive is drawn in the light grey pair and
  // not in `primary.main`. The border also decides the shadow: EDGE is added where the border
  // equals `neutral.borderGray`, so another border in the last case would take the shadow away
  // too.
  const [background, border, color] = !isActive
    ? [neutral.light, neutral.light, inactiveText]
    : isPrimary
      ? [primary.main, 'transparent', immutable.white]
      : [neutral.white, neutral.borderGray, irregular.primaryToWhiteColor];
  // Empty content such as '' or 0 counts as no help. With help, the button grows by 0.95 from a
  // basis of 0 and takes 95% of the width the bubble leaves; the other 5% becomes the gap between
  // them.
  const hasHelp = Boolean(content) && isActive;
  return (
    <View style={[styles.row, style]}>
      <Press
        aria-label={label}
        disabled={!isActive}
        onPress={onPress}
        style={[
          styles.button,
          { flexGrow: hasHelp ? 0.95 : 1, backgroundColor: background, borderColor: border },
          border === neutral.borderGray && { boxShadow: EDGE },
        ]}
      >
        <SvgIcon name={iconName} size={iconSize} color={color} />
        <Text numberOfLines={2} style={[styles.label, { color }]}>
          {label}
        </Text>
      </Press>
      {hasHelp && (
        <InfoBubble
          invertStyles={!invertStyles}
          isVisible={isHelpOpen}
          setIsVisible={setIsHelpOpen}
          content={content}
          buttonSize={30}
          textSize={20}
          style={styles.help}
        />
      )}
    </View>
  );
}

/**
 * Two label lines of 19 make 38, which fits into the 43 that the height of 45 leaves inside its
 * borders.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', justifyContent: 'space-between', alignItems: 'center' },
  button: {
    flexDirection: 'row',
    flexShrink: 1,
    flexBasis: 0,
    alignItems: 'center',
    height: 45,
    marginVertical: 5,
    paddingStart: 20,
    paddingEnd: 10,
    borderRadius: 6,
    borderWidth: 1,
  },
  label: { ...font(16), lineHeight: 19, flex: 1, paddingStart: 15 },
  help: { width: 'auto' },
});
