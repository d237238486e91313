/*
 * Renders a checkbox row for a trip form and, when given explanations, a panel listing them. The
 * texts in `EXPLANATIONS` are grouped so that a group can be passed as the `explanation` prop.
 * Label, value and change handler go straight through to `CheckBox`, so the caller owns the ticked
 * state, while whether the panel is open is kept here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CheckBox } from '#/ui/forms/CheckBox';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';

/** The insurer's short words on each option, by their titles. */
export const EXPLANATIONS = {
  activity: {
    'Uprawianie sportów wysokiego ryzyka':
      'm.in. narciarstwo i snowboard na oznakowanych trasach, jazda konna, windsurfing oraz nurkowanie z aparatem oddechowym do głębokości 30 m.',
    'Uprawianie sportów ekstremalnych':
      'm.in. wspinaczka, sporty powietrzne, żeglowanie jako członek załogi dalej niż 20 mil morskich od brzegu i trekking powyżej 3000 m n.p.m., a także sport zawodowy i udział w ekspedycjach.',
    'Wyczynowe uprawianie sportu':
      'regularne treningi połączone z udziałem w zawodach lub obozach sportowych.',
    'Wykonywanie niebezpiecznej pracy fizycznej':
      'praca na wysokości, pod ziemią, pod wodą, na budowie albo z użyciem niebezpiecznych narzędzi i substancji.',
  },
  carAssistance: {
    'Car Assistance':
      'pomoc dla kierowcy i pasażerów podróżujących własnym samochodem, gdy unieruchomi go wypadek, awaria lub kradzież. Suma ubezpieczenia: 3 000 EUR.',
  },
  healthCare: {
    'Leczenie po powrocie z podróży zagranicznej':
      'dalsze leczenie w Polsce obrażeń doznanych za granicą. Suma ubezpieczenia: 10 000 zł.',
  },
  baggageInsurance: {
    'Bezpieczna walizka':
      'ochrona walizek, toreb i plecaków przed zniszczeniem, uszkodzeniem i kradzieżą, do 150 EUR.',
  },
};

/** Something to tick about a trip, with a "?" where it needs explaining. */
export function Option({
  explanation,
  ...box
}: {
  label: string;
  value: boolean;
  onChangeValue: (isOn: boolean) => void;
  /**
   * Titles mapped to their descriptions, shown in the object's order with the title in semi-bold.
   * Left out, it turns `info` off; an empty object would still turn it on, with nothing to list.
   */
  explanation?: Record<string, string>;
}) {
  const { neutral } = usePalette();
  // Local to each option, so opening one explanation leaves the others as they are.
  const [isExplained, setIsExplained] = useState(false);
  return (
    <View style={styles.option}>
      <CheckBox
        {...box}
        position="right"
        style={styles.box}
        info={!!explanation}
        isInfoVisible={isExplained}
        setIsInfoVisible={setIsExplained}
        content={
          <ScrollView tabIndex={0} contentContainerStyle={styles.explanation}>
            {Object.entries(explanation ?? {}).map(([title, description]) => (
              <Text key={title} style={[font(14), { color: neutral.darkGray }]}>
                <Text style={font(14, 'semiBold')}>{title}</Text> - {description}
              </Text>
            ))}
          </ScrollView>
        }
      />
    </View>
  );
}

/**
 * The line below each option comes from its own bottom border, so a list of them needs no
 * separators.
 */
const styles = StyleSheet.create({
  option: { paddingVertical: 6, borderBottomWidth: 1, borderColor: EDGE_COLOR },
  box: { gap: 20 },
  explanation: { gap: 10, paddingVertical: 10 },
});
