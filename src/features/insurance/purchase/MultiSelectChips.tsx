/*
 * Lets the user pick several texts from a dropdown and shows the picked ones as chips below it.
 * The caller owns the choice through `values` and `onChange`; the component itself keeps only the
 * order in which the texts are listed. A pick goes up as a longer array and comes back as props,
 * upon which the text drops out of the list. A removal sends a shorter array, and the text is
 * listed again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SelectField } from '#/ui/forms/SelectField';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Several of some texts. What is chosen leaves the list and becomes a chip; a removed chip comes last in the list. */
export function MultiSelectChips({
  label,
  data,
  values,
  onChange,
}: {
  label: string;
  data: string[];
  values: string[];
  onChange: (values: string[]) => void;
}) {
  const t = useText();
  const { primary } = usePalette();
  // `data` only seeds the order on the first render; a later change of the prop isn't picked up
  // while the component stays mounted.
  const [order, setOrder] = useState(data);
  // Derived anew at each render: with the order A, B, C and B among `values`, the list offers A
  // and C.
  const available = order.filter((value) => !values.includes(value));

  const remove = (removed: string) => {
    const others = (list: string[]) => list.filter((value) => value !== removed);
    // Removing the chip A from the order A, B, C gives B, C, A. It is taken out before it is
    // appended, so that it isn't listed twice.
    setOrder([...others(order), removed]);
    onChange(others(values));
  };

  return (
    <View>
      <SelectField
        label={label}
        labelPick="Wybierz..."
        items={available.map((value) => ({ value, label: value }))}
        selectedValue={null}
        isDisabled={!available.length}
        onValueChange={(value) => onChange([...values, value])}
      />
      <View style={styles.chips}>
        {values.map((value) => (
          <View key={value} style={[styles.chip, { borderColor: primary.main }]}>
            <Text style={[styles.text, { color: primary.main }]}>{value}</Text>
            <Press
              aria-label={`${t('delete')}: ${value}`}
              onPress={() => remove(value)}
              style={styles.remove}
            >
              <Glyph name="times" size={16} color={primary.main} />
            </Press>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    paddingStart: 16,
    borderWidth: 1,
    borderRadius: 22,
    // In both themes: yellow can't be read on white.
    backgroundColor: '#000',
  },
  text: { ...font(13), flexShrink: 1, paddingVertical: 4 },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
