/*
 * Draws a loan's standing as a card with a heading and picture, then a button below it. The
 * situation name passed in picks an entry from a fixed table, and that entry supplies the heading,
 * the picture and sometimes a button text. One situation, the wait for the next request, also gets
 * a line with the number of days left. The component decides nothing about the loan and doesn't
 * navigate: whatever the button says, a press runs the caller's handler.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { type TextKey, useText } from '#/i18n';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { FormPage } from '#/ui/forms/FormPage';
import { useEntrance } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { howManyDaysLeftHandler } from './rules';

interface Panel {
  heading: TextKey;
  picture: IconName;
  /**
   * Left out, the button reads "back". The handler comes from the caller, so it has to suit
   * whichever text applies here.
   */
  button?: TextKey;
}

/**
 * `satisfies` checks each entry against Panel but keeps the exact keys, which is what makes `keyof
 * typeof PANELS` a closed list of situations. With a plain `Record<string, Panel>` annotation any
 * string would pass as a type.
 */
const PANELS = {
  veryfing: { heading: 'loan__status__veryfing', picture: 'agreements' },
  rejected: { heading: 'loan__status__rejected', picture: 'info' },
  preparing: { heading: 'loan__status__preparing', picture: 'moneyBag' },
  nextRequest: { heading: 'loan__status__next_request', picture: 'info' },
  noOffer: { heading: 'loan__status__next_request', picture: 'info' },
  noLimitOffer: { heading: 'loan__limit__no_limit_offer', picture: 'info' },
  noLoanOffer: { heading: 'loan__limit__no_loan_offer', picture: 'info', button: 'proceed_to_loan_limit' },
  sold: { heading: 'loan__sold_information', picture: 'info' },
  request: { heading: 'take_a_loan', picture: 'survey', button: 'make_a_request' },
  success: {
    heading: 'your_application_is_being_processed',
    picture: 'successInfo',
    button: 'restore_short',
  },
} satisfies Record<string, Panel>;

/** Fills a screen with where a loan stands, and one button. */
export function LoanStatusDisplay({
  type,
  onPress,
  isButtonLoading,
  nextDatePossible,
}: {
  /**
   * Without it the card stays empty and the button falls back to "back".
   */
  type?: keyof typeof PANELS;
  onPress: () => void;
  isButtonLoading?: boolean;
  /** For "nextRequest". */
  nextDatePossible?: string;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  // `clock.now` is handed over uncalled, so React runs it once on mount. The day count therefore
  // keeps one reference time through later renders, for instance while `isButtonLoading` changes.
  const [now] = useState(clock.now);
  // The annotation widens the entry to Panel, so that `button` can be read on entries that don't
  // have one.
  const panel: Panel | undefined = type && PANELS[type];
  // Part of a day counts as a whole one: 36 hours ahead gives 2. The line is tested against
  // undefined further down, so a count of 0 is still shown, while a date that gives no time hides
  // it.
  const days = type === 'nextRequest' ? howManyDaysLeftHandler(nextDatePossible, now) : undefined;
  return (
    <FormPage>
      <View style={[card, styles.panel]}>
        {panel && (
          <Text
            role="heading"
            aria-level={2}
            style={[font(18, 'medium'), styles.text, { color: neutral.black }]}
          >
            {t(panel.heading)}
          </Text>
        )}
        {days !== undefined && (
          <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>
            {t('loan__next_request_01')}
            <Text style={font(16, 'semiBold')}>{days}</Text>
            {t('loan__next_request_02')}
          </Text>
        )}
        {panel && <Illustration name={panel.picture} />}
      </View>
      <ButtonNext
        inverted
        label={t(panel?.button ?? 'back')}
        isLoading={isButtonLoading}
        onPress={() => onPress()}
      />
    </FormPage>
  );
}

/**
 * The background is positioned absolutely, so it takes no room in the layout and the half-size
 * icon is centred over it. It is drawn first because later siblings lie on top.
 */
function Illustration({ name }: { name: IconName }) {
  const { neutral, primary } = usePalette();
  const entrance = useEntrance({ y: -40 }, 1_000);
  return (
    <Animated.View style={[styles.picture, entrance]}>
      <SvgIcon name="vectorBackground" size="100%" color={neutral.light} style={styles.ground} />
      <SvgIcon name={name} size="50%" color={primary.main} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    marginVertical: 10,
    padding: 20,
    borderRadius: 10,
  },
  text: { textAlign: 'center' },
  picture: { width: '70%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  ground: { position: 'absolute' },
});
