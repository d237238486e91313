/*
 * Draws a lender's offer as a card, either as one choice among several or as the offer already
 * picked. Both cards share the same inside: a title, three large figures and a list of smaller
 * details. The amounts arrive as formatted texts and are shown as they are. Which offer is chosen
 * is kept by the parent, and the card only reports a press.
 */
import { StyleSheet, View } from 'react-native';
import { capitals, type TextKey, useText } from '#/i18n';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { LenderOffer } from './requests';

/**
 * The label is a translation key and also serves as the React key, so it may occur only once in a
 * list.
 */
type Line = [label: TextKey, value?: string];

/**
 * The order here is the order on the card.
 */
function detailsOf(offer: LenderOffer): Line[] {
  const always: Line[] = [
    ['loan_amount', offer.amount_formatted],
    ['fee', offer.fee_formatted],
    ['interest_on_repayment', offer.interest_formatted],
    ['interest_rate', offer.interest_percent_formatted],
    ['total_loan_amount', offer.pay_formatted],
    ['loan__RRSO', offer.rrso_formatted],
  ];
  // The medical pack gets a line only when it costs something. A missing amount becomes NaN, and
  // NaN > 0 is false, so it is left out just like "0"; "49.00" would add the line.
  return Number(offer.medical_pack_amount) > 0
    ? [...always, ['medical_pack_amount', offer.medical_pack_amount_formatted]]
    : always;
}

function OfferFacts({ title, offer }: { title: TextKey; offer: LenderOffer }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const grey = { color: neutral.darkGray };
  // The colour is the third item of a line. The amount paid out and the instalment stand out in
  // the primary colour, the period stays black.
  const figures: [...Line, color?: string][] = [
    ['amount_to_be_paid', offer.paid_out_amount_formatted, primary.main],
    ['loan_repayment_period', offer.period_formatted, neutral.black],
    ['loan_installment_starting_from', offer.installment_formatted, primary.main],
  ];
  return (
    <>
      <Text style={[font(16, 'semiBold'), styles.centered, { color: primary.main }]}>
        {capitals(t(title))}
      </Text>
      <View style={styles.figures}>
        {figures.map(([label, value, color]) => (
          <View key={label}>
            <Text style={[font(12), styles.centered, grey]}>{`${capitals(t(label))}:`}</Text>
            <Text style={[font(24, 'semiBold'), styles.centered, { color }]}>{value}</Text>
          </View>
        ))}
      </View>
      {detailsOf(offer).map(([label, value], index) => (
        <View key={label} style={[styles.row, index > 0 && styles.ruled]}>
          <Text style={[font(13), styles.label, grey]}>{`${t(label)}:`}</Text>
          <Text style={[font(13, 'medium'), grey]}>{value}</Text>
        </View>
      ))}
    </>
  );
}

/** One of a lender's offers, to be chosen. The first is the highest. */
export function LoanOfferCard({
  index,
  offer,
  activeOffer,
  setActiveOffer,
}: {
  /**
   * Index 0 gets the title of the highest offer. The amounts aren't compared, so the caller has to
   * keep the lender's order.
   */
  index: number;
  offer: LenderOffer;
  activeOffer?: LenderOffer;
  setActiveOffer: (offer: LenderOffer) => void;
}) {
  const { neutral, primary } = usePalette();
  // Compared by amount and not by object, so the choice stays marked when a reload brings new
  // objects for the same offers. It relies on the amounts of the offers being different.
  const isActive = activeOffer?.amount === offer.amount;
  return (
    <Press
      role="radio"
      aria-checked={isActive}
      onPress={() => setActiveOffer(offer)}
      style={[styles.card, { backgroundColor: neutral.white }, isActive && { borderColor: primary.main }]}
    >
      <OfferFacts title={index === 0 ? 'max_offer_for_you' : 'offer_for_you'} offer={offer} />
    </Press>
  );
}

/**
 * Has the border of a chosen card but can't be pressed, as the choice is already made.
 */
export function PickedOfferCard({ offer }: { offer: LenderOffer }) {
  const { neutral, primary } = usePalette();
  return (
    <View style={[styles.card, { backgroundColor: neutral.white, borderColor: primary.main }]}>
      <OfferFacts title="picked_offer" offer={offer} />
    </View>
  );
}

/**
 * The border is 3 wide whether chosen or not, and only its colour changes, so choosing a card
 * doesn't shift the others.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: 8,
    padding: 16,
    paddingBottom: 8,
    borderWidth: 3,
    borderRadius: 20,
    borderColor: EDGE_COLOR,
  },
  centered: { textAlign: 'center' },
  figures: { gap: 8, marginVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 7 },
  ruled: { borderTopWidth: 1, borderColor: EDGE_COLOR },
  label: { flex: 1 },
});
