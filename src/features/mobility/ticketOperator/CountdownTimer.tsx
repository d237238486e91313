import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { readTime } from '#/app/services/dates';
import { settingsStorage } from '#/app/services/storage';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { EdgeLabelled } from '../EdgeLabelled';

/** An inspector is to see at a glance that a ticket was validated only just now. */
const FRESH_SECONDS = 60;

/** Whole seconds, rounded up; 0 for a moment that has passed. */
export function secondsUntil(moment: string | number): number {
  const time = typeof moment === 'number' ? moment : (readTime(moment)?.getTime() ?? 0);
  return Math.max(0, Math.ceil((time - clock.now()) / 1000));
}

/** What is left of a ticket: never a whole day, which the countdown would show as 0, also where the clock is slow. */
export const secondsLeft = (validTo: string | number) => Math.min(secondsUntil(validTo), 24 * 60 * 60 - 1);

/** Counts seconds down, and in a second box up. It follows the clock, so a phone that sleeps loses no time. */
export function CountdownTimer({
  label = 'Czas na kupno biletu',
  labelFrom = 'Czas od skasowania',
  valueRemaining = 20,
  valueFrom = 0,
  showValueFrom = false,
  onTimeEnd,
}: {
  label?: string;
  labelFrom?: string;
  /** Another value starts it anew. */
  valueRemaining?: number;
  valueFrom?: number;
  showValueFrom?: boolean;
  /** A second after it has shown zero. */
  onTimeEnd?: () => void;
}) {
  const { neutral, amount } = usePalette();
  const [run, setRun] = useState({ valueRemaining, valueFrom, passed: 0 });
  if (run.valueRemaining !== valueRemaining) setRun({ valueRemaining, valueFrom, passed: 0 });

  const end = useEffectEvent(() => onTimeEnd?.());
  useEffect(() => {
    const start = clock.now();
    const stop = clock.every(1000, () => {
      const seconds = Math.round((clock.now() - start) / 1000);
      const passed = Math.min(seconds, valueRemaining);
      setRun((before) => ({ ...before, passed }));
      if (seconds > valueRemaining) {
        stop();
        end();
      } else {
        void settingsStorage.keep('buyTimerToLeft', {
          secondsRemaming: valueRemaining - passed,
          valueRemaining,
        });
      }
    });
    return stop;
  }, [valueRemaining]);

  const since = run.valueFrom + run.passed;
  const isPair = showValueFrom && valueFrom > -1;
  // Side by side they leave a ticket's code on the screen.
  const time = (name: string, seconds: number, color: string) => (
    <EdgeLabelled label={name} style={styles.box}>
      <Text role="timer" style={[font(isPair ? 24 : 30, 'semiBold'), styles.time, { color }]}>
        {new Date(seconds * 1000).toISOString().slice(11, 19)}
      </Text>
    </EdgeLabelled>
  );
  return (
    <View style={styles.row}>
      {time(label, valueRemaining - run.passed, neutral.darkGray)}
      {isPair && time(labelFrom, since, since > FRESH_SECONDS ? neutral.darkGray : amount.out)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  box: { flex: 1, minHeight: 60 },
  time: { textAlign: 'center', fontVariant: ['tabular-nums'] },
});
