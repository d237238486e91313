import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { preload, useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { type TextKey, useText } from '#/i18n';
import { watchTypedKeys } from '#/platform/typedKeys';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { useInsets } from '#/ui/insets';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { Press } from '#/ui/Press';
import { font, usePalette } from '#/ui/theme';
import type { Outcome } from './logIn';

const LENGTH = 4;
const ROWS = ['123', '456', '789'].map((row) => [...row]);

/** The last digit is seen before the pad is covered. */
const SUBMIT_DELAY = 500;

/** Four digits, typed with the keys shown or on a keyboard. A new PIN is typed twice. */
export function PinPad({
  label,
  isNew = false,
  onPin,
  findPin,
  askFinger,
}: {
  label: string;
  isNew?: boolean;
  /** Gets the digits and settles with what the pad does next. */
  onPin: (pin: string) => Promise<Outcome>;
  /** For a login without typing: gives the PIN at the start. */
  findPin?: () => Promise<string | null>;
  /** Gives the PIN when the owner's finger is there. Asked as soon as it is given, and then by a key. */
  askFinger?: () => Promise<string | null>;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { bottom } = useInsets();
  const navigation = useNavigation();
  const [shown, setShown] = useState('');
  const [first, setFirst] = useState('');
  // Beside the digits: a notice at the foot would cover keys.
  const [note, setNote] = useState<TextKey>();
  const [phase, setPhase] = useState<'typing' | 'submitting' | 'waiting' | 'stuck' | 'left'>(
    findPin ? 'waiting' : 'typing',
  );
  // What was pressed counts at once: fast fingers don't wait for the next drawing.
  const pin = useRef('');

  const show = (digits: string) => {
    pin.current = digits;
    setShown(digits);
  };

  const send = async () => {
    setPhase('waiting');
    const outcome = await onPin(pin.current).catch((): Outcome => {
      showFailure();
      return 'again';
    });
    if (outcome === 'anew') {
      show('');
      setFirst('');
    }
    setPhase(outcome === 'again' ? 'stuck' : outcome === 'left' ? 'left' : 'typing');
  };

  const enter = async (find: () => Promise<string | null>) => {
    const found = await find();
    if (!navigation.isFocused()) return;
    if (found === null) return setPhase('typing');
    show(found);
    await send();
  };
  useEffect(() => {
    preload('MemberHomeScreen', 'tabBar');
    if (findPin) void enter(findPin);
  }, []);
  const hasFinger = Boolean(askFinger);
  useEffect(() => {
    if (askFinger) void enter(askFinger);
  }, [hasFinger]);

  const complete = () => {
    if (isNew && !first) {
      setNote('enter_confirm_pin');
      setFirst(pin.current);
      show('');
    } else if (isNew && first !== pin.current) {
      setNote('confirm_pin_is_not_same');
      setFirst('');
      show('');
    } else {
      setNote(undefined);
      setPhase('submitting');
      clock.after(SUBMIT_DELAY, () => {
        if (navigation.isFocused()) void send();
      });
    }
  };

  const press = (digit: string) => {
    if (pin.current.length === LENGTH) return;
    show(pin.current + digit);
    if (pin.current.length === LENGTH) complete();
  };

  const canErase = shown.length > 0 && (phase === 'typing' || phase === 'stuck');
  const erase = () => {
    if (!canErase) return;
    show(pin.current.slice(0, -1));
    setPhase('typing');
  };

  const keys = useRef({ press, erase });
  keys.current = { press, erase };
  useFocus(() => {
    // Back from where the login had led.
    if (phase === 'left') {
      show('');
      setPhase('typing');
    }
    return watchTypedKeys((key) => {
      if (/^\d$/.test(key)) keys.current.press(key);
      else if (key === 'Backspace') keys.current.erase();
    });
  });

  const isFull = shown.length === LENGTH;
  const digitKey = (digit: string) => (
    <PrimaryButton
      key={digit}
      label={digit}
      disabled={isFull}
      onPress={() => press(digit)}
      style={styles.key}
      labelStyle={font(30, 'medium')}
    />
  );
  return (
    <View style={styles.pad}>
      <View style={[styles.content, { paddingBottom: 16 + bottom }]}>
        <View style={styles.entry}>
          <Text
            role="heading"
            aria-live="polite"
            style={[font(18), styles.label, { color: neutral.darkGray }]}
          >
            {isNew ? t(first ? 'enter_confirm_pin_label' : 'set_pin') : label}
          </Text>
          <Dots count={shown.length} />
          <View style={styles.below}>
            {note && (
              <Text role="alert" style={[font(14), styles.note, { color: neutral.darkGray }]}>
                {t(note)}
              </Text>
            )}
            {phase === 'stuck' && <ButtonNext inverted label={t('retry')} onPress={send} />}
          </View>
        </View>
        <View style={styles.keys}>
          {ROWS.map((row) => (
            <View key={row[0]} style={styles.row}>
              {row.map(digitKey)}
            </View>
          ))}
          <View style={styles.row}>
            <View style={styles.key} />
            {digitKey('0')}
            {canErase ? (
              <Press aria-label={t('delete')} onPress={erase} style={styles.key}>
                <Glyph name="arrowleft" size={30} />
              </Press>
            ) : askFinger && !shown ? (
              <Press aria-label={t('use_biometric')} onPress={() => enter(askFinger)} style={styles.key}>
                <SvgIcon name="fingerprint" size={40} />
              </Press>
            ) : (
              <View style={styles.key} />
            )}
          </View>
        </View>
      </View>
      {(phase === 'waiting' || phase === 'left') && <LoadingOverlay />}
    </View>
  );
}

function Dots({ count }: { count: number }) {
  const { neutral, primary } = usePalette();
  return (
    <View role="img" aria-label={`${count} / ${LENGTH}`} style={styles.dots}>
      {Array.from({ length: LENGTH }, (_, index) => {
        const color = index < count ? primary.main : neutral.gray;
        return (
          <View
            key={index}
            style={[styles.dot, { borderColor: color }, index < count && { backgroundColor: color }]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  pad: { flex: 1 },
  content: { flex: 1, justifyContent: 'space-evenly', alignItems: 'center', paddingHorizontal: 20 },
  entry: { alignItems: 'center', alignSelf: 'stretch' },
  label: { textAlign: 'center', minHeight: 48 },
  dots: { flexDirection: 'row', gap: 20, paddingVertical: 12 },
  dot: { width: 18, height: 18, borderWidth: 2, borderRadius: 9 },
  // Its room is kept, so that the keys stay where the fingers know them.
  below: { height: 70, alignSelf: 'stretch', justifyContent: 'center' },
  note: { textAlign: 'center' },
  keys: { gap: 14 },
  row: { flexDirection: 'row', gap: 30 },
  key: { width: 60, height: 60, borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
});
