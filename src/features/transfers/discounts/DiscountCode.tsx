/*
 * Takes a discount code, has it checked for the current price, and reports the result to the host
 * through optional setters. Typing fills `code`; the button or the keyboard's submit runs `check`,
 * which either stores an accepted price, turning the field into a savings line, or shows a toast
 * and empties the field. Opening the entry and removing a code both reset the host to price 0 and
 * an empty id. Refs tell a late answer that the entry is gone, and which toast to take down.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { inCurrency, type Money, readMoney, sumOf } from '#/app/services/money';
import { dismissToast, toast } from '#/app/services/notices';
import { useOpening } from '#/app/services/useOpening';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useTypedText } from '#/ui/forms/TextField';
import { useEntrance } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Settled } from '#/ui/Settled';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { handleErrorCodes } from '../errorCodes';
import { type CodeId, checkDiscountCode, type Price } from './requests';

/** The purchases that take discount codes, as the operator names them. */
export const TYPES = {
  GAMES_AND_SOFTWARE: 'games_and_software',
  INPOST: 'inpost',
  PUBLIC_TRANSPORT: 'public_transport',
  INSURANCE_LIFE: 'insurance_life',
  INSURANCE_TRAVEL: 'insurance_travel',
  PARKING: 'parking',
  CARD_SERVICES: 'card_services',
  TALVEK: 'talvek',
} as const;

/** The fewest and the most characters of a code. */
const lengths = (operationType?: string) => (operationType === TYPES.TALVEK ? [5, 10] : [6, 6]);

/**
 * The setters are optional, so a host passes just those it needs.
 */
interface DiscountCodeProps {
  operationType?: string;
  originalPrice?: Price;
  setDiscountCodeId?: (id: CodeId) => void;
  setDiscountPrice?: (price: Price) => void;
  /** True while a code is being checked. */
  setIsLoading?: (isChecking: boolean) => void;
  /** While the purchase is being paid its price stays. */
  isDisabled?: boolean;
}

/**
 * Lets the user try a discount code on a purchase. What it is worth is the operator's word; the host shows the
 * new price and sends the code's id along. A price of 0 is a price: only an empty id means "no code". A code
 * counts for the price that it was checked with, so another price begins anew.
 */
export default function DiscountCode(props: DiscountCodeProps) {
  // The key remounts the entry whenever the price changes as text, dropping the typed code, the
  // accepted price and any pending check. Going from 50 to 60 does so, and so would going from
  // "50" to "50.00".
  return <CodeEntry key={String(props.originalPrice)} {...props} />;
}

function CodeEntry({
  operationType,
  originalPrice = 0,
  setDiscountCodeId,
  setDiscountPrice,
  setIsLoading,
  isDisabled = false,
}: DiscountCodeProps) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const [code, setCode] = useState('');
  // Undefined means that no code is accepted. It is compared with undefined and not tested for
  // truth, because 0 is an accepted price. With an original price of 60 and 48 accepted, the
  // saving shown is 12.
  const [acceptedPrice, setAcceptedPrice] = useState<Money>();
  const [isChecking, run] = useWork();
  // A ref and not state, since `check` must see the current value after its await and not the one
  // from the render it started in.
  const isOpen = useRef(false);
  const notice = useRef(0);

  // It must not stand over what tells of the purchase.
  useEffect(() => {
    if (isDisabled) dismissToast(notice.current);
  }, [isDisabled]);

  // The price of 0 sent here means nothing by itself; the empty id beside it tells the host that
  // there is no discount.
  const forget = () => {
    setDiscountPrice?.(0);
    setDiscountCodeId?.('');
  };
  useOpening(() => {
    isOpen.current = true;
    forget();
    return () => {
      isOpen.current = false;
      // A check that is still pending returns early once the entry is closed, so the host's busy
      // state has to be ended here.
      setIsLoading?.(false);
    };
  });

  const [fewest, most] = lengths(operationType);
  const isComplete = code.length >= fewest && code.length <= most;

  const check = async () => {
    // The button is disabled for an incomplete code, but submitting from the keyboard gets here as
    // well.
    if (!isComplete) return;
    setIsLoading?.(true);
    const answer = await checkDiscountCode(code, originalPrice, operationType);
    // The answer belongs to an entry that is gone, perhaps to an old price. Going on would give
    // the host a discount for a price it no longer has.
    if (!isOpen.current) return;
    setIsLoading?.(false);

    const { data } = answer?.data ?? {};
    const price = readMoney(data?.fixed_price);
    // Acceptance needs all three: status 200, an id and a readable price. The price is compared
    // with null so that a free purchase, with a price of 0, passes.
    if (answer?.status !== 200 || !data?.discount_code_id || price === null) {
      // A `code` inside the data is a complaint about the typed text; any other failure is worded
      // by its error number, which is undefined when there was no answer.
      notice.current = toast(
        data?.code ? t('discounts__errors__incorrect') : handleErrorCodes(answer?.data?.code),
      );
      return setCode('');
    }
    setAcceptedPrice(price);
    // The host gets the price as the operator sent it, while the parsed one stays here for
    // display.
    setDiscountPrice?.(data.fixed_price!);
    setDiscountCodeId?.(data.discount_code_id);
    notice.current = toast(`${t('discounts__correct_code')} ${inCurrency(price)}`);
  };

  const remove = () => {
    setCode('');
    setAcceptedPrice(undefined);
    forget();
  };

  // Typing is blocked during a check, so the code on screen stays the one that was sent.
  const isEditable = !isChecking && !isDisabled;
  const { input, look } = useTypedText({
    label: t('discounts_code'),
    placeholder: t('discounts_code'),
    value: code,
    maxLength: most,
    editable: isEditable,
    autoCapitalize: 'none',
    autoCorrect: false,
    inputStyle: { paddingHorizontal: 25 },
    onChange: setCode,
    onClear: () => setCode(''),
    onSubmitEditing: () => void run(check),
  });
  return (
    <View style={styles.block}>
      <View style={[styles.divider, { backgroundColor: neutral.gray }]} />
      {acceptedPrice === undefined ? (
        <>
          <View style={[styles.box, look, isEditable && { borderColor: primary.main }]}>{input}</View>
          <ButtonNext
            label={t('apply_discount_code')}
            disabled={!isComplete || isDisabled}
            isLoading={isChecking}
            onPress={() => void run(check)}
          />
        </>
      ) : (
        <Savings
          amount={inCurrency(sumOf(readMoney(originalPrice), -acceptedPrice))}
          onRemove={isDisabled ? undefined : remove}
        />
      )}
    </View>
  );
}

function Savings({ amount, onRemove }: { amount: string; onRemove?: () => void }) {
  const t = useText();
  const { background, neutral } = usePalette();
  const { width } = useFrameSize();
  const entrance = useEntrance({ y: -20 }, 1_000);
  const size = width > 400 ? 18 : 16;
  return (
    <Animated.View style={[styles.savings, { backgroundColor: background.main }, entrance]}>
      <Text style={[font(size, 'medium'), { color: neutral.darkGray }]}>
        {`${t('discounts__correct_code_save')} ${amount}`}
      </Text>
      <Settled>
        <LinkButton
          label={t('remove_discount_code')}
          disabled={!onRemove}
          onPress={onRemove}
          labelStyle={font(size - 2)}
        />
      </Settled>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%' },
  divider: { width: '100%', height: 1 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    marginVertical: 10,
    borderWidth: 1,
    borderRadius: 6,
  },
  savings: { width: '100%', alignItems: 'center', marginTop: 15, borderRadius: 6 },
});
