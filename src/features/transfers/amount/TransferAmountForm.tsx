import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HIGHEST_BALANCE, moneyText, readMoney } from '#/app/services/money';
import { screenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { TextInput } from '#/ui/forms/TextInput';
import { useAmountText } from '#/ui/forms/useAmountText';
import { useCaret } from '#/ui/forms/useCaret';
import { isEmpty } from '#/ui/forms/validity';
import { LiveText } from '#/ui/LiveText';
import { CircularProgress } from '#/ui/sliders/CircularProgress';
import { Text } from '#/ui/Text';
import { font, NO_OUTLINE, useGradient, usePalette } from '#/ui/theme';
import { TRANSFER_TYPES } from '../errorCodes';
import { FoundationDonationPicker } from './FoundationDonationPicker';
import { type Foundation } from './requests';

const CURRENCY_OF_DONATIONS = 'PLN';
const TOO_MUCH = ['#b50000', '#750101'];
const LONGEST_AMOUNT = 8;
/** In characters; longer ones are refused. */
export const LONGEST_NAME = 50;
export const LONGEST_TITLE = 200;

/** The operator says which shares can be donated, and whether any. A form keeps what it was opened with. */
const donationSettings = (type?: string) => {
  const { userConfigSettings, userDisabledFunctionalities } = screenProps();
  const isOffered =
    type && type !== TRANSFER_TYPES.TRANSFER_REQUEST && userDisabledFunctionalities.operation_donate !== true;
  return isOffered ? userConfigSettings.operation_donate_percentages : undefined;
};

/**
 * The upper half of every transfer form: how much, from how much, with a donation if wanted, to whom and what
 * for. Its owner holds all of it. Each change of the amount drops the donation.
 */
export function TransferAmountForm({
  type,
  amount = '',
  amountOnChangeText,
  currentResources,
  monetaryUnit = 'PLN',
  receiverName = '',
  receiverOnChangeText,
  receiverNameEditable,
  title = '',
  titleOnChangeText,
  titleEditable,
  foundationOnChangeText,
  foundationAmountOperationOnChangeText,
  onSubmit,
  fontSize = 16,
  style,
}: {
  /** "transfer" and "transferRequest", or the name of another form that offers donations. */
  type?: string;
  amount?: string;
  /** Gets digits with at most one point and two decimals; "0" for nothing. */
  amountOnChangeText: (amount: string) => void;
  /** The balance that pays; nothing until it is known. */
  currentResources?: string | number;
  /** What that balance is in. */
  monetaryUnit?: string;
  receiverName?: string;
  receiverOnChangeText: (name: string) => void;
  receiverNameEditable?: boolean;
  title?: string;
  titleOnChangeText: (title: string) => void;
  titleEditable?: boolean;
  foundationOnChangeText?: (id: Foundation['id'], name: string) => void;
  /** Gets 0 for no donation, else a text with two decimals. */
  foundationAmountOperationOnChangeText?: (donation: 0 | string) => void;
  /** Runs at the keyboard's Enter. */
  onSubmit?: () => void;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const { neutral, amount: amountColors } = usePalette();
  const gradient = useGradient();
  const [percentages] = useState(() => donationSettings(type));
  const [percentage, setPercentage] = useState('0');
  // The owner can change the amount too, for instance when it fills the form from a bill.
  const [seen, setSeen] = useState(amount);
  if (seen !== amount) {
    setSeen(amount);
    setPercentage('0');
  }
  const [foundation, setFoundation] = useState<Foundation['id']>();

  const isRequest = type === TRANSFER_TYPES.TRANSFER_REQUEST;
  const balance = readMoney(currentResources);
  // Nobody asks for more than their wallet can hold.
  const most = isRequest ? Math.max(0, HIGHEST_BALANCE - (balance ?? 0)) : (balance ?? 0);
  const wanted = readMoney(amount) ?? 0;

  // The donation belonged to the old amount. The owner's function may be new with each drawing.
  // oxlint-disable-next-line react/exhaustive-deps
  useEffect(() => foundationAmountOperationOnChangeText?.(0), [amount]);

  const field = useRef<TextInput>(null);
  const { shown, isRest, read, forgetRest } = useAmountText(amount);
  const { value, onChange, lastEdit } = useCaret(field, shown);
  return (
    <View style={[styles.form, style]}>
      <View style={styles.ring}>
        <CircularProgress
          animationType="timing"
          percentage={(100 * wanted) / most}
          backgroundStrokeWidth={40}
          backgroundStrokeColor={neutral.light}
          foregroundlinearGradient={wanted > most ? TOO_MUCH : gradient}
        />
        <View style={styles.middle}>
          <Text style={[font(12), { color: neutral.infoGray }]}>{isRequest ? 'Limit' : t('balance')}</Text>
          <Text style={[font(20, 'medium'), { color: neutral.darkGray }]}>
            {isRequest ? moneyText(most) : (currentResources ?? '…')}
          </Text>
          <Text style={[font(12), { color: neutral.infoGray }]}>{monetaryUnit}</Text>
        </View>
      </View>
      <TextInput
        ref={field}
        autoFocus
        selectTextOnFocus
        aria-label={t('amount')}
        keyboardType="decimal-pad"
        value={value}
        onBlur={forgetRest}
        onSubmitEditing={onSubmit}
        onChange={onChange}
        onChangeText={(typed) => {
          // The 0 stands for nothing: a 2 typed in front of it makes 2, not 20.
          const isBeforeNothing =
            amount === '0' && !isRest && typed.endsWith('0') && lastEdit().caret === typed.length - 1;
          const next = read(isBeforeNothing ? typed.slice(0, -1) : typed) || '0';
          // Cut off, a pasted sum would be another one.
          if (next.length <= LONGEST_AMOUNT) amountOnChangeText(next);
        }}
        style={[font(35, 'medium'), styles.amount, NO_OUTLINE, { color: neutral.darkGray }]}
      />
      {!isRequest && balance !== null && wanted > most && (
        <LiveText role="alert" style={[font(13), styles.error, { color: amountColors.out }]}>
          {t('lack_of_funds')}
        </LiveText>
      )}
      <View style={[styles.divider, { backgroundColor: neutral.lightGray }]} />
      {percentages && monetaryUnit === CURRENCY_OF_DONATIONS && (
        <FoundationDonationPicker
          percentageData={percentages}
          percentage={percentage}
          setPercentage={(chosen, donation) => {
            setPercentage(chosen);
            foundationAmountOperationOnChangeText?.(chosen === '0' ? 0 : donation);
          }}
          currentOperationAmount={amount}
          totalUserFunds={currentResources ?? 0}
          foundation={foundation}
          setFoundation={(id, name) => {
            setFoundation(id);
            foundationOnChangeText?.(id, name);
          }}
        />
      )}
      <FormTextInput
        label={t('recipient')}
        required
        showRequired
        maxLength={LONGEST_NAME}
        value={receiverName}
        onChangeText={receiverOnChangeText}
        isValid={isEmpty(receiverName) ? 'empty' : true}
        editable={receiverNameEditable}
        fontSize={fontSize}
      />
      <FormTextInput
        label={t('title')}
        required
        showRequired
        maxLength={LONGEST_TITLE}
        value={title}
        onChangeText={titleOnChangeText}
        onSubmitEditing={onSubmit}
        isValid={isEmpty(title) ? 'empty' : true}
        editable={titleEditable}
        fontSize={fontSize}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { width: '100%' },
  ring: { alignItems: 'center', justifyContent: 'center', paddingVertical: 10 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  amount: { width: '100%', minHeight: 56, padding: 0, textAlign: 'center' },
  error: { textAlign: 'center', paddingBottom: 8 },
  divider: { width: '100%', height: 1 },
});
