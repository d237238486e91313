/*
 * Lists three lenders as cards and opens the chosen one's own route. Two of them depend on flags
 * in the screen props: a flag that is off changes the note and takes the press handler away. The
 * third is offered regardless of flags. The row component has no separate "available" property,
 * but reads that from whether it was given a handler.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { useCard } from '#/ui/cards/useCard';
import { FormPage } from '#/ui/forms/FormPage';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { LetterBadge } from './LetterBadge';

/** Who lends: the outside lenders that the operator has switched on, and the maker. */
export function NewLoan() {
  const t = useText();
  // Number comes before Boolean because a flag may arrive as text: "0" becomes 0 and so false,
  // whereas Boolean("0") would be true. A missing config becomes NaN, which is false too.
  const hasAasa = useScreenProps((props) => Boolean(Number(props.aasaConfig?.aasaAvailable)));
  const hasNetCredit = useScreenProps((props) => Boolean(Number(props.netCreditConfig?.netCreditAvailable)));
  return (
    <FormPage contentContainerStyle={styles.page}>
      <Lender
        name="Aasa"
        note={t(hasAasa ? 'make_a_request' : 'aasa_loan_not_available')}
        onPress={hasAasa ? () => navigate('AasaNewLoan') : undefined}
      />
      <Lender
        name="NetCredit"
        note={t(hasNetCredit ? 'make_a_request' : 'net_credit_loan_not_available')}
        onPress={hasNetCredit ? () => navigate('NetCreditNewLoan') : undefined}
      />
      <Lender name="Harvix" note={t('more__menu_cash_loan')} onPress={() => navigate('HarvixLoan')} />
    </FormPage>
  );
}

/**
 * The handler doubles as the on/off switch. Without it the card is disabled and loses its chevron,
 * so the note is what tells the reader why nothing happens.
 */
function Lender({ name, note, onPress }: { name: string; note: string; onPress?: () => void }) {
  const { neutral } = usePalette();
  return (
    <Press disabled={!onPress} onPress={onPress} style={[useCard(), styles.lender]}>
      <LetterBadge letter={name[0]} />
      <View style={styles.words}>
        <Text style={[font(18, 'semiBold'), { color: neutral.darkGray }]}>{name}</Text>
        <Text style={[font(13), { color: neutral.infoGray }]}>{note}</Text>
      </View>
      {onPress && <Glyph name="chevron-right" />}
    </Press>
  );
}

/**
 * `words` takes the free width, which pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  lender: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 84, padding: 15 },
  words: { flex: 1 },
});
