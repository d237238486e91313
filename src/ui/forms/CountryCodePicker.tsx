/*
 * Shows a country's code or currency as a button, and opens a sheet with a searchable list to take
 * another from. The button keeps whether the sheet is open and the records it read on opening; the
 * list keeps the search text. A pressed row hands its whole record up, the sheet closes, and the
 * owner gets the record through `onSelect`. The text on the button comes from `value`, so it
 * changes only when the owner passes a new one.
 */
import { useState } from 'react';
import { FlatList, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Common } from '#/app/services/common';
import { Country, type CountryRecord } from '#/app/services/country';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, useLinkText, usePalette } from '#/ui/theme';
import { PickerSheet } from './PickerSheet';
import { SearchHeader } from './SearchHeader';

/**
 * These are also names of fields in a country's record: the list reads `item[type]`, so a new kind
 * needs a field of the same name.
 */
type Kind = 'areaCode' | 'iso3166Code' | 'monetaryUnit';

/**
 * Only the area code gets a plus, so 41 becomes "+41" while "EUR" stays as it is. For the other
 * kinds a missing code becomes an empty text.
 */
const codeText = (kind: Kind, code: string | number | undefined) =>
  kind === 'areaCode' ? `+${code}` : String(code ?? '');

/** A country as its area code, its own code or its currency; a press opens the list of all. */
export function CountryCodePicker({
  type = 'areaCode',
  mode = 'countries',
  value,
  onSelect,
  disabled,
  fontSize = 16,
  style,
}: {
  type?: Kind;
  /** What is offered before anything is searched for. A search always goes through the countries. */
  mode?: 'countries' | 'prefixes';
  value?: number | string;
  /** Gets the whole record. */
  onSelect?: (country: CountryRecord) => void;
  /**
   * Leaves the bare text, without press, arrow or sheet.
   */
  disabled?: boolean;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  // Empty until the first opening, so a form with several of these doesn't read the directory for
  // each of them just to be drawn.
  const [countries, setCountries] = useState<CountryRecord[]>([]);
  // Zero is let through on purpose, as it would otherwise count as missing.
  const shown = value || value === 0 ? codeText(type, value) : '';

  // Reads the records anew on each opening, and sets them together with the open state so that the
  // sheet doesn't appear with an old list.
  const open = () => {
    setCountries(type === 'monetaryUnit' ? Country.getMonetaryUnites() : Country.getCountries());
    setIsOpen(true);
  };
  const { color } = useLinkText();
  const text = [font(fontSize, 'medium'), { color: disabled ? neutral.infoGray : color }];
  if (disabled) {
    return (
      <View style={[styles.button, style]}>
        <Text style={text}>{shown}</Text>
      </View>
    );
  }
  return (
    <>
      <Press
        role="combobox"
        aria-label={t(type === 'monetaryUnit' ? 'more__currency' : 'more__country')}
        accessibilityValue={{ text: shown }}
        aria-expanded={isOpen}
        onPress={open}
        style={[styles.button, style]}
      >
        <Text style={text}>{shown}</Text>
        <Glyph name="chevron-down" size={20} color={primary.main} />
      </Press>
      <PickerSheet isVisible={isOpen} onClose={() => setIsOpen(false)} label={t('choose_a_country')} isTall>
        <CountryList
          type={type}
          value={value}
          countries={countries}
          offered={mode === 'prefixes' ? Country.getPrefixes() : countries}
          onPick={(country) => {
            // The sheet is closed before the owner hears of the choice, so whatever the owner does
            // next doesn't depend on it.
            setIsOpen(false);
            onSelect?.(country);
          }}
        />
      </PickerSheet>
    </>
  );
}

function CountryList({
  type,
  value,
  countries,
  offered,
  onPick,
}: {
  type: Kind;
  /**
   * Compared as text with each row's code, so the number 41 and the string "41" mark the same row.
   * Countries that share a code are all marked.
   */
  value?: number | string;
  /**
   * What a search goes through, even when `offered` holds something else.
   */
  countries: CountryRecord[];
  offered: CountryRecord[];
  onPick: (country: CountryRecord) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // In the directory's order, common countries first; a search puts them in the order of their names.
  const [search, setSearch] = useState<string>();
  let found = offered;
  // Undefined means that no search text has been reported yet. An empty text is already a search:
  // it matches each name, and the list shows the countries sorted by name.
  if (search !== undefined) {
    const words = search.toLowerCase();
    // The filter makes a new array, and this matters because the sort works in place: sorting
    // `countries` itself would change the state above and lose the directory's order.
    found = countries.filter((country) => (country.nameI18n ?? '').toLowerCase().includes(words));
    Common.sortAscArrayOfObjects(found, 'nameI18n');
  }
  // Rows are keyed by the country's own code whatever the type, since area codes and currencies
  // can be shared by several countries.
  return (
    <>
      <SearchHeader placeholder={t('choose_a_country')} filterList={setSearch} />
      <FlatList
        data={found}
        keyExtractor={(country) => country.iso3166Code}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={15}
        ListEmptyComponent={
          <Text style={[font(14), { padding: 20, textAlign: 'center', color: neutral.infoGray }]}>
            {t('more__nothing_found')}
          </Text>
        }
        renderItem={({ item }) => (
          <Press
            aria-label={`${item.nameI18n}, ${codeText(type, item[type])}`}
            aria-selected={String(item[type]) === String(value)}
            onPress={() => onPick(item)}
            style={[styles.row, { borderColor: neutral.light }]}
          >
            <Image source={item.flag} style={[styles.flag, { backgroundColor: neutral.light }]} />
            <Text style={[font(14), { width: 48, color: neutral.darkGray }]}>
              {codeText(type, item[type])}
            </Text>
            <View style={{ flex: 1 }}>
              <Text numberOfLines={1} style={[font(14), { color: neutral.darkGray }]}>
                {item.nameI18n}
              </Text>
              <Text numberOfLines={1} style={[font(11), { color: neutral.infoGray }]}>
                {item.nameOrigin}
              </Text>
            </View>
          </Press>
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, gap: 4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    marginHorizontal: 20,
    paddingVertical: 6,
    borderBottomWidth: 1,
  },
  // White flags need an edge on a white page.
  flag: { width: 40, height: 30, borderRadius: 5, borderWidth: 1, borderColor: EDGE_COLOR },
});
