/*
 * Takes a category and an amount and hands them to onAdd as one new position. The amount starts as
 * the whole rest and has to lie between one hundredth and `left`. The form runs no step itself:
 * its parent does, and reports back through isAdding and isLocked.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { inCurrency, isAmount, type Money, moneyText } from '#/app/services/money';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { useAmountText } from '#/ui/forms/useAmountText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useCategoryTexts } from '../categories/categoryTexts';
import { FormElementCategory } from '../categories/FormElementCategory';
import type { NewPosition } from './requests';

/** Puts a part of what is left of an amount into a category. */
export function SplitForm({
  left,
  currency,
  isAdding,
  isLocked,
  onShown,
  onAdd,
}: {
  /**
   * Counted in hundredths, so 5 means 0.05. It is both the first suggestion and the upper limit.
   */
  left: Money;
  currency: string;
  isAdding: boolean;
  /**
   * True while any step runs, not just an addition, and disables the button; isAdding only makes
   * it show progress.
   */
  isLocked: boolean;
  /** Tells once where it stands on its page: it opens below what is in view. */
  onShown: (y: number) => void;
  onAdd: (position: NewPosition) => void;
}) {
  const t = useText();
  const texts = useCategoryTexts();
  const { neutral } = usePalette();
  const [chosen, setChosen] = useState<{ group: string; category: string }>();
  // The initial value is used at mount alone. A later `left` would change the limit but not this
  // text, which is why the parent mounts the form anew for each rest.
  const [typed, setTyped] = useState(moneyText(left));
  const { shown, read, forgetRest } = useAmountText(typed);
  const isShown = useRef(false);
  const fits = isAmount(typed, 1, left);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        // onLayout fires again when the form moves or changes size. The ref lets only the first
        // call through, so the page doesn't scroll under a user who is already typing.
        if (!isShown.current) onShown(nativeEvent.layout.y);
        isShown.current = true;
      }}
    >
      <Text style={[font(14, 'medium'), { color: neutral.darkGray, paddingVertical: 6 }]}>
        {`${t('amount_to_split_to_the_categories')}: ${inCurrency(left, currency)}`}
      </Text>
      <FormElementCategory
        required
        label={t('category')}
        value={chosen && texts.category(chosen.category)}
        isValid={chosen ? true : 'empty'}
        onSelect={(group, category) => setChosen({ group, category })}
      />
      <FormTextInput
        required
        label={t('amount')}
        keyboardType="decimal-pad"
        maxLength={30}
        value={shown}
        onChangeText={(text) => setTyped(read(text))}
        onBlur={forgetRest}
        isValid={fits}
        error={t('more__top_up_range', { least: moneyText(1), most: inCurrency(left, currency) })}
      />
      <ButtonNext
        inverted
        label={t('add')}
        disabled={!chosen || !fits || isLocked}
        isLoading={isAdding}
        onPress={() => chosen && onAdd({ ...chosen, amount: typed })}
      />
    </View>
  );
}
