/*
 * Shows the chosen category in a box that opens a sheet of groups and their categories. Opening
 * the sheet starts a load each time, and the result stays in state for the next opening. A pick is
 * reported through onSelect and closes the sheet. The choice itself isn't kept here: the parent
 * has to pass its text back as the value.
 */
import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Field } from '#/ui/forms/Field';
import { PickerBox } from '#/ui/forms/PickerBox';
import { PickerSheet } from '#/ui/forms/PickerSheet';
import { borderColor, type FieldValidity } from '#/ui/forms/validity';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useCategoryTexts } from './categoryTexts';
import { type Categories, loadCategories } from './requests';

/**
 * The display decides what onSelect receives: two arguments for a group, four for a category. The
 * props stay together in one rest object, so that checking display also narrows the type of
 * onSelect.
 */
type Choice =
  | {
      display?: 'all';
      /**
       * The first two are the names as loaded, the last two the texts the user sees.
       */
      onSelect?: (group: string, category: string, groupText: string, categoryText: string) => void;
    }
  | { display: 'groups'; onSelect?: (group: string, groupText: string) => void };

/** The field in which a category of spending is picked, or only a group of them. */
export function FormElementCategory({
  label = '',
  value,
  placeholder,
  isValid = 'empty',
  required = false,
  editable = true,
  style,
  ...choice
}: Choice & {
  label?: string;
  /** The text of what is chosen. */
  value?: string;
  placeholder?: string;
  isValid?: FieldValidity;
  required?: boolean;
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const texts = useCategoryTexts();
  const palette = usePalette();
  const { neutral, other } = palette;
  const [isOpen, setIsOpen] = useState(false);
  // Set by a pick alone; opening the sheet and closing it again leaves the field untouched.
  const [wasTouched, setWasTouched] = useState(false);
  // Undefined until a load succeeds for the first time, and never cleared afterwards.
  const [categories, setCategories] = useState<Categories>();
  const [hasFailed, setHasFailed] = useState(false);

  // The user may have added categories of their own since; meanwhile the list of last time is shown.
  const load = async () => {
    // Cleared before the wait, so that a retry shows the loading overlay in place of the failure.
    setHasFailed(false);
    const loaded = await loadCategories();
    // A failed load keeps the earlier list. As the sheet looks for categories first, the failure
    // shows only when there has never been a list.
    if (loaded) setCategories(loaded);
    else setHasFailed(true);
  };
  const open = () => {
    // The sheet opens without waiting for the answer and shows the earlier list or the overlay
    // until then.
    setIsOpen(true);
    void load();
  };
  // The name serves as the key and has to be unique only among its siblings: two groups may hold
  // the same category name, since each group has its own View.
  const entry = (name: string, text: string, select: () => void) => (
    <Press
      key={name}
      onPress={() => {
        select();
        setWasTouched(true);
        setIsOpen(false);
      }}
      style={[styles.entry, { borderColor: neutral.light }]}
    >
      <Text style={[font(16), { flex: 1, color: neutral.darkGray }]}>{text}</Text>
      <Glyph name="chevron-right" size={16} color={neutral.infoGray} />
    </Press>
  );
  const entriesOf = ([group, names]: [string, string[]]) => {
    const groupText = texts.group(group);
    // Here the group itself is the row to press, and its categories aren't listed. Otherwise the
    // group is just a heading above them.
    if (choice.display === 'groups')
      return entry(group, groupText, () => choice.onSelect?.(group, groupText));
    return (
      <View key={group}>
        <Text
          role="heading"
          aria-level={2}
          style={[font(16, 'semiBold'), styles.group, { color: neutral.black }]}
        >
          {groupText}
        </Text>
        {names.map((name) =>
          entry(name, texts.category(name), () =>
            choice.onSelect?.(group, name, groupText, texts.category(name)),
          ),
        )}
      </View>
    );
  };

  // An optional field without a value counts as empty whatever the parent says: isValid={true}
  // then shows the caret, not the check. With a value, or when required, the parent's verdict
  // stands.
  const validity = value || required ? isValid : 'empty';
  return (
    <Field label={label} style={style}>
      <PickerBox
        label={label}
        shown={value || placeholder || t('select')}
        color={neutral.darkGray}
        border={borderColor(palette, { isValid: validity, required, touched: wasTouched })}
        isOpen={isOpen}
        isDisabled={!editable}
        onPress={open}
      >
        {validity === true ? (
          <Glyph name="check" size={18} color={other.green} />
        ) : (
          <Glyph name="caretdown" size={20} color={neutral.darkGray} />
        )}
      </PickerBox>
      <PickerSheet isTall isVisible={isOpen} onClose={() => setIsOpen(false)} label={label || t('select')}>
        <View style={{ flex: 1 }}>
          {categories ? (
            <ScrollView contentContainerStyle={styles.list}>
              {Object.entries(categories).map(entriesOf)}
            </ScrollView>
          ) : hasFailed ? (
            <LoadFailure mayBeOffline onRetry={load} />
          ) : (
            <LoadingOverlay />
          )}
        </View>
      </PickerSheet>
    </Field>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20 },
  group: { paddingTop: 20, paddingBottom: 4 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: 1,
  },
});
