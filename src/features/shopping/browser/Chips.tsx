import { ScrollView, StyleSheet } from 'react-native';
import type { PersonalData } from '#/app/services/personalData';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const FIELDS = [
  'email',
  'mobilePhone',
  'firstName',
  'lastName',
  'city',
  'address',
  'houseNumber',
  'apartmentNumber',
] as const;

/** In a browser a press would take the focus from the field that it is meant for. */
const KEEPS_FOCUS: object = { onMouseDown: (event: Event) => event.preventDefault() };

/** What shops ask of a customer, each to be typed by one press. */
export function Chips({ data, onType }: { data: PersonalData; onType: (text: string) => void }) {
  const { primary, immutable } = usePalette();
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      style={styles.strip}
      contentContainerStyle={styles.chips}
      {...KEEPS_FOCUS}
    >
      {FIELDS.filter((field) => data[field]).map((field) => (
        <Press
          key={field}
          onPress={() => onType(String(data[field]))}
          style={[styles.chip, { backgroundColor: primary.main }]}
        >
          <Text style={[font(14, 'semiBold'), { color: immutable.white }]}>{data[field]}</Text>
        </Press>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // It begins behind the floating help.
  strip: { flexGrow: 0, flexShrink: 0, height: 60, marginStart: 62 },
  chips: { alignItems: 'center', gap: 8, paddingEnd: 10 },
  chip: {
    minWidth: 44,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
