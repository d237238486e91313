import { type Money, percentOf, toMoney } from '#/app/services/money';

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
}): DonationChoice[] =>
  percentages.map((percentage) => {
    const donation = percentOf(toMoney(amount), Number(percentage));
    const isCovered = toMoney(amount) + donation <= toMoney(balance);
    return {
      percentage,
      donation,
      canChoose: percentage === '0' || (hasFoundation && donation > 0 && isCovered),
    };
  });
