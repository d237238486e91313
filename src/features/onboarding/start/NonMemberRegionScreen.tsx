/*
 * Asks for the country and turns it into a way of logging in. On opening, prepare reads the
 * remembered mode and goes straight on if there is one, then fills the list from offered. The
 * search only narrows what is shown, and a press on a row stores the mode before it leads to the
 * login screen. A change of the language calls offered again, because the names and their order
 * depend on it.
 */
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { Common } from '#/app/services/common';
import { Country, type CountryRecord } from '#/app/services/country';
import { useNavigation } from '#/app/services/navigation';
import type { LoginMode } from '#/app/services/screenProps';
import { walletStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { Device } from '#/platform/device/device';
import { Glyph } from '#/ui/artwork/Glyph';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { LanguageBar } from './LanguageBar';

/**
 * The login screen for each mode that can be remembered. The keys are also what choose writes to
 * the storage.
 */
const LOGINS = { sms: 'NonMemberPhone', social: 'NonMemberSocial' } as const;

/** By name, but first the one that is likely to be the user's own: that of the device, or else the operator's. */
async function offered(): Promise<CountryRecord[]> {
  // Without a code the lookup is made with an empty text, and if it finds nothing the default
  // country takes its place.
  const code = (await Device.getCountryCode()) ?? '';
  // If there is no default country either, this is undefined, no record matches it, and the list
  // stays in the order of the names.
  const first = (Country.getCountryByIso3166Code(code) ?? Country.getDefaultCountry())?.iso3166Code;
  const countries = Country.getCountries();
  // Its result isn't used: the order by name rests on the array being sorted in place. It has to
  // come before the sort below, which moves only one country.
  Common.sortAscArrayOfObjects(countries, 'nameI18n');
  // With 'PL' as the first code, Germany against Poland gives 1 - 0 = 1, so Poland goes ahead. Two
  // others give 0 and keep their order by name, since the sort is stable.
  return countries.sort(
    (one, other) => Number(other.iso3166Code === first) - Number(one.iso3166Code === first),
  );
}

/**
 * The line break keeps a search from matching across the end of one name and the start of the
 * other. An empty search is found in every country, and " pol " finds Poland.
 */
const isFound = ({ nameI18n, nameOrigin }: CountryRecord, words: string) =>
  `${nameI18n}\n${nameOrigin}`.toLowerCase().includes(words.toLowerCase().trim());

/** Where the user lives decides how they log in. It is asked once; after that the answer is remembered. */
export default function NonMemberRegionScreen({ isLogin = true }: { isLogin?: boolean }) {
  const t = useText();
  const { neutral } = usePalette();
  const { top } = useInsets();
  const navigation = useNavigation();
  const [countries, setCountries] = useState<CountryRecord[]>();
  const [search, setSearch] = useState('');

  const prepare = async () => {
    const mode = await walletStorage.read<LoginMode>('loginMode');
    // ChangeCountry removes the mode before it comes here; otherwise this line would send the user
    // straight back. The focus is checked because the storage has been awaited. Only the mode is
    // stored, so no area code goes along on this way.
    if (mode && LOGINS[mode] && navigation.isFocused()) navigation.navigate(LOGINS[mode], { isLogin });
    // Runs after a jump to the login too, so that the list is there if the user returns to this
    // screen while it is still mounted.
    setCountries(await offered());
  };
  useOpening(() => void prepare());

  const choose = async ({ loginMode, areaCode }: CountryRecord) => {
    // Whatever isn't 'social', a missing mode included, is a login by SMS, so LOGINS has an entry
    // for the result.
    const mode = loginMode === 'social' ? 'social' : 'sms';
    // Kept before leaving: the next start reads it, here and in IntroduceScreen, which tries the
    // social login only for 'social'.
    await walletStorage.keep('loginMode', mode);
    navigation.navigate(LOGINS[mode], { isLogin, areaCode: String(areaCode) });
  };

  // Nothing is drawn until the first list has come. The hooks stand above this return, as React
  // needs the same ones at each render.
  if (!countries) return null;
  // Filtered from the full list each time, so a shorter search brings countries back, in their old
  // order.
  const found = countries.filter((country) => isFound(country, search));
  return (
    <View style={[styles.page, { paddingTop: 24 + top }]}>
      <Text role="heading" style={[font(24, 'semiBold'), styles.title, { color: neutral.darkGray }]}>
        {t('choose_a_country')}
      </Text>
      <SearchHeader placeholder={t('search')} filterList={setSearch} style={styles.search} />
      <FlatList
        data={found}
        keyExtractor={({ iso3166Code }) => iso3166Code}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        initialNumToRender={12}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <Text style={[font(14), styles.nothing, { color: neutral.infoGray }]}>
            {t('more__nothing_found')}
          </Text>
        }
        renderItem={({ item }) => <CountryRow country={item} onPress={() => choose(item)} />}
      />
      <LanguageBar onChange={() => offered().then(setCountries)} />
    </View>
  );
}

/**
 * The name takes the width that is left and may wrap to a second line, so the flag and the chevron
 * stay at the edges.
 */
function CountryRow({ country, onPress }: { country: CountryRecord; onPress: () => void }) {
  const { neutral, primary } = usePalette();
  return (
    <Press
      aria-label={country.nameI18n}
      onPress={onPress}
      style={[styles.row, { backgroundColor: neutral.white, borderColor: neutral.light }]}
    >
      <Image source={country.flag} style={[styles.flag, { borderColor: neutral.light }]} />
      <Text numberOfLines={2} style={[font(16), styles.name, { color: neutral.darkGray }]}>
        {country.nameI18n}
      </Text>
      <Glyph name="chevron-right" color={primary.main} />
    </Press>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { textAlign: 'center', paddingHorizontal: 20 },
  search: { paddingHorizontal: 20 },
  list: { paddingHorizontal: 20, paddingBottom: 12, gap: 8 },
  nothing: { padding: 20, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 12,
  },
  flag: { width: 40, height: 30, borderWidth: 1, borderRadius: 5 },
  name: { flex: 1 },
});
