import { useText } from '#/i18n';
import { PlanCard } from '#/ui/blocks/PlanCard';
import { FundsCheckButton } from '#/ui/buttons/FundsCheckButton';
import type { Benefit } from './plan';

/** One plan: what it costs, what it gives, and the button that chooses it unless it is the user's own. */
export function TariffPlanCard({
  label = 'Plan premium',
  isActive = false,
  monthlyPrice = '',
  currency = '',
  data,
  isLoading,
  onPlanConfirmPress,
}: {
  label?: string;
  isActive?: boolean;
  monthlyPrice?: string;
  currency?: string;
  /** Groups of benefits. */
  data: { data: Benefit[] }[];
  isLoading?: boolean;
  onPlanConfirmPress: () => void;
}) {
  const t = useText();
  return (
    <PlanCard label={label} isActive={isActive} price={monthlyPrice} currency={currency} groups={data}>
      {!isActive && (
        <FundsCheckButton
          buttonLabel={t('activate')}
          productPrice={monthlyPrice}
          routeBack="ProfileTariff"
          isLoading={isLoading}
          onPress={onPlanConfirmPress}
        />
      )}
    </PlanCard>
  );
}
