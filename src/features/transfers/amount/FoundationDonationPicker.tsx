/*
 * Offers shares of an amount as radio buttons and, once a share other than 0 is chosen, a list of
 * foundations to give it to. The owner holds the chosen share and foundation; only the loaded list
 * is kept here. On opening, the list and the device's last choice are read, and the owner is told
 * which foundation to start with. The donation on the screen and the one reported at a press come
 * from the same calculated choices.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { moneyText } from '#/app/services/money';
import { settingsStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { SelectField } from '#/ui/forms/SelectField';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { donationChoices } from './donation';
import { type Foundation, fetchFoundations } from './requests';

/** The foundation that was chosen last on this device. */
const CHOSEN = 'USER_FOUNDATION';

/** A share of the amount that goes to a foundation on top. Without foundations there is nothing to show. */
export function FoundationDonationPicker({
  label,
  percentageData = [],
  percentage = '0',
  setPercentage,
  currentOperationAmount,
  totalUserFunds,
  foundation,
  setFoundation,
}: {
  label?: string;
  /**
   * Numbers as text without a percent sign, which is added when they are drawn. They also serve as
   * keys, so none may appear twice.
   */
  percentageData?: readonly string[];
  percentage?: string;
  /** Gets the donation as text with two decimals. */
  setPercentage: (percentage: string, donation: string) => void;
  currentOperationAmount: string | number;
  totalUserFunds: string | number;
  /**
   * Stays undefined until the owner takes over the id that is reported after loading.
   */
  foundation?: Foundation['id'];
  setFoundation: (id: Foundation['id'], name: string) => void;
}) {
  const t = useText();
  const { neutral, primary, immutable } = usePalette();
  // Undefined while loading, which is not the same as an empty list: only the latter hides the
  // picker.
  const [foundations, setFoundations] = useState<Foundation[]>();

  useOpening(() => {
    let isShown = true;
    const load = async () => {
      const list = await fetchFoundations();
      const last = await settingsStorage.read<{ value: Foundation['id'] }>(CHOSEN);
      // Both reads take time, and the picker may be gone by now. Without this check it would still
      // change the owner's foundation.
      if (!isShown) return;
      setFoundations(list);
      // The last choice counts only if it is still on offer. With 5 kept and the foundations 1 and
      // 2 loaded, 1 is taken, as it also is when nothing was kept.
      const chosen = list.find(({ id }) => id === last?.value) ?? list[0];
      // With an empty list the owner isn't told anything.
      if (chosen) setFoundation(chosen.id, chosen.name);
    };
    void load();
    return () => {
      isShown = false;
    };
  });

  // Stands after all hooks, which have to run in the same order with each drawing. While the list
  // is loading, the comparison is false and the shares are drawn already.
  if (foundations?.length === 0) return null;
  // `hasFoundation` asks for the owner's foundation to be in the loaded list, so it is false until
  // loading is over and the owner has passed the reported id back.
  const choices = donationChoices({
    percentages: percentageData,
    amount: currentOperationAmount,
    balance: totalUserFunds,
    hasFoundation: Boolean(foundations?.some(({ id }) => id === foundation)),
  });
  // Compared as text, so '5' and '5.0' would be different shares. A percentage that isn't on offer
  // leaves nothing chosen.
  const chosen = choices.find((choice) => choice.percentage === percentage);
  const question = label ?? t('foundation__what_percentage');
  return (
    <View style={styles.block}>
      <Text style={[font(13), styles.question, { color: neutral.darkGray }]}>{question}</Text>
      <View role="radiogroup" aria-label={question} style={styles.choices}>
        {choices.map((choice) => {
          // Comparing the objects themselves works because `chosen` was found in this same array.
          const isChosen = choice === chosen;
          return (
            <Press
              key={choice.percentage}
              role="radio"
              aria-checked={isChosen}
              disabled={!choice.canChoose}
              onPress={() => setPercentage(choice.percentage, moneyText(choice.donation))}
              style={[
                styles.choice,
                { borderColor: primary.main, backgroundColor: isChosen ? primary.main : neutral.white },
                !choice.canChoose && { borderColor: neutral.light, backgroundColor: neutral.light },
              ]}
            >
              <Text
                style={[
                  font(14, 'medium'),
                  { color: isChosen ? immutable.white : choice.canChoose ? primary.main : neutral.infoGray },
                ]}
              >
                {choice.percentage}%
              </Text>
            </Press>
          );
        })}
      </View>
      {chosen && percentage !== '0' && foundations && (
        <>
          <Text aria-live="polite" style={[font(14), styles.question, { color: neutral.darkGray }]}>
            {`${t('foundation__will_be_transfered')} ${moneyText(chosen.donation)} PLN`}
          </Text>
          <SelectField
            label={t('foundations')}
            required
            items={foundations.map(({ id, name }) => ({ value: id, label: name }))}
            selectedValue={foundation}
            onValueChange={(id) => {
              // Looked up again because the owner and the storage need the name as well. An id
              // that isn't in the list changes nothing.
              const picked = foundations.find((one) => one.id === id);
              if (!picked) return;
              // Not waited for: the choice counts at once, and the stored one matters only at the
              // next opening, where just `value` is read.
              void settingsStorage.keep(CHOSEN, { value: picked.id, label: picked.name });
              setFoundation(picked.id, picked.name);
            }}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', paddingVertical: 10, gap: 10 },
  question: { textAlign: 'center' },
  choices: { flexDirection: 'row', justifyContent: 'space-evenly' },
  choice: {
    width: 50,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
  },
});
