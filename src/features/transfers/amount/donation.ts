import { type Money, percentOf, readMoney } from '#/app/services/money';

interface DonationChoice {
  percentage: string;
  donation: Money;
  canChoose: boolean;
}

/**
 * What each percentage of a transfer would give to a foundation. Only what the balance covers beside the
 * transfer can be chosen, and only once there is a foundation to get it; giving nothing always can.
 */
export const donationChoices = ({
  percentages,
  amount,
  balance,
  hasFoundation,
}: {
  percentages: readonly string[];
  amount: string | number;
  balance: string | number;
  hasFoundation: boolean;
}): DonationChoice[] => {
  // Nothing typed yet gives nothing.
  const wanted = readMoney(amount) ?? 0;
  const funds = readMoney(balance) ?? 0;
  return percentages.map((percentage) => {
    const donation = percentOf(wanted, Number(percentage));
    const isCovered = wanted + donation <= funds;
    return {
      percentage,
      donation,
      canChoose: percentage === '0' || (hasFoundation && donation > 0 && isCovered),
    };
  });
};
