/*
 * Shows a card that tells whether a voucher was bought. It opens after a pause or at once, its
 * button hides it, and `Floating` then calls `buttonClicked` through `onHidden`. `result` only
 * picks the texts and the sign, while opening hangs on the component being mounted, so it must not
 * be drawn before the result is known.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { SuccessAnimation } from '#/ui/artwork/CheckMark';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Floating } from '#/ui/layer/Floating';
import { useEntrance } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

export type PaymentResult = 'ok' | 'nok';

/**
 * `as const` keeps the keys as literal types, so that `t` can check them.
 */
const TEXTS = {
  ok: { title: 'voucher_bought_successfully', text: 'voucher_verify_info', button: 'next' },
  nok: { title: 'something_was_wrong', text: 'try_to_buy_voucher_again', button: 'try_again' },
} as const;

/** The confirmation needs this long to slide away. */
const DELAY = 400;
/**
 * Half of the sign, 50, is pulled up over the card's top edge. The card has no top padding, which
 * would push the sign down again.
 */
const SIGN = 100;

/** Tells how a purchase has ended, once: draw it when that is known. Only its button closes it. */
export function VoucherResultModal({
  result,
  buttonClicked,
  isAtOnce = false,
}: {
  result: PaymentResult;
  /** Runs when it has gone. */
  buttonClicked?: () => void;
  /** Over a confirmation that stays: in a pause the user could go back and buy again. */
  isAtOnce?: boolean;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Seven tenths of the frame, but at least 260: a frame of 390 gives 273, one of 320 would give
  // 224 and gets 260.
  const width = Math.max(260, useFrameSize().width * 0.7);
  // Read at mounting only: with `isAtOnce` the card is there from the first draw and no timer is
  // set.
  const [isVisible, setIsVisible] = useState(isAtOnce);
  // The effect returns what `clock.after` gives, its cancel function, so a modal that is taken
  // away within the pause doesn't open later.
  useEffect(() => (isAtOnce ? undefined : clock.after(DELAY, () => setIsVisible(true))), [isAtOnce]);
  const { title, text, button } = TEXTS[result];
  const [ground, letters] = [{ backgroundColor: neutral.white }, { color: neutral.darkGray }];
  // The button only hides the card; calling `buttonClicked` there would run it before the card has
  // gone. The title is fitted to the width less 40, the card's padding on both sides.
  return (
    <Floating isVisible={isVisible} onHidden={buttonClicked} label={t(title)}>
      <View style={[styles.card, ground, { width }]}>
        <View style={[styles.sign, ground]}>
          {result === 'ok' ? (
            <View style={styles.smaller}>
              <SuccessAnimation />
            </View>
          ) : (
            <FailureSign />
          )}
        </View>
        <Text
          role="heading"
          style={[font(fittingSize(t(title), 22, width - 40), 'semiBold'), styles.text, letters]}
        >
          {t(title)}
        </Text>
        <Text style={[font(14), styles.text, letters]}>{t(text)}</Text>
        <PrimaryButton inverted label={t(button)} onPress={() => setIsVisible(false)} style={styles.button} />
      </View>
    </Floating>
  );
}

/**
 * A component of its own, because a hook can't be called in just one branch of the modal.
 */
function FailureSign() {
  const { other } = usePalette();
  return (
    <Animated.View style={useEntrance({ y: -20 })}>
      <SvgIcon name="failureInfo" size={70} color={other.talvekRed} />
    </Animated.View>
  );
}

/**
 * Scaling leaves the layout alone: the animation is drawn at 65% but still takes its full place in
 * the sign.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'center', alignItems: 'center', gap: 10, padding: 20, paddingTop: 0, borderRadius: 20 },
  sign: {
    width: SIGN,
    height: SIGN,
    marginTop: -SIGN / 2,
    borderRadius: SIGN / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  smaller: { transform: [{ scale: 0.65 }] },
  text: { textAlign: 'center' },
  button: { width: '100%', marginTop: 10 },
});
