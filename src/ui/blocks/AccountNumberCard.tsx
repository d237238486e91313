/*
 * Shows an account number in readable groups, with a copy icon and a line of explanation. The
 * grouping is for the eye alone: the clipboard and the screen reader label get the number as it
 * was passed in. The size of the text depends on the width of the phone frame, and the card look
 * can be left out when the block already stands inside another card.
 */
import { StyleSheet, View } from 'react-native';
import { copyText } from '#/app/services/clipboard';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** "61 1090 1014 ...": two digits, then groups of four. */
export const inGroups = (accountNumber: string | number): string => {
  const digits = String(accountNumber);
  // "6110901014" gives "61", then "1090" and "1014". A last group may be shorter, so "6110905"
  // becomes "61 1090 5". With two digits or fewer, match finds nothing and returns null, and the
  // empty list stands in for it. Spaces in the input would count as characters and shift the
  // groups.
  return [digits.slice(0, 2), ...(digits.slice(2).match(/.{1,4}/g) ?? [])].join(' ');
};

/** The user's own account number; a press copies it. */
export function AccountNumberCard({
  accountNumber,
  label,
  borderless,
}: {
  /**
   * Long numbers should come as strings, since a JavaScript number loses digits beyond 2^53 and
   * drops leading zeros.
   */
  accountNumber: string | number;
  label?: string;
  /**
   * Drops the card style and the side padding; the vertical padding stays.
   */
  borderless?: boolean;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const card = useCard();
  const { width } = useFrameSize();
  const copy = () => copyText(String(accountNumber), `${t('account_number')} ${t('has_been_copied')}`);
  const text = { color: neutral.darkGray };
  return (
    <View style={{ width: '100%', marginVertical: 10 }}>
      {!!label && <Text style={[font(16, 'medium'), text, { marginBottom: 5 }]}>{label}</Text>}
      <View style={[{ paddingVertical: 15 }, !borderless && [card, { paddingHorizontal: 15 }]]}>
        <Text style={[font(14), text]}>{t('your_account_number')}:</Text>
        <Press
          aria-label={`${t('more__copy')}: ${accountNumber}`}
          onPress={() => void copy()}
          style={styles.number}
        >
          <Text
            adjustsFontSizeToFit
            numberOfLines={2}
            style={[font(width < 390 ? 15 : 16, 'medium'), text, { flexShrink: 1 }]}
          >
            {inGroups(accountNumber)}
          </Text>
          <SvgIcon name="copy" size={22} color={primary.main} />
        </Press>
        <Text style={[font(12), { color: neutral.infoGray }]}>
          {t('account_top_up__personal_account_top_up_info')}
        </Text>
      </View>
    </View>
  );
}

/**
 * The minimum height of 44 keeps the row easy to press even when the number is one short line.
 */
const styles = StyleSheet.create({
  number: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 44,
  },
});
