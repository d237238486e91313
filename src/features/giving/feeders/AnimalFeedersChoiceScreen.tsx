/*
 * Lets the user pick a cat or a dog and saves the choice before moving on to the feeders. A tap
 * only changes local state, and the button at the foot sends it. While the request runs, the same
 * flag locks the options and shows the button as loading, so the choice on screen remains the one
 * being saved.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { useNavigation } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { FIXED_FOOT } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { AnimalPicture } from './AnimalPicture';
import { type Animal, chooseAnimal } from './requests';

/**
 * Each pair holds the value that is saved and the translation key of its label. `as const` keeps
 * the literal types, without which 'cat' would widen to string and no longer fit Animal.
 */
const ANIMALS = [
  ['cat', 'more__cat'],
  ['dog', 'more__dog'],
] as const;

/** Whose bowls the user's purchases fill. */
export default function AnimalFeedersChoiceScreen() {
  const t = useText();
  const navigation = useNavigation();
  const { neutral, primary } = usePalette();
  // Undefined until the first tap: nothing is chosen in advance, and the button stays disabled.
  const [chosen, setChosen] = useState<Animal>();
  const [isSaving, setIsSaving] = useState(false);

  const save = async () => {
    // The button is disabled in this case already, but the check also narrows the type for
    // chooseAnimal.
    if (!chosen) return;
    setIsSaving(true);
    const isSaved = await chooseAnimal(chosen);
    setIsSaving(false);
    // The user may have gone elsewhere during the request, and without the focus check they would
    // be pulled away from that screen. When saving did not succeed, the choice stays and can be
    // sent again.
    if (isSaved && navigation.isFocused()) navigation.navigate('AnimalFeeders');
  };

  // Without `as const` textAlign would be a plain string, which the style types refuse.
  const text = { textAlign: 'center', color: neutral.darkGray } as const;
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" aria-level={2} style={[font(22, 'semiBold'), text]}>
          {t('animal_feeders_campaign_is_underway')}
        </Text>
        <Text style={[font(16), text]}>{t('choose_to_whom_you_fill_the_bowls')}</Text>
        <View role="radiogroup" aria-label={t('choose_animal')} style={styles.animals}>
          {ANIMALS.map(([animal, name]) => (
            <Press
              key={animal}
              role="radio"
              aria-checked={animal === chosen}
              disabled={isSaving}
              onPress={() => setChosen(animal)}
              style={[
                styles.animal,
                {
                  backgroundColor: neutral.white,
                  borderColor: animal === chosen ? primary.main : EDGE_COLOR,
                },
              ]}
            >
              <AnimalPicture name={animal} size={110} />
              <Text style={[font(18, animal === chosen ? 'semiBold' : 'regular'), text]}>{t(name)}</Text>
            </Press>
          ))}
        </View>
        <LinkButton
          label={t('animal_feeders__regulation')}
          labelStyle={font(14)}
          onPress={() => void openAddress(Documents.RULE_ANIMAL_FEEDERS)}
        />
      </ScrollView>
      <View style={FIXED_FOOT}>
        <ButtonNext
          inverted
          label={t('choose_animal')}
          disabled={!chosen}
          isLoading={isSaving}
          onPress={save}
        />
      </View>
    </>
  );
}

/**
 * The border is 3 wide whether or not the animal is chosen, so a choice changes its colour without
 * shifting the layout.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  animals: { flexDirection: 'row', gap: 15, marginTop: 10 },
  animal: { flex: 1, gap: 12, paddingVertical: 20, borderWidth: 3, borderRadius: 16 },
});
