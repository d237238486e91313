/*
 * Shows the finished travel policy and hands it over for payment. All of it comes from the store:
 * name, price, cover and colour from `presentationData`, and the token, dates and persons from
 * `calculationData`. Nothing is shown until both are there.
 */
import { dayOf } from '../purchase/dates';
import { holderSection, PolicySummary } from '../purchase/PolicySummary';
import { useInsurance } from './store';

/** The travel policy before it is paid, at the price of its offer. */
export default function InsuranceConfirmationScreen() {
  const { presentationData, calculationData } = useInsurance();
  const holder = calculationData?.insurancePolicyHolder;
  if (!presentationData || !holder) return null;

  const { name, value, currency, cover, color } = presentationData;
  const { insuranceToken, insuranceStartDate, insuranceEndDate, insuranceInsureds } = calculationData;
  // "2026-07-01T00:00:00+02:00" becomes "2026.07.01". The day is cut out of the text, so the
  // phone's time zone can't shift it.
  const days = [insuranceStartDate, insuranceEndDate].map((moment) => dayOf(moment).replaceAll('-', '.'));
  // One line for each person, all under the same name.
  const insureds = insuranceInsureds.map(({ data }) => ({
    name: 'Ubezpieczony',
    value: `${data.first_name} ${data.last_name} ${data.birth_date}`,
  }));

  return (
    <PolicySummary
      kind="travel"
      order={{ insuranceToken, amount: value, currency }}
      label={name}
      color={color}
      data={cover}
      userData={[
        holderSection(holder, { name: 'Data podróży', value: days.join(' - ') }),
        { label: 'Ubezpieczeni', data: insureds },
      ]}
    />
  );
}
