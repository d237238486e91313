/*
 * Shows a company's logo, name and description, and below them the ways to reach it.
 * VoucherCompanyCard puts the address and the phone number into text, and ContactRow draws each
 * line, as a link if it is given something to open.
 */
import { Image, StyleSheet, View } from 'react-native';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, useLinkText, usePalette } from '#/ui/theme';
import type { Company } from '../requests';

export function VoucherCompanyCard({ data: { logo, name, description, url, address } }: { data: Company }) {
  const t = useText();
  const card = useCard();
  const { neutral, other } = usePalette();
  const letters = { color: neutral.darkGray };
  // The address may be null or absent. Destructuring null would throw, so an empty object takes
  // its place and each part becomes undefined.
  const { address: street, house_number, apartment_number, city, mobile_phone } = address ?? {};
  // Absent parts vanish together with their separators: street Polna, house 5 and apartment 3 give
  // "Polna 5 / 3", and without the apartment "Polna 5".
  const line = [street, house_number, apartment_number && `/ ${apartment_number}`].filter(Boolean).join(' ');
  // The website row needs a url, while the address and phone rows stay even when their value is
  // missing. Without a number the phone row gets no link. With one, the spaces are taken out for
  // dialling: "12 34 56" opens tel:123456.
  return (
    <View style={[card, styles.card]}>
      {logo ? <Image aria-hidden source={{ uri: logo }} resizeMode="contain" style={styles.logo} /> : null}
      <Text role="heading" aria-level={2} style={[styles.heading, letters]}>
        {name}
      </Text>
      <Text style={[font(14), letters]}>{description}</Text>
      <View style={styles.contact}>
        <Text style={[styles.heading, letters]}>{`${t('contact')}:`}</Text>
        {url ? (
          <ContactRow icon="website" color={other.talvekGreen} text={t('website')} address={url} />
        ) : null}
        <ContactRow icon="house" color={other.talvekRed} text={`${t('address')}: ${line}\n${city ?? ''}`} />
        <ContactRow
          icon="phoneTalvek"
          color={other.talvekBlue}
          text={`${t('phone_number')}: ${mobile_phone ?? ''}`}
          address={mobile_phone && `tel:${mobile_phone.replace(/\s/g, '')}`}
        />
      </View>
    </View>
  );
}

function ContactRow({
  icon,
  color,
  text,
  address,
}: {
  icon: IconName;
  color: string;
  text: string;
  /**
   * What a press opens, such as a web page or a tel: link. Absent or empty, the row is plain text.
   */
  address?: string;
}) {
  const { neutral } = usePalette();
  const link = useLinkText();
  const content = (
    <>
      <SvgIcon name={icon} size={20} color={color} />
      <Text style={[font(14), styles.text, address ? link : { color: neutral.darkGray }]}>{text}</Text>
    </>
  );
  // Only a row that opens something is a Press with the role of a link, so screen readers don't
  // announce a link that leads nowhere.
  return address ? (
    <Press role="link" onPress={() => void openAddress(address)} style={styles.row}>
      {content}
    </Press>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

/**
 * The row's text takes the width left beside the icon, so a long address wraps instead of running
 * out of the card.
 */
const styles = StyleSheet.create({
  card: { gap: 10, margin: 10, padding: 15, borderRadius: 12 },
  logo: { width: '100%', height: 70 },
  heading: { ...font(18, 'medium'), textAlign: 'center' },
  contact: { paddingTop: 10, borderTopWidth: 1, borderColor: EDGE_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1 },
});
