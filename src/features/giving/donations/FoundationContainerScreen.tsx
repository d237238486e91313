/*
 * Loads one foundation by id and gives the same record to two tabs, one for a new donation and one
 * for repeating the last. A thank-you card can float over the screen after a payment. It sits
 * beside the loader, not inside it, so it doesn't have to wait for the foundation to arrive.
 * Whether it starts open comes from the route's parameters, and closing it changes only local
 * state.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SuccessAnimation } from '#/ui/artwork/CheckMark';
import { StackHeader } from '#/ui/headers/StackHeader';
import { useInsets } from '#/ui/insets';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { Tabs } from '#/ui/tabs/Tabs';
import { font, usePalette } from '#/ui/theme';
import { FoundationDonateScreen, FoundationHistoryScreen } from './FoundationTabs';
import { type Foundation, fetchFoundation } from './requests';

/** One foundation: a new donation, or the last one again. */
export default function FoundationContainerScreen({
  id,
  justBought = false,
}: {
  id: Foundation['id'];
  /**
   * Set by the donation tab when it resets the navigation after a payment.
   */
  justBought?: boolean;
}) {
  const t = useText();
  const { goBack } = useNavigation();
  const { top } = useInsets();
  // The parameter is only the starting value. Once closed, the card stays closed through later
  // renders, although `justBought` is still true.
  const [isThanking, setIsThanking] = useState(justBought);
  // Keeps one function for as long as the id is the same. Otherwise each render, such as the one
  // that closes the card, would hand `Loaded` a new `load`.
  const load = useCallback(() => fetchFoundation(id), [id]);
  return (
    <>
      <Loaded
        load={load}
        waiting={<ListIndicator />}
        header={<StackHeader title={t('foundation')} goBack={goBack} />}
      >
        {(foundation) => (
          <View style={{ flex: 1, paddingTop: top + 10, paddingHorizontal: 15 }}>
            <Tabs
              pages={[
                {
                  name: 'Foundation',
                  label: t('foundation'),
                  content: <FoundationDonateScreen foundation={foundation} />,
                },
                {
                  name: 'History',
                  label: t('history'),
                  content: <FoundationHistoryScreen foundation={foundation} />,
                },
              ]}
            />
          </View>
        )}
      </Loaded>
      <Floating isVisible={isThanking} onRequestClose={() => setIsThanking(false)} label={t('thank_you')}>
        <ThankYouCard />
      </Floating>
    </>
  );
}

/**
 * The card is 70% of the frame wide, so 280 in a frame of 400. The round mark has the card's own
 * background colour, which makes the part above the edge look like a bulge of the card.
 */
function ThankYouCard() {
  const t = useText();
  const { neutral } = usePalette();
  const width = useFrameSize().width * 0.7;
  return (
    <View style={[styles.card, { width, backgroundColor: neutral.white }]}>
      <View style={[styles.mark, { backgroundColor: neutral.white }]}>
        <SuccessAnimation />
      </View>
      <Text
        role="heading"
        aria-level={2}
        style={[font(22, 'semiBold'), styles.text, { color: neutral.darkGray }]}
      >
        {t('thank_you')}!
      </Text>
      <Text style={[font(14), styles.text, { color: neutral.darkGray }]}>{t('donation_thank_you_text')}</Text>
    </View>
  );
}

/**
 * Half of it is used twice: a radius of 75 makes the square a circle, and a top margin of -75
 * lifts it half out of the card. The card's `paddingTop` of 0 belongs to this, since any padding
 * would push the mark down from the middle of the edge.
 */
const MARK = 150;

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: 6,
    minHeight: 200,
    padding: 20,
    paddingTop: 0,
    borderRadius: 16,
  },
  mark: {
    width: MARK,
    height: MARK,
    marginTop: -MARK / 2,
    borderRadius: MARK / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { textAlign: 'center' },
});
