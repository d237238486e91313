import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { preload, useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure } from '#/app/services/notices';
import { useOpening } from '#/app/services/useOpening';
import { type TextKey, useText } from '#/i18n';
import { watchTypedKeys } from '#/platform/input/typedKeys';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { useInsets } from '#/ui/insets';
import { LiveText } from '#/ui/LiveText';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { LeftToRight } from '#/ui/language/writing';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { Outcome } from './logIn';

const LENGTH = 4;
const ROWS = ['123', '456', '789'].map((row) => [...row]);

/** The help button takes so much on one side; the keys stand between it and as much on the other. */
const HELP_WIDTH = 58;

/** Keys of 60 with 30 between them, or closer and smaller ones on a narrow screen. */
function keySizes(screen: number) {
  const room = Math.min(240, Math.max(152, screen - 2 * HELP_WIDTH));
  const key = Math.min(60, Math.floor((room - 20) / 3));
  return { key, gap: (room - 3 * key) / 2 };
}

/** The last digit is seen before the pad is covered. */
const SUBMIT_DELAY = 500;

interface Entry {
  pin: string;
  /** What a new PIN was typed as before it is repeated. */
  first: string;
  phase: 'typing' | 'submitting' | 'waiting' | 'stuck' | 'left';
  /** Stands beside the digits: a notice at the foot would cover keys. */
  note?: TextKey;
}

