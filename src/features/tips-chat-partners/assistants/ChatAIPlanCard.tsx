/*
 * Draws one plan with its price, its benefits and a single button. The user's own plan gets a
 * disabled button and, unless it is free, the date it is valid to; any other plan gets the button
 * that activates it, disabled when `isAmount` refuses the price.
 */
import { StyleSheet } from 'react-native';
import { isAmount } from '#/app/services/money';
import { useText } from '#/i18n';
import { PlanCard } from '#/ui/blocks/PlanCard';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { polishPrice } from './polishPrice';
import type { ChatPlan } from './requests';

/** One plan of the assistants: the button that activates it, or the mark that it is the user's own. */
export function ChatAIPlanCard({
  plan,
  isLoading,
  onPlanConfirmPress,
}: {
  plan: ChatPlan;
  /**
   * Reaches the activating button only, so it changes nothing on the current plan.
   */
  isLoading: boolean;
  /**
   * Carries no plan, so whoever draws the card must bind the plan to it.
   */
  onPlanConfirmPress: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <PlanCard
      label={plan.name || '?'}
      isActive={plan.is_current}
      price={polishPrice(plan.price)}
      currency={plan.currency}
      groups={plan.benefits}
      labelShare={60}
    >
      {plan.is_current ? (
        <ButtonNext disabled label={t('current')} />
      ) : (
        <ButtonNext
          inverted
          label={t('activate')}
          disabled={!isAmount(plan.price, 0)}
          isLoading={isLoading}
          onPress={onPlanConfirmPress}
        />
      )}
      {plan.is_current && !plan.is_free && (
        <Text style={[styles.end, { color: neutral.darkGray }]}>
          {`${t('top_ups__valid_to')}:  ${plan.valid_to ?? ''}`}
        </Text>
      )}
    </PlanCard>
  );
}

const styles = StyleSheet.create({ end: { ...font(13), textAlign: 'center' } });
