/*
 * Shows the plans with today's usage and starts a purchase. `activate` chooses the way: a free
 * plan gets only a message, a social login pays on an embedded page, and everybody else confirms a
 * transfer from the wallet. The state `page` decides whether the list or the payment page is
 * drawn; as one replaces the other, closing the payment page mounts the list again and loads it
 * anew. `mode` comes from the chat's config and selects the service that the plans are read from.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MAKER } from '#/app/services/appConfig';
import { navigate, useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure, toastText } from '#/app/services/notices';
import { holdPayment } from '#/app/services/paying';
import { useGuard } from '#/app/services/paymentGuard';
import { screenProps } from '#/app/services/screenProps';
import { useWork } from '#/app/services/useWork';
import { openConfirmation } from '#/features/transfers';
import { useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useCard } from '#/ui/cards/useCard';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { HELP_ROOM } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { WithConfig } from '../WithConfig';
import { ChatAIPlanCard } from './ChatAIPlanCard';
import {
  type ChatPlan,
  type ChatPlans,
  loadPlans,
  payFromWallet,
  paymentResultAt,
  requestPaymentPage,
} from './requests';

/** The plans of the assistants, as a page of the chat and as a screen of its own. */
export default function ChatAITariffScreen() {
  return <WithConfig name="chatAIConfig">{({ mode }) => <Plans mode={mode} />}</WithConfig>;
}

function Plans({ mode }: { mode: string }) {
  const t = useText();
  const navigation = useNavigation();
  const [isAsking, ask] = useWork();
  // Stays the same function while `mode` does, so `Loaded` is not handed a new loader by each
  // render.
  const load = useCallback(() => loadPlans(mode), [mode]);
  // The plan whose payment page is being asked for. `isAsking` alone would set the buttons of all
  // the plans loading at once.
  const [asked, setAsked] = useState<ChatPlan>();
  // Set while the payment page is open; undefined means the list.
  const [page, setPage] = useState<{ address: string; serviceUrl: string }>();

  // Nothing is paid here. The confirmation screen gets what it has to show, and the payment goes
  // out when it calls `sendData`; `comeBack` is passed on to run after a payment that succeeded.
  const payInWallet = (plan: ChatPlan) => {
    const comeBack = () => {
      // The name is read from the present route, since this component is shown under more than
      // one. The cast only satisfies the type and does not change where it leads.
      navigate(navigation.state.routeName as 'ChatAITariff');
      toastText('your_plan_has_been_activated');
    };
    openConfirmation('Home_TransferConfirmation', {
      currency: plan.currency,
      amountOperation: plan.price,
      // Reads the price again from the server instead of trusting the one on the card. A failed
      // load, or a plan that is no longer offered, gives undefined.
      priceNow: async () => (await loadPlans(mode))?.plans.find(({ id }) => id === plan.id)?.price,
      title: plan.name,
      recipient: MAKER,
      sendData: (confirmation) => payFromWallet(plan, confirmation, comeBack),
    });
  };

  const payOnPage = async (plan: ChatPlan) => {
    const service = screenProps().chatAIStripeConfig;
    // Serves two cases: no payment service is configured, or the service answers the request with
    // status 400.
    const refuse = () => showFailure(t('purchase_plan_is_not_possible'));
    if (!service) return refuse();
    // Must come before the request, so that the right button shows the wait.
    setAsked(plan);
    const address = await requestPaymentPage(plan, service.mode, refuse);
    // Without an address the list simply stays.
    if (address) setPage({ address, serviceUrl: service.url });
  };

  const activate = (plan: ChatPlan) => {
    // Tested first, so a free plan never reaches either way of paying, whatever the login.
    if (plan.is_free) toastText('free_plan_will_be_activated', 'long');
    // A social account has no balance.
    else if (screenProps().loginMode === 'social') void ask(() => payOnPage(plan));
    else payInWallet(plan);
  };

  // Who leaves the page may have paid already: the plans come anew.
  if (page) return <PaymentPage {...page} onEnd={() => setPage(undefined)} />;
  return (
    <Loaded load={load} mustBeNew>
      {(data) => (
        <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
          <Usage {...data} />
          {data.plans.map((plan) => (
            <ChatAIPlanCard
              key={plan.id}
              plan={plan}
              isLoading={isAsking && plan === asked}
              onPlanConfirmPress={() => activate(plan)}
            />
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

function Usage({ plans, query_limit, queries_used }: ChatPlans) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  // When no plan is current, the name is undefined and its place stays blank. The translated
  // labels also serve as the keys of the rows, so they must differ.
  const facts = [
    [t('your_plan'), plans.find((plan) => plan.is_current)?.name],
    [t('query_limit'), query_limit],
    [t('query_amount_used'), queries_used],
  ];
  return (
    <View style={[card, styles.usage]}>
      {facts.map(([name, value]) => (
        <View key={name} style={styles.fact}>
          <Text style={[font(14), styles.name, { color: neutral.darkGray }]}>{name}</Text>
          <Text style={[font(14, 'semiBold'), { color: neutral.darkGray }]}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

/** The payment service's own page, until it tells how the payment has ended. */
function PaymentPage({
  address,
  serviceUrl,
  onEnd,
}: {
  address: string;
  serviceUrl: string;
  /**
   * Called both by a payment that has ended and by the close button, so it does not mean that
   * anything was paid.
   */
  onEnd: () => void;
}) {
  const t = useText();
  const guard = useGuard();
  useFocus(holdPayment);

  const follow = (present: string) => {
    const result = paymentResultAt(serviceUrl, present);
    // The order matters: an address without a result returns before `take`, so ordinary steps
    // through the payment page do not touch the guard. When `take` refuses, the result is dropped
    // with neither a message nor a return to the list.
    if (!result || !guard.take()) return;
    toastText(result === 'success' ? 'your_plan_has_been_activated' : 'payment_has_not_been_posted', 'long');
    onEnd();
  };

  return (
    <>
      <EmbeddedPage address={address} title={t('tariff_plan_chat')} onAddress={follow} />
      <LinkButton label={t('close')} onPress={onEnd} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: HELP_ROOM },
  usage: { paddingHorizontal: 16, paddingVertical: 12, gap: 4 },
  fact: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
});
