/*
 * Building blocks for the panel's detail pages: a scrolling page, cards of facts and a row of
 * buttons. Callers write facts as short tuples, and `rowsOf` turns them into the shape `InfoSumUp`
 * takes.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { HELP_ROOM } from '#/ui/insets';

export type Fact = [label: string, value: string | number | undefined];

/**
 * A `false` entry drops out, so a caller can write `condition && [label, value]`. `??` keeps a 0
 * as '0', while an undefined value gives an empty description and the row stays.
 */
export const rowsOf = (facts: (Fact | false)[]) =>
  facts.flatMap((fact) => (fact ? [{ label: fact[0], description: String(fact[1] ?? '') }] : []));

export const Facts = ({ label, facts }: { label?: string; facts: Fact[] }) => (
  <InfoSumUp label={label} infoData={rowsOf(facts)} />
);

export const DetailPage = ({ children }: { children: ReactNode }) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
    {children}
  </ScrollView>
);

/** Side by side; one alone takes the whole width. */
export const ButtonPair = ({
  buttons,
}: {
  buttons: ({ label: string; inverted?: boolean; onPress: () => void } | false)[];
}) => {
  // The width is decided after the filter: `[share, false]` leaves one button, so `isHalf` is
  // false. Labels serve as keys and must differ.
  const shown = buttons.filter((button) => !!button);
  return (
    <View style={styles.pair}>
      {shown.map((button) => (
        <ButtonNext key={button.label} {...button} isHalf={shown.length > 1} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { paddingHorizontal: 10, paddingBottom: HELP_ROOM },
  pair: { flexDirection: 'row', gap: 10, paddingHorizontal: 10 },
});
