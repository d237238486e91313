/*
 * Shows a card of document links, each opened by its address. The caller's list is used if it has
 * entries, otherwise the standard pair from the app's configuration. Links without an address are
 * then dropped, and if none is left the card isn't drawn at all.
 */
import { StyleSheet, View } from 'react-native';
import { LoanDocuments } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import { t as textNow, useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useCard } from '#/ui/cards/useCard';

interface DocumentLink {
  /**
   * Shown as it stands, so it must be translated already. It is also the React key, so two links
   * of one card can't share it.
   */
  label: string;
  url?: string;
}

/** The two documents that every loan has. */
export const loanDocuments = (contract?: string, informationForm?: string): DocumentLink[] => [
  { label: textNow('contract'), url: contract },
  { label: textNow('information_form'), url: informationForm },
];

/** Links that open outside of the app; without any, the maker's standard documents. */
export function DocumentsToDownload({ customData = [] }: { customData?: DocumentLink[] }) {
  const t = useText();
  const card = useCard();
  // The number of entries decides, not their addresses: two entries without a url don't bring back
  // the standard documents, they leave the card out.
  const asked = customData.length
    ? customData
    : loanDocuments(LoanDocuments.contract, LoanDocuments.informationForm);
  const links = asked.filter(({ url }) => url);
  if (!links.length) return null;
  return (
    <View style={[card, styles.block]}>
      <SectionLabel label={`${t('documents_to_download')}:`} />
      {links.map(({ label, url }) => (
        <LinkButton
          key={label}
          label={label}
          onPress={() => void openAddress(url)}
          labelStyle={styles.label}
          style={styles.link}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', marginTop: 20, paddingHorizontal: 15, paddingBottom: 6 },
  link: { alignSelf: 'flex-start', marginStart: 15 },
  label: { fontSize: 15 },
});
