/*
 * Shows the plans as cards in a slider and carries out a change of plan. A card's button remembers
 * its plan and opens TariffInfoModal; agreeing there leads down one of two paths. A free plan is
 * requested directly through backOnFree and written into the shared props, while a plan with a
 * charge goes to the transfer confirmation, which is handed buyPlan as its way to send.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { MAKER } from '#/app/services/appConfig';
import { screenProps } from '#/app/services/screenProps';
import { useOpening } from '#/app/services/useOpening';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { openConfirmation } from '#/features/transfers';
import { getCurrentLanguage, useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Slider } from '#/ui/sliders/Slider';
import { benefitsOf, feeText, isFree, type Plan } from './plan';
import { backOnFree, buyPlan, loadPlans } from './requests';
import { TariffInfoModal } from './TariffInfoModal';
import { TariffPlanCard } from './TariffPlanCard';

/**
 * Text keys for the modal, chosen by whether the plan is free. `as const` keeps them as literal
 * types, so that t accepts them as keys.
 */
const QUESTIONS = {
  free: { top: 'tariff__basic_change_01', bottom: 'tariff__basic_change_02', button: 'agree_and_choose' },
  paid: { top: 'tariff__medium_change_01', bottom: 'tariff__medium_change_02', button: 'agree_and_pay' },
} as const;

/** The plans side by side, or only the one that `planId` names. */
export default function ProfileTariffScreen({ planId }: { planId?: number | null }) {
  useOpening(() => recordAction(ACTION_NAMES.PROFILE, 'TariffClick'));
  return (
    <Loaded load={loadPlans}>
      {(plans) => <Plans plans={plans.filter(({ id }) => planId == null || id === planId)} />}
    </Loaded>
  );
}

function Plans({ plans }: { plans: Plan[] }) {
  const t = useText();
  // Never reset after an answer: closing the modal lowers only isAsking, so the texts and the fee
  // stay in place while it disappears.
  const [chosen, setChosen] = useState<Plan>();
  const [isAsking, setIsAsking] = useState(false);
  // The plan whose request is under way. Cards compare it by reference, so it must be the very
  // object from `plans`; then only that card shows as loading.
  const [changing, setChanging] = useState<Plan>();

  const ask = (plan: Plan) => {
    setChosen(plan);
    setIsAsking(true);
  };

  // The loading state ends before the result is looked at, so a refusal frees the button too. The
  // shared user_plan changes only after a 200, and the profile's badge reads it from there.
  const returnToFree = async (plan: Plan) => {
    setChanging(plan);
    const isDone = await backOnFree(plan);
    setChanging(undefined);
    if (isDone) screenProps().setState({ user_plan: { name: 'Plan basic', planId: plan.id } });
  };

  const payFor = (plan: Plan) =>
    openConfirmation('Home_TransferConfirmation', {
      currency: 'PLN',
      amountOperation: plan.charges_per_period,
      // Loads the plans again for the current price instead of relying on the one on the card. It
      // gives undefined when the answer isn't a 200 or the plan is no longer in the list.
      priceNow: async () => (await loadPlans())?.find(({ id }) => id === plan.id)?.charges_per_period,
      title: plan.name,
      recipient: MAKER,
      // Opening the confirmation buys nothing yet; the purchase is sent when this callback
      // receives the confirmation.
      sendData: (confirmation) => buyPlan(plan, confirmation),
    });

  // Before a choice this is 'paid', which has no effect because the modal isn't drawn yet. A plan
  // at 0.00 a month and 0.004 a day also counts as paid, yet feeText is empty for it, so the modal
  // asks without a fee box.
  const question = QUESTIONS[chosen && isFree(chosen) ? 'free' : 'paid'];
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <Slider
        sliderDotsPosition={plans.length > 1 && 'top'}
        sliderPadding={20}
        data={plans.map((plan) => ({
          id: plan.id,
          content: (
            <TariffPlanCard
              label={plan.name}
              isActive={plan.current_plan}
              monthlyPrice={plan.charges_per_period}
              currency={plan.currency}
              data={benefitsOf(plan, getCurrentLanguage())}
              isLoading={plan === changing}
              onPlanConfirmPress={() => ask(plan)}
            />
          ),
        }))}
      />
      {chosen && (
        <TariffInfoModal
          isVisible={isAsking}
          setIsVisible={setIsAsking}
          topRowContent={t(question.top)}
          bottomRowContent={t(question.bottom)}
          fee={feeText(chosen)}
          onConfirmLabel={t(question.button)}
          onConfirm={() => (isFree(chosen) ? returnToFree(chosen) : payFor(chosen))}
          isTariffVisible={false}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 10, paddingBottom: HELP_ROOM } });
