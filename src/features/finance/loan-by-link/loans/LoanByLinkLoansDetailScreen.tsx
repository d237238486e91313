/*
 * Shows one loan request in up to four cards: the request, its money, the customer and the ordered
 * products. Everything is read from `item`; the page keeps no state and loads nothing. Statuses
 * are turned into texts by `getClientStatus` and `getLoanStatus`, while the sums are shown as they
 * come.
 */
import { type TextKey, useText } from '#/i18n';
import { DetailPage, Facts } from '../DetailPage';
import type { ClientShopLoan } from '../requests';
import { getClientStatus, getLoanStatus } from '../rules';

export default function LoanByLinkLoansDetailScreen({ item }: { item: ClientShopLoan }) {
  const t = useText();
  const colon = (key: TextKey) => `${t(key)}:`;
  // Worked out once, because it appears both in the first card and among the customer's data.
  const clientStatus = getClientStatus(t, item.client_status);
  // Joins the products into one text so that they fit a single fact: three lines for each, with an
  // empty line between two. Without `order_items` this is undefined and for an empty list it is
  // ''; both are falsy, so the last card is left out.
  const products = item.order_items
    ?.map(({ id, title, price }) => `Id ${id}\n${t('title')} ${title}\n${t('amount')} ${price}`)
    .join('\n\n');
  // `additional_info` has a text of its own for a missing value, and `||` lets it cover an empty
  // string too. Optional values without such a text become empty descriptions in `rowsOf`.
  return (
    <DetailPage>
      <Facts
        label={t('details')}
        facts={[
          [t('loan_request_id'), item.loan_id],
          [colon('loan_date'), item.loan_created],
          [colon('loan_status'), getLoanStatus(t, item.loan_status)],
          [colon('client_status'), clientStatus],
          [colon('additional_info'), item.additional_data || t('no_data')],
        ]}
      />
      <Facts
        label={t('financial_data')}
        facts={[
          [colon('loan_amount'), item.amount_formated],
          [t('loan__amount_to_pay'), item.amount_to_pay_formated],
          [colon('loan_payment_amount'), item.installment_formated],
          [colon('period'), item.period],
          [colon('loan__RRSO'), item.rrso_formated],
          [colon('comission_amount'), item.fee_formated],
          [colon('interest'), item.interest_formated],
        ]}
      />
      <Facts
        label={t('customers_data')}
        facts={[
          [t('client_status'), clientStatus],
          [`${t('first_name')} / ${t('last_name')}`, item.client_name],
          [t('email'), item.client_email],
          [t('phone_number'), item.client_phone],
          [t('address'), item.address_street],
          [t('city'), item.address_city],
          [t('zip_code'), item.address_zip_code],
        ]}
      />
      {!!products && (
        <Facts
          label={t('single_order')}
          facts={[
            [t('order_number'), item.order_number],
            [t('products'), products],
          ]}
        />
      )}
    </DetailPage>
  );
}
