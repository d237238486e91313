/*
 * Shows the insurer's offers as a radio group of cards and passes on the index of the chosen one.
 * The index lives in `OfferChoice`; the group is controlled by it and reports each press back.
 * Only the button hands the choice to `onChoose`, so pressing cards changes nothing outside this
 * step. Without cards, a warning takes the place of the group.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InfoCard } from '#/ui/cards/InfoCard';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';
import { InsuranceOfferCard, type OfferCard } from './InsuranceOfferCard';
import { StepPage } from './StepPage';

/** One card of several. It has no circle: the border in the card's colour shows the choice. */
function InsuranceFormRadio({
  data,
  value,
  onChange,
}: {
  data: OfferCard[];
  /**
   * An index into `data`, not an id: the cards are told apart by their position alone.
   */
  value: number;
  onChange: (index: number) => void;
}) {
  const { neutral } = usePalette();
  return (
    <View role="radiogroup" aria-label="Oferty" style={styles.tiles}>
      {data.map((card, index) => (
        <Press
          key={index}
          role="radio"
          aria-checked={index === value}
          dims={false}
          onPress={() => onChange(index)}
          style={[styles.tile, { borderColor: index === value ? card.color : neutral.borderGray }]}
        >
          <InsuranceOfferCard {...card} />
        </Press>
      ))}
    </View>
  );
}

/** The step at which an offer is chosen; the first one is, to begin with. */
export function OfferChoice({ cards, onChoose }: { cards: OfferCard[]; onChoose: (index: number) => void }) {
  // With no cards, `cards[0]` is undefined, and that is what disables the button. The same test
  // covers an index beyond the end of a list that has become shorter.
  const [chosen, setChosen] = useState(0);
  return (
    <StepPage
      warning={
        cards.length ? undefined : 'Ubezpieczyciel nie ma oferty dla podanych danych. Wróć i zmień je.'
      }
      button={{ label: 'Przejdź dalej', disabled: !cards[chosen], onPress: () => onChoose(chosen) }}
    >
      {cards.length > 0 && (
        <>
          <InfoCard style={styles.info}>
            Na podstawie otrzymanych od Ciebie informacji, proponujemy Ci oferty, które najlepiej odpowiadają
            Twoim potrzebom
          </InfoCard>
          <InsuranceFormRadio data={cards} value={chosen} onChange={setChosen} />
        </>
      )}
    </StepPage>
  );
}

/**
 * A tile's border is 3 wide whether it is chosen or not; only the colour changes, so the layout
 * doesn't move with the choice.
 */
const styles = StyleSheet.create({
  info: { textAlign: 'center' },
  tiles: { gap: 15, marginTop: 20 },
  tile: { borderWidth: 3, borderRadius: 10, ...GlobalStyles.shadow },
});
