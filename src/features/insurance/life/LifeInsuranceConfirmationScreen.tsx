/*
 * Turns the application into the sections of the policy summary and gives it the order. Amount and
 * currency are both taken from the base value of the premium, so they have to change together.
 */
import { dayOf } from '../purchase/dates';
import { holderSection, PolicySummary } from '../purchase/PolicySummary';
import type { Premium } from '../requests';
import { type LifeApplication, policyHolderOf } from './calculation';

/** The life policy before it is paid, at the premium that was calculated. */
export default function LifeInsuranceConfirmationScreen({
  productData,
  policyHolderData,
  salariedsData = [],
  premium,
}: LifeApplication & { premium: Premium }) {
  const { insuranceToken, name, color, details, startDate, endDate } = productData;
  const period = [
    { name: 'Rozpoczęcie', value: dayOf(startDate) },
    { name: 'Zakończenie', value: dayOf(endDate) },
  ];
  // The share is still the text of the form: '60' is shown as 60%, and an empty one would be 0%.
  const authorised = salariedsData.map(({ firstName, lastName, percent }) => ({
    name: 'Upoważniony',
    value: `${firstName} ${lastName}, ${Number(percent)}%`,
  }));

  // With no authorised persons their section is left out and not shown empty.
  return (
    <PolicySummary
      kind="life"
      order={{ insuranceToken, amount: premium.value_base, currency: premium.value_base_currency }}
      label={name}
      color={color}
      data={details}
      userData={[
        holderSection(policyHolderOf(policyHolderData)),
        { label: 'Okres ubezpieczenia', data: period },
        ...(authorised.length ? [{ label: 'Upoważnieni', data: authorised }] : []),
      ]}
    />
  );
}
