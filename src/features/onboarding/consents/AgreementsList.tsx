/*
 * Draws a card with a tickable row for each visible consent and keeps no state: a tick makes a new
 * list, which goes to the parent and comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';
import { replaceHtmlTagAgreement } from '#/ui/blocks/agreementText';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { usePalette } from '#/ui/theme';
import { type Agreement, agreementText } from './agreements';

/** Consents to tick. Their owner keeps them and gets the whole list with every change. */
export function AgreementsList({
  agreements,
  onChange,
  hasAllTypes = false,
}: {
  agreements: Agreement[];
  onChange: (agreements: Agreement[]) => void;
  /** Members see those of the type "agreements" only. */
  hasAllTypes?: boolean;
}) {
  const { neutral } = usePalette();
  // The filter only hides. `onChange` maps over the unfiltered list, so consents of other types
  // stay in it unchanged. Comparing by identity works because filtering keeps the same objects.
  // `Number` comes before `Boolean` because the text '0' would count as true by itself.
  return agreements
    .filter(({ type }) => hasAllTypes || type === 'agreements')
    .map((shown) => (
      <View
        key={shown.uuid}
        style={[styles.card, { backgroundColor: neutral.white, borderColor: neutral.borderGray }]}
      >
        <AgreementRow
          content={replaceHtmlTagAgreement(agreementText(shown))}
          value={Number(shown.value)}
          required={Boolean(Number(shown.required))}
          onChangeValue={(isGiven) =>
            onChange(agreements.map((one) => (one === shown ? { ...shown, value: isGiven ? 1 : 0 } : one)))
          }
        />
      </View>
    ));
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 12, borderWidth: 1 },
});
