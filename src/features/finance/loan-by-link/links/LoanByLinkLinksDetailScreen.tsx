/*
 * Shows one payment link: its data, its address as selectable text and as a QR code, and buttons
 * to share or edit it. Pressing the small code sets `isLarge`, which opens the same code in a
 * floating layer. The shop's ids and permissions arrive with the link; `may` checks them, and they
 * travel on to the edit form.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { share } from '#/app/services/files';
import { priceText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { QrCode } from '#/ui/codes/QrCode';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { ButtonPair, DetailPage, Facts } from '../DetailPage';
import { getStatusLabel, type InCompany, may } from '../panel';
import type { PayLink } from '../requests';

/**
 * `shop` is what remains of the props without `item`: ids and permissions. It is not `item.shop`,
 * which is read here for the shop's name.
 */
export default function LoanByLinkLinksDetailScreen({ item, ...shop }: InCompany & { item: PayLink }) {
  const t = useText();
  const { neutral } = usePalette();
  // Sizes the large code: in a frame 390 wide it is 350, which leaves 20 on either side when
  // centred.
  const { width } = useFrameSize();
  const [isLarge, setIsLarge] = useState(false);
  const shrink = () => setIsLarge(false);
  // `isEdit` and `paylinkUuid` belong together, since the form passes the uuid on only when
  // `isEdit` is set. `item` supplies the form's first values.
  const edit = () => navigate('LoanByLinkAddLink', { ...shop, item, paylinkUuid: item.uuid, isEdit: true });
  // Without `PAY_LINK_UPDATE` the second entry of the pair is `false`, and the share button takes
  // the full width. The large code is itself a pressable that closes the layer, as
  // `onRequestClose` does.
  return (
    <DetailPage>
      <Facts
        facts={[
          [t('shop'), item.shop?.name],
          [t('status'), getStatusLabel('loan_by_link__statuses__', item.status)],
          [t('loan_by_link__product_service'), item.order_info],
          [t('amount'), priceText(item.order_total, item.currency)],
          [t('valid_to'), item.valid_to],
        ]}
      />
      <InfoSumUp label={t('loan_by_link__link_basic')} />
      <Text selectable style={[styles.link, { color: neutral.darkGray }]}>
        {item.link}
      </Text>
      <InfoSumUp label={t('loan_by_link__link_qr')} />
      <Press aria-label={t('loan_by_link__link_qr')} onPress={() => setIsLarge(true)} style={styles.code}>
        <QrCode value={item.link} size={100} />
      </Press>
      <ButtonPair
        buttons={[
          { label: t('share'), inverted: true, onPress: () => void share(item.link, 'LoanByLink link') },
          may(shop, 'PAY_LINK_UPDATE') && { label: t('edit'), onPress: edit },
        ]}
      />
      <Floating isVisible={isLarge} onRequestClose={shrink} place="center" label={t('loan_by_link__link_qr')}>
        <Press aria-label={t('close')} onPress={shrink}>
          <QrCode value={item.link} size={width - 40} />
        </Press>
      </Floating>
    </DetailPage>
  );
}

const styles = StyleSheet.create({
  link: { ...font(14), paddingHorizontal: 20 },
  code: { alignSelf: 'center', marginBottom: 10 },
});