/** Four digits, typed with the keys shown or on a keyboard. A new PIN is typed twice. */
export function PinPad({
  label,
  isNew = false,
  onPin,
  findPin,
  askFinger,
  onForgotten,
}: {
  label: string;
  isNew?: boolean;
  /** Gets the digits and settles with what the pad does next. */
  onPin: (pin: string) => Promise<Outcome>;
  /** For a login without typing: gives the PIN at the start. */
  findPin?: () => Promise<string | null>;
  /** Gives the PIN when the owner's finger is there. Asked as soon as it is given, and then by a key. */
  askFinger?: () => Promise<string | null>;
  /** Leads those on who don't know their PIN any more. */
  onForgotten?: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const { bottom } = useInsets();
  const { fontScale } = useWindowDimensions();
  const { key, gap } = keySizes(useFrameSize().width);
  const keyStyle = [styles.key, { width: key, height: key }];
  const rowStyle = [styles.row, { gap }];
  const navigation = useNavigation();
  const [entry, setEntry] = useState<Entry>({ pin: '', first: '', phase: findPin ? 'waiting' : 'typing' });
  // What was pressed counts at once: fast fingers don't wait for the next drawing.
  const now = useRef(entry);
  const update = (change: Partial<Entry>) => {
    now.current = { ...now.current, ...change };
    setEntry(now.current);
  };

  const send = async () => {
    update({ phase: 'waiting' });
    const outcome = await onPin(now.current.pin).catch((): Outcome => {
      showFailure();
      return 'again';
    });
    if (outcome === 'anew') update({ pin: '', first: '', phase: 'typing' });
    else update({ phase: outcome === 'again' ? 'stuck' : 'left' });
  };

  const enter = async (find: () => Promise<string | null>) => {
    const pin = await find();
    if (!navigation.isFocused()) return;
    if (pin === null) return update({ phase: 'typing' });
    update({ pin });
    await send();
  };

  const complete = () => {
    const { pin, first } = now.current;
    if (isNew && !first) update({ pin: '', first: pin, note: 'enter_confirm_pin' });
    else if (isNew && first !== pin) update({ pin: '', first: '', note: 'confirm_pin_is_not_same' });
    else {
      update({ phase: 'submitting', note: undefined });
      clock.after(SUBMIT_DELAY, () => {
        if (navigation.isFocused()) void send();
      });
    }
  };

  const press = (digit: string) => {
    const { pin, phase } = now.current;
    if (phase !== 'typing') return;
    update({ pin: pin + digit });
    if (now.current.pin.length === LENGTH) complete();
  };

  /** A new PIN that may have been set already is sent again until that is known: another one would open nothing. */
  const canErase = ({ pin, phase }: Entry) =>
    pin !== '' && (phase === 'typing' || (phase === 'stuck' && !isNew));
  const erase = () => {
    if (canErase(now.current)) update({ pin: now.current.pin.slice(0, -1), phase: 'typing' });
  };

  const latest = useRef({ press, erase, enter, askFinger });
  useEffect(() => {
    latest.current = { press, erase, enter, askFinger };
  });
  useFocus(() => {
    // Back from where the login had led.
    if (now.current.phase === 'left') update({ pin: '', first: '', phase: 'typing' });
    return watchTypedKeys((key) => {
      if (/^\d$/.test(key)) latest.current.press(key);
      else if (key === 'Backspace') latest.current.erase();
    });
  });
  useOpening(() => {
    preload('MemberHomeScreen', 'tabBar');
    if (findPin) void enter(findPin);
  });
  const hasFinger = Boolean(askFinger);
  useEffect(() => {
    const { askFinger: ask, enter: start } = latest.current;
    if (hasFinger && ask) void start(ask);
  }, [hasFinger]);

  const { pin, first, phase, note } = entry;
  const digitKey = (digit: string) => (
    <PrimaryButton
      key={digit}
      label={digit}
      disabled={pin.length === LENGTH}
      onPress={() => press(digit)}
      style={keyStyle}
      // Large system letters must still fit into the key.
      labelStyle={font(Math.min(30, 42 / fontScale), 'medium')}
    />
  );
  return (
    <View style={styles.pad}>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}
      >
        <View style={styles.entry}>
          <Text
            role="heading"
            aria-level={2}
            aria-live="polite"
            style={[font(18), styles.label, { color: neutral.darkGray }]}
          >
            {isNew ? t(first ? 'enter_confirm_pin_label' : 'set_pin') : label}
          </Text>
          <Dots count={pin.length} />
          <View style={styles.below}>
            {note && (
              <LiveText role="alert" style={[font(14), styles.note, { color: neutral.darkGray }]}>
                {t(note)}
              </LiveText>
            )}
            {isNew && !first && !note && (
              <Text style={[font(14), styles.note, { color: neutral.infoGray }]}>{t('more__pin_hint')}</Text>
            )}
            {onForgotten && phase === 'typing' && (
              <LinkButton
                label={t('account_recovery__forgot_pin')}
                labelStyle={font(14)}
                onPress={onForgotten}
              />
            )}
            {phase === 'stuck' && <ButtonNext inverted label={t('retry')} onPress={send} />}
          </View>
        </View>
        <LeftToRight style={styles.keys}>
          {ROWS.map((row) => (
            <View key={row[0]} style={rowStyle}>
              {row.map(digitKey)}
            </View>
          ))}
          <View style={rowStyle}>
            <View style={keyStyle} />
            {digitKey('0')}
            {canErase(entry) ? (
              <Press aria-label={t('delete')} onPress={erase} style={keyStyle}>
                <Glyph name="arrowleft" size={30} />
              </Press>
            ) : askFinger && !pin ? (
              <Press aria-label={t('use_biometric')} onPress={() => enter(askFinger)} style={keyStyle}>
                <SvgIcon name="fingerprint" size={40} />
              </Press>
            ) : (
              <View style={keyStyle} />
            )}
          </View>
        </LeftToRight>
      </ScrollView>
      {(phase === 'waiting' || phase === 'left') && <LoadingOverlay />}
    </View>
  );
}

function Dots({ count }: { count: number }) {
  const { neutral, primary } = usePalette();
  return (
    <LeftToRight role="img" aria-label={`${count} / ${LENGTH}`} style={styles.dots}>
      {Array.from({ length: LENGTH }, (_, index) => {
        const color = index < count ? primary.main : neutral.gray;
        return (
          <View
            key={index}
            style={[styles.dot, { borderColor: color }, index < count && { backgroundColor: color }]}
          />
        );
      })}
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  pad: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-evenly', alignItems: 'center', paddingHorizontal: 20 },
  entry: { alignItems: 'center', alignSelf: 'stretch' },
  label: { textAlign: 'center', minHeight: 48 },
  dots: { flexDirection: 'row', gap: 20, paddingVertical: 12 },
  dot: { width: 18, height: 18, borderWidth: 2, borderRadius: 9 },
  // Its room is kept, so that the keys stay where the fingers know them.
  below: { minHeight: 70, alignSelf: 'stretch', justifyContent: 'center' },
  note: { textAlign: 'center' },
  keys: { gap: 14 },
  row: { flexDirection: 'row' },
  key: { borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
});
