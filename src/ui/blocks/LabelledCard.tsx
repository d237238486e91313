/*
 * Frames its children in a card, with the label in a pill across the top edge and an optional edit
 * button at the bottom. Box and pill share the same card style, and each adds its own measures
 * after it so that these win. The caller's style comes last and can override the box.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A card whose name stands on its upper edge. */
export function LabelledCard({
  label,
  children,
  editable,
  onEditPress,
  style,
}: {
  label?: string;
  children?: ReactNode;
  /** Shows the button that edits what the card holds. */
  editable?: boolean;
  /**
   * Used only while editable is set, since the button doesn't exist otherwise.
   */
  onEditPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Some callers give it; the card shows none. */
  icon?: string;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  return (
    <View style={[card, styles.box, style]}>
      <View style={[card, styles.pill]}>
        <Text
          numberOfLines={1}
          style={[font(14, 'medium'), { color: neutral.darkGray, textAlign: 'center' }]}
        >
          {label}
        </Text>
      </View>
      {children}
      {editable && (
        <ButtonNext
          inverted
          label={t('edit')}
          onPress={onEditPress}
          style={{ width: '60%', height: 44, alignSelf: 'center' }}
          textStyle={{ fontSize: 18 }}
        />
      )}
    </View>
  );
}

/**
 * The pill is 30 high and pulled up by 15, so half of it stands above the box. The box's vertical
 * margin of 15 leaves room for that half. Top padding passed in style would push the pill down
 * into the card, and hidden overflow would cut off its upper half.
 */
const styles = StyleSheet.create({
  box: {
    width: '100%',
    minHeight: 120,
    marginVertical: 15,
    paddingHorizontal: 20,
    paddingBottom: 10,
  },
  pill: {
    width: '70%',
    height: 30,
    marginTop: -15,
    marginBottom: 10,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 0.4,
    borderRadius: 15,
  },
});
