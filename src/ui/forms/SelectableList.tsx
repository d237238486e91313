/*
 * Draws a radio group of pressable bars from plain data. The list holds no choice of its own: it
 * compares each item's name with `currentSelect`, and a press hands the whole item to the caller,
 * who must pass the new name back before another bar is filled. Loading is passed down to the
 * bars, which then refuse presses. An empty list shows the given text in place of the bars.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { ListIndicator } from '#/ui/ListIndicator';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';

/** A choice in a bar: the chosen one is filled, the others say that they can be chosen. */
export function SelectableBar({
  label = '',
  subText = '',
  iconName = 'parking',
  isSelected = false,
  isLoading = false,
  onPress,
}: {
  label?: string;
  /**
   * Also joined to the spoken name: "Home" with "Zone A" is read as "Home, Zone A". Left empty,
   * the second line is not drawn at all.
   */
  subText?: string;
  iconName?: AnyIconName;
  isSelected?: boolean;
  isLoading?: boolean;
  onPress?: () => void;
}) {
  const t = useText();
  const { neutral, primary, immutable, irregular } = usePalette();
  // The chosen bar takes no press, so the callback does not fire again for the current choice.
  // While loading, the unchosen bars are disabled too and show a spinner where the word stood; the
  // chosen one looks the same as before.
  const canPress = !isSelected && !isLoading;
  const color = isSelected ? immutable.white : neutral.darkGray;
  return (
    <Press
      role="radio"
      aria-label={subText ? `${label}, ${subText}` : label}
      aria-checked={isSelected}
      aria-busy={isLoading}
      disabled={!canPress}
      onPress={() => onPress?.()}
      style={[
        styles.bar,
        isSelected
          ? { borderColor: primary.main, backgroundColor: primary.main }
          : { borderColor: neutral.borderGray, backgroundColor: neutral.white, boxShadow: EDGE },
      ]}
    >
      <SvgIcon name={iconName} size={25} color={isSelected ? immutable.white : primary.main} />
      <View style={{ flex: 1 }}>
        <Text numberOfLines={1} style={[font(14, 'medium'), { color }]}>
          {label}
        </Text>
        {!!subText && (
          <Text numberOfLines={1} style={[font(12), { color }]}>
            {subText}
          </Text>
        )}
      </View>
      {!isSelected &&
        (isLoading ? (
          <Spinner size={15} color={primary.main} />
        ) : (
          <Text style={[font(12), { color: irregular.primaryToWhiteColor }]}>
            {t('select').replace('...', '').toLowerCase()}
          </Text>
        ))}
    </Press>
  );
}

/**
 * `id` serves only as the React key and has to be unique among its siblings, while `name` decides
 * what is chosen: two items with the same name would both be filled.
 */
interface Selectable {
  id: string | number;
  name: string;
  iconName?: string;
  subText?: string;
}

/** A list of bars of which one is chosen, by its name. The page around it scrolls. */
export function SelectableList<Item extends Selectable>({
  data = [],
  currentSelect = '',
  onPress,
  isLoading = false,
  label = '',
  listEmptyText = '',
}: {
  data?: Item[];
  /**
   * Compared strictly with the names, not the ids. The default '' marks no bar unless an item has
   * an empty name.
   */
  currentSelect?: string;
  onPress?: (item: Item) => void;
  /** Nothing can be chosen for now. */
  isLoading?: boolean;
  /**
   * Names the group for screen readers in any case, but the visible heading is drawn only when
   * there are items under it.
   */
  label?: string;
  listEmptyText?: string;
}) {
  const { neutral } = usePalette();
  return (
    <View role="radiogroup" aria-label={label} style={{ width: '100%' }}>
      {data.length > 0 && !!label && (
        <Text
          role="heading"
          style={[
            font(16, 'medium'),
            styles.label,
            { color: neutral.darkGray, borderColor: neutral.lightGray },
          ]}
        >
          {label}
        </Text>
      )}
      {data.length === 0 && <ListIndicator show={false} text={listEmptyText} />}
      {data.map((item) => (
        <SelectableBar
          key={item.id}
          label={item.name}
          subText={item.subText}
          iconName={item.iconName || 'parking'}
          isSelected={item.name === currentSelect}
          isLoading={isLoading}
          onPress={() => onPress?.(item)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    // The edge drawn around it must not be cut by the list.
    marginHorizontal: 1,
    minHeight: 46,
    marginVertical: 5,
    paddingVertical: 7.5,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 6,
  },
  label: { marginBottom: 10, paddingStart: 15, paddingBottom: 10, borderBottomWidth: 1 },
});
