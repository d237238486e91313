/*
 * Lets the user pick a way to top up, enter an amount and pay, then sends them on to the screen
 * that lacked the money. `useTopUp` holds the payment itself: `begin` gets the payer and amount,
 * `page` is the operator's page to embed, `follow` hears of its addresses, and `outcome` ends in
 * the modal. This component holds what was picked and typed. Only a confirmed success runs
 * `finish`, which refreshes the balances and navigates.
 */
import { useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { readMoney, shortMoneyText } from '#/app/services/money';
import { isRouteName, navigate, type Params, returnToOpener, useNavigation } from '#/app/services/navigation';
import { payingBalance } from '#/app/services/resources';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { FormPage } from '#/ui/forms/FormPage';
import { isMotionReduced, useEntrance } from '#/ui/motion';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { CashChoice } from './CashChoice';
import { MethodTiles } from './MethodTiles';
import { BankPanel, LoanPanel } from './OtherPanels';
import { PayerNotes, PayerPanel } from './PayerPanel';
import { isWithin, limitsOf, type Method, moduleOf, PAYMENT_METHODS, type Payer, payers } from './payers';
import { useTopUp } from './useTopUp';

/** The price that the user couldn't pay, as they would type it. */
function presetAmount(given: unknown): string {
  // A price of zero is treated like one that can't be read: both give '', which leaves the field
  // empty.
  const amount = readMoney(given as string | number);
  return amount ? shortMoneyText(amount) : '';
}

interface Props {
  /** The price that the user couldn't pay; insurances have their own name for it. */
  amount?: number | string;
  insuranceAmount?: number | string;
  /** Where a successful top-up leads, and what that screen gets. */
  routeBack?: string;
  routeParams?: Params;
}

/** Brings money into the wallet, and leads back to what lacked it. */
export default function AccountTopUpScreen({
  amount: price,
  insuranceAmount,
  routeBack = '',
  routeParams = {},
}: Props) {
  const t = useText();
  const { neutral } = usePalette();
  const navigation = useNavigation();
  const disabled = useScreenProps((props) => props.userDisabledModules);
  const settings = useScreenProps((props) => props.topUpPaymentsConfig);
  const balance = useScreenProps((props) => readMoney(payingBalance(props.availableResources.resources)));
  const topUp = useTopUp();

  // Read once, so later changes of the props don't replace the preset. With `||`, an amount of 0
  // or '' gives way to `insuranceAmount`.
  const [preset] = useState(() => presetAmount(price || insuranceAmount));
  // One text for each payer, so switching methods loses nothing. A missing entry means that the
  // user hasn't typed yet, while '' means that they cleared the field.
  const [amounts, setAmounts] = useState<Partial<Record<Payer, string>>>({});
  const [picked, setPicked] = useState<Method>(PAYMENT_METHODS.PAYMENTERIO);
  const [isChoosingCash, setIsChoosingCash] = useState(false);
  const list = useRef<ScrollView>(null);

  // A method is offered unless the module it belongs to is disabled for this user.
  const methods = Object.values(PAYMENT_METHODS).filter((method) => !disabled[moduleOf(method)]);
  // If the picked method is disabled, the bank transfer takes its place. If that is disabled too,
  // `chosen` is undefined and no panel is shown, even when other tiles are there to pick.
  const chosen = [picked, PAYMENT_METHODS.PERSONAL_ACCOUNT].find((method) => methods.includes(method));

  const campaignData = useFeatureCampaign({
    type: campaignTypes.LOAD_UP,
    navigateTo: 'AccountTopUpCampaign',
  });
  useGlobalData({ campaignData });

  const finish = () => {
    // The refresh is started but not waited for, so the way back isn't held up by it.
    screenProps().getAvailableResources();
    // Many stacks stand in two tabs: the way back is looked for from where the money was lacking.
    if (isRouteName(routeBack)) returnToOpener(navigation.state.key);
    navigate(isRouteName(routeBack) ? routeBack : 'MemberHome', routeParams);
    // Nobody comes back to a payment that is done.
    navigation.goBack();
  };

  const panelOf = (payer: Payer) => {
    // Only dotpay and dpay start with the missing price; paypal, for example, starts empty. An
    // untouched preset is valid as long as it isn't empty, and the limits apply from the first
    // edit. Clearing the field stores '', which isn't undefined, so the preset doesn't come back.
    const isPreset = amounts[payer] === undefined && (payer === 'dotpay' || payer === 'dpay');
    const amount = amounts[payer] ?? (isPreset ? preset : '');
    const limits = limitsOf(payer, settings, balance);
    return (
      <PayerPanel
        payer={payer}
        amount={amount}
        limits={limits}
        isValid={isPreset ? amount !== '' : isWithin(amount, limits)}
        complaint={topUp.complaint?.payer === payer ? topUp.complaint.text : undefined}
        isLoading={topUp.busy === payer}
        onChangeAmount={(text) => {
          // A complaint was about the earlier amount, so it goes as soon as that changes.
          topUp.forgetComplaint();
          setAmounts({ ...amounts, [payer]: text });
        }}
        onTopUp={() => (payer === 'paysafecash' ? setIsChoosingCash(true) : void topUp.begin(payer, amount))}
      />
    );
  };

  // The order of these checks matters: an operator's page comes before the question about cash,
  // and that before the form. Paysafecash passes through all three, since its top-up button only
  // opens the question and `begin` waits for the answer.
  const content = () => {
    if (topUp.page) {
      const { payer, address } = topUp.page;
      return (
        <EmbeddedPage
          address={address}
          title={payers[payer].name}
          allowsLocation={payer === 'paysafecash'}
          onAddress={topUp.follow}
        />
      );
    }
    if (isChoosingCash) {
      return (
        <CashChoice
          isLoading={topUp.busy === 'paysafecash'}
          onChoose={(consent) => topUp.begin('paysafecash', amounts.paysafecash ?? '', consent)}
        />
      );
    }
    // An answered top-up leaves just the dotpay panel, without tiles to switch away. Otherwise the
    // key on `Entrance` remounts it for each method, so that the movement plays again.
    return (
      <FormPage ref={list} contentContainerStyle={styles.content}>
        {topUp.isAnswered ? (
          panelOf('dotpay')
        ) : (
          <>
            <MethodTiles
              methods={methods}
              chosen={chosen}
              isLocked={topUp.busy !== undefined}
              onChoose={(method) => {
                setPicked(method);
                // The panel stands below the tiles and could be out of sight on a small screen.
                // With reduced motion the list jumps there.
                list.current?.scrollToEnd({ animated: !isMotionReduced() });
              }}
            />
            {!methods.length && (
              <Text style={[font(16), styles.nothing, { color: neutral.darkGray }]}>
                {t('the_service_is_temporarily_unavailable')}
              </Text>
            )}
            {chosen && (
              <Entrance key={chosen}>
                {chosen === 'loan' ? (
                  <LoanPanel />
                ) : chosen === 'personal_account' ? (
                  <BankPanel />
                ) : (
                  <>
                    {panelOf(chosen)}
                    <PayerNotes payer={chosen} />
                  </>
                )}
              </Entrance>
            )}
          </>
        )}
      </FormPage>
    );
  };

  // Any other outcome counts as a failure: confirming it navigates nowhere, and the user stays on
  // this screen.
  const isSuccess = topUp.outcome === 'success';
  return (
    <>
      {content()}
      <InfoModal
        isVisible={topUp.isOutcomeShown}
        setIsVisible={topUp.setIsOutcomeShown}
        isSuccess={isSuccess}
        iconName={isSuccess ? 'coins' : undefined}
        label={t(isSuccess ? 'account_top_up__success' : 'account_top_up__fail')}
        onConfirm={() => isSuccess && finish()}
      />
    </>
  );
}

/**
 * A component of its own, because the hook has to start afresh with each mount that the key brings
 * about.
 */
const Entrance = ({ children }: { children: React.ReactNode }) => (
  <Animated.View style={useEntrance({ y: 100 }, 1_000)}>{children}</Animated.View>
);

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  nothing: { textAlign: 'center', paddingVertical: 10 },
});
