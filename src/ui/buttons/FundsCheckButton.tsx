import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { type Cancel, clock } from '#/app/services/clock';
import { isAmount, readMoney } from '#/app/services/money';
import { navigate, type Params } from '#/app/services/navigation';
import { payingBalance } from '#/app/services/resources';
import { screenProps, useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { ButtonNext } from './ButtonNext';

/** One for all such buttons: those that appear together ask for the balances once. */
let cancelRefresh: Cancel = () => {};

/** A balance that comes later finds the user reading, and would put another question under their finger. */
const SOON = 2_000;

/**
 * Pays from the wallet. When the balance is too small it offers to top the account up, and to come back. Without a
 * price there is nothing to agree to.
 */
export function FundsCheckButton({
  onPress = () => {},
  productPrice,
  isTransferRequest = false,
  routeBack = '',
  routeParams = {},
  buttonLabel,
  bgColor,
  buttonStyle,
  isDisabled = false,
  isLoading = false,
  style,
}: {
  onPress?: () => void;
  /** In PLN. */
  productPrice: number | string | null;
  /** Pays whatever the balance. */
  isTransferRequest?: boolean;
  /** Where a successful top-up leads, and what that screen gets. */
  routeBack?: string;
  routeParams?: Params;
  buttonLabel?: string;
  bgColor?: ColorValue;
  buttonStyle?: StyleProp<ViewStyle>;
  isDisabled?: boolean;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const resources = useScreenProps((props) => props.availableResources.resources);
  const hasFunds = isAmount(productPrice, 0, readMoney(payingBalance(resources)));
  const [isAsking, setIsAsking] = useState(false);
  const goOn = useEffectEvent(() => {
    setIsAsking(false);
    onPress();
  });
  const pressedAt = useRef(0);
  // Money had come since the balance was heard last: there is nothing to ask.
  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect
    if (isAsking && hasFunds && clock.now() - pressedAt.current < SOON) goOn();
  }, [isAsking, hasFunds]);
  useEffect(() => {
    cancelRefresh();
    cancelRefresh = clock.after(1_000, () => screenProps().getAvailableResources());
    return cancelRefresh;
  }, []);
  return (
    <View style={style}>
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        iconName="moneyBag"
        label={t('attention')}
        content={t('you_do_not_have_enough_funds_to_send_a_transfer')}
        onConfirmLabel={t('account_top_up')}
        onConfirm={() => navigate('Home_AccountTopUp', { amount: productPrice!, routeBack, routeParams })}
      />
      <ButtonNext
        inverted
        label={buttonLabel ?? t('go_to_payment')}
        bgColor={bgColor}
        style={buttonStyle}
        disabled={isDisabled || !isAmount(productPrice, 0)}
        isLoading={isLoading}
        onPress={() => {
          if (isTransferRequest || hasFunds) return onPress();
          pressedAt.current = clock.now();
          setIsAsking(true);
          screenProps().getAvailableResources();
        }}
      />
    </View>
  );
}
