/*
 * Shows the address beside a question mark whose bubble fades in, stays for four seconds and fades
 * out again. Two flags drive it: `isExplained` is what the user wants, `isBubbleThere` is whether
 * the bubble is rendered. The second goes up together with the first but comes down only once the
 * fade-out has ended, so the bubble stays mounted while it disappears. Pressing the mark again
 * closes it early.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { copyText } from '#/app/services/clipboard';
import { clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { LiveText } from '#/ui/LiveText';
import { moveTo } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const FADE = 300;
const STAY = 4_000;

/** The user's address for bills. A press copies it, and the question mark tells what it is for. */
export function BillsAddress({ address }: { address: string }) {
  const t = useText();
  const { neutral, primary, immutable } = usePalette();
  const [isExplained, setIsExplained] = useState(false);
  const [isBubbleThere, setIsBubbleThere] = useState(false);
  // Set while rendering, so React renders again at once and the bubble is in place when the effect
  // starts to fade it in.
  if (isExplained && !isBubbleThere) setIsBubbleThere(true);
  // The initializer runs once, so every render and fade works on the same value, starting at 0.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    moveTo(opacity, Number(isExplained), FADE, {
      // After fading out, `isExplained` is false and takes the bubble away; after fading in it is
      // true and changes nothing.
      onEnd: (isThere) => isThere && setIsBubbleThere(isExplained),
    });
    // The wait counts from the start of the fade: 300 + 4000 = 4300 ms. What `clock.after` returns
    // becomes the effect's cleanup.
    if (isExplained) return clock.after(FADE + STAY, () => setIsExplained(false));
  }, [isExplained, opacity]);

  return (
    <View style={styles.row}>
      <Press
        aria-label={t('information')}
        aria-expanded={isExplained}
        onPress={() => setIsExplained(!isExplained)}
        style={styles.ask}
      >
        <View style={[styles.mark, { backgroundColor: primary.main }]}>
          <Text style={[font(14, 'semiBold'), { color: immutable.darkGray }]}>?</Text>
        </View>
      </Press>
      <Press
        aria-label={`${t('more__copy')}: ${address}`}
        disabled={!address}
        onPress={() => void copyText(address, `${t('copied')}!`)}
        style={styles.address}
      >
        <View style={styles.words}>
          <Text style={[font(12), { color: neutral.infoGray }]}>{t('your_email_address')}:</Text>
          <Text style={[font(14, 'medium'), { color: neutral.darkGray }]}>{address || ' '}</Text>
        </View>
        {address !== '' && <SvgIcon name="copy" size={22} color={primary.main} />}
      </Press>
      {isBubbleThere && (
        <Animated.View style={[styles.bubble, { opacity, backgroundColor: primary.secondary }]}>
          <LiveText role="alert" style={[font(13), { color: neutral.white }]}>
            {t('your_email_address_for_bills')}
          </LiveText>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingStart: 10,
    paddingEnd: 21,
    marginBottom: 8,
    zIndex: 1,
  },
  ask: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  address: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  words: { flex: 1 },
  bubble: {
    position: 'absolute',
    top: '100%',
    start: 16,
    end: 16,
    padding: 12,
    borderRadius: 12,
    pointerEvents: 'none',
  },
});
