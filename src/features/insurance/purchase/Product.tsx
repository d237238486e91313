/*
 * Two cards for a product's form: an introduction beside the icon of its kind, and a list of
 * documents to download. Both take their frame from `useCard` and their grey from the palette. The
 * caller supplies the addresses, and a press on a document hands the matching one to
 * `openAddress`, so one list of labels serves the products alike.
 */
import { StyleSheet, View } from 'react-native';
import type { LIFE_INSURANCE_DOCUMENTS } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { InsuranceKind } from '../requests';

/** What the product is for, at the head of its first form. */
export function ProductIntro({ kind, children }: { kind: InsuranceKind; children: string }) {
  // `kind` doubles as the name of the icon, so a new kind of insurance needs an icon of the same
  // name.
  const { neutral } = usePalette();
  const card = useCard();
  return (
    <View style={[card, styles.intro]}>
      <SvgIcon name={kind} size={64} color={neutral.darkGray} />
      <Text style={[font(13), { flex: 1, color: neutral.darkGray }]}>{children}</Text>
    </View>
  );
}

/**
 * Pairs of a key in `addresses` and the label shown for it, in the order of the list. `as const`
 * keeps the keys as literals, so a key that the addresses lack doesn't compile.
 */
const DOCUMENTS = [
  ['terms', 'Ogólne Warunki Ubezpieczenia'],
  ['powerOfAttorney', 'Pełnomocnictwo Harvix'],
  ['productInfo', 'Dokument zawierający informacje o produkcie ubezpieczeniowym'],
  ['dataProcessingCard', 'Informacja o przetwarzaniu danych osobowych (Karta RODO)'],
] as const;

/**
 * The life product's constant only lends its type; travel passes addresses of its own, which must
 * have the same keys.
 */
export function ProductDocuments({ addresses }: { addresses: typeof LIFE_INSURANCE_DOCUMENTS }) {
  const { neutral } = usePalette();
  const card = useCard();
  return (
    <View style={[card, styles.documents]}>
      <View style={styles.title}>
        <Glyph name="download" size={22} color={neutral.darkGray} />
        <Text style={[font(16, 'medium'), { color: neutral.darkGray }]}>Dokumenty do pobrania:</Text>
      </View>
      {DOCUMENTS.map(([name, label]) => (
        <LinkButton
          key={name}
          label={label}
          onPress={() => void openAddress(addresses[name])}
          labelStyle={font(14)}
          style={styles.link}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { flexDirection: 'row', alignItems: 'center', gap: 15, padding: 15, marginBottom: 5 },
  documents: { marginTop: 20, padding: 15 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 5 },
  link: { alignSelf: 'stretch', paddingVertical: 5 },
});
