/*
 * Shows an amount in a second currency, with the day and the rate used. The rates are loaded
 * first, and the converter beneath takes its list of currencies and its first pair from them.
 * After that the state is just the amount as text and the pair of codes; sum, result and rate line
 * are worked out anew at each render. So typing, picking a currency or swapping sides needs no
 * further request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inCurrency, readMoney } from '#/app/services/money';
import { useText } from '#/i18n';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { SelectField } from '#/ui/forms/SelectField';
import { useAmountText } from '#/ui/forms/useAmountText';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { LiveText } from '#/ui/LiveText';
import { Loaded } from '#/ui/Loaded';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';
import { convert, rateText } from './convert';
import { loadRates, type Rates } from './requests';

/** Tells what an amount is in another currency. Nothing is exchanged. */
export default function CurrencyCalculationScreen() {
  // The converter gets a table only when loadRates has found more than one usable rate.
  return <Loaded load={loadRates}>{(table) => <Converter {...table} />}</Loaded>;
}

function Converter({ date, rates }: Rates) {
  const t = useText();
  const { neutral } = usePalette();
  const { width } = useFrameSize();
  const currencies = Object.keys(rates);
  // The first key is the currency in which all are counted, so the start is one foreign unit
  // against it, such as EUR to PLN. Both codes sit in one state because picking or swapping may
  // change the two together: with EUR and PLN, choosing PLN on the left gives PLN and EUR. This
  // keeps the sides from becoming equal.
  const [[from, to], setPair] = useState([currencies[1], currencies[0]]);
  const [amount, setAmount] = useState('100');
  // The state keeps what typed.read makes of the input, while the field displays typed.shown; the
  // two needn't be the same text.
  const typed = useAmountText(amount);

  const items = currencies.map((code) => ({ value: code, label: code }));
  // An emptied field asks for nothing.
  const sum = readMoney(amount) ?? 0;
  // The amount is multiplied by the rate of the source and divided by that of the target: 100 at
  // 4.2871 against 1 gives 428.71. Both rates are in millionths, so the scale cancels out.
  const result = inCurrency(convert(sum, rates[from], rates[to]), to);
  const soft = [font(14), styles.centred, { color: neutral.infoGray }];
  // The size of the result is measured on a copy whose first blank is replaced; the text itself is
  // shown unchanged.
  return (
    <FormPage contentContainerStyle={styles.page}>
      <FormTextInput
        label={t('amount')}
        keyboardType="decimal-pad"
        maxLength={10}
        value={typed.shown}
        onChangeText={(text) => setAmount(typed.read(text))}
        onBlur={typed.forgetRest}
      />
      {/* Who picks the currency of the other side swaps the two. */}
      <View style={styles.pair}>
        <SelectField
          aria-label={`${t('currency')} 1`}
          items={items}
          selectedValue={from}
          onValueChange={(code) => setPair([code, code === to ? from : to])}
          wrapperStyle={styles.side}
        />
        <RoundIconButton aria-label={t('change')} svgName="transfers" onPress={() => setPair([to, from])} />
        <SelectField
          aria-label={`${t('currency')} 2`}
          items={items}
          selectedValue={to}
          onValueChange={(code) => setPair([code === from ? to : from, code])}
          wrapperStyle={styles.side}
        />
      </View>
      <View style={[GlobalStyles.viewCard, { backgroundColor: neutral.white }]}>
        <Text style={soft}>{`${inCurrency(sum, from)} =`}</Text>
        <LiveText
          style={[
            font(fittingSize(result.replace(' ', '_'), 34, width - 72), 'semiBold'),
            styles.centred,
            { color: neutral.darkGray },
          ]}
        >
          {result}
        </LiveText>
      </View>
      <View>
        <Text style={soft}>{[t('exchange_rate'), date].filter(Boolean).join(', ')}</Text>
        <Text style={soft}>{`1 ${from} = ${rateText(rates[from], rates[to])} ${to}`}</Text>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 10 },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  side: { flex: 1 },
  centred: { textAlign: 'center' },
});
