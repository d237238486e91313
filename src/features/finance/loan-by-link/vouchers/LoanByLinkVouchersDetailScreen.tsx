/*
 * Shows one voucher offer with its pictures, terms and redeem address. The offer arrives whole in
 * the params, so nothing is loaded here, and the same params travel on to the codes and to the
 * edit form. Rows that depend on a condition are passed to rowsOf as false when it fails. The
 * buttons need the TALVEK_UPDATE right.
 */
import { isAmount } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { ButtonPair, DetailPage, rowsOf } from '../DetailPage';
import { getStatusLabel, type InCompany, may } from '../panel';
import type { ShopVoucherOffer } from '../requests';
import { addressText, monthsWord } from '../rules';
import { PictureStrip } from './PictureStrip';

export default function LoanByLinkVouchersDetailScreen(params: InCompany & { item: ShopVoucherOffer }) {
  const t = useText();
  const { item } = params;
  // Decides three rows together: the yes or no of limited availability, and the first and last
  // day.
  const hasDays = !!item.use_date_available;
  // No list gives undefined and an empty one gives an empty text; the row is left out for both.
  // Names A and B give "A, B".
  const categories = item.talvek_categories?.map(({ name }) => name).join(', ');
  return (
    <DetailPage>
      <ImageHeader imageUrl={item.image} label={item.title} descriptionData={[item.description]} />
      <PictureStrip pictures={item.images ?? []} />
      <InfoSumUp
        wrapperStyle={{ paddingHorizontal: 0 }}
        sumUpData={rowsOf([
          [t('status'), getStatusLabel('loan_by_link__statuses__', item.status)],
          [
            t('loan_by_link__voucher_availablity'),
            `${item.code_valid_months} ${t(monthsWord(item.code_valid_months))}`,
          ],
          [t('loan_by_link__voucher_limited_availablity'), t(hasDays ? 'yes' : 'no')],
          hasDays && [t('valid_from'), item.start_available],
          hasDays && [t('valid_to'), item.end_available],
          [t('price'), item.value_formatted],
          isAmount(item.old_price) && [t('old_price'), item.old_value_formatted],
          !!categories && [t('categories'), categories],
          [t('loan_by_link__highlighted'), t(item.highlighted ? 'yes' : 'no')],
        ])}
      />
      {item.address && (
        <InfoSumUp
          infoData={[{ label: t('voucher_redeem_address'), description: addressText(item.address) }]}
        />
      )}
      {may(params, 'TALVEK_UPDATE') && (
        <ButtonPair
          buttons={[
            { label: t('codes'), onPress: () => navigate('LoanByLinkVouchersCodes', params) },
            {
              label: t('edit'),
              inverted: true,
              // The list screen opens this form with an item too, to create a similar offer;
              // isEdit is what tells the two apart.
              onPress: () => navigate('LoanByLinkAddVoucher', { ...params, isEdit: true }),
            },
          ]}
        />
      )}
    </DetailPage>
  );
}
