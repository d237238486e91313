/*
 * The common frame of a purchase step: a scroll of the step's content, then its warning if there
 * is one, then the button that leads on. The step decides when to warn and when to disable the
 * button; the frame checks nothing itself. `Heading` and `Line` are centred texts for the content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonNext, type ButtonNextProps } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { LiveText } from '#/ui/LiveText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** One step of a purchase, with the button that leads on and what keeps the user from it. */
export function StepPage({
  button,
  warning,
  children,
}: {
  /**
   * Spread after `inverted`, so a step that sets `inverted` itself has the last word.
   */
  button: ButtonNextProps;
  /**
   * An empty text counts as none. The `!!` turns it into false, since a bare string may not stand
   * in a View.
   */
  warning?: string;
  children?: ReactNode;
}) {
  const { amount } = usePalette();
  return (
    <FormPage contentContainerStyle={styles.page}>
      {children}
      <View style={styles.foot}>
        {!!warning && <LiveText style={[styles.warning, { color: amount.out }]}>{warning}</LiveText>}
        <ButtonNext inverted {...button} />
      </View>
    </FormPage>
  );
}

/**
 * A minor heading belongs under a major one, as "Ubezpieczony 1" does under the section on the
 * insured. The level tells screen readers so.
 */
export function Heading({ isMinor, children }: { isMinor?: boolean; children: string }) {
  const { neutral } = usePalette();
  return (
    <Text
      role="heading"
      aria-level={isMinor ? 3 : 2}
      style={[isMinor ? styles.minor : styles.heading, { color: neutral.black }]}
    >
      {children}
    </Text>
  );
}

export function Line({ children }: { children: string }) {
  const { neutral } = usePalette();
  return <Text style={[styles.line, { color: neutral.darkGray }]}>{children}</Text>;
}

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  foot: { marginTop: 15 },
  warning: { ...font(14), textAlign: 'center', marginBottom: 5 },
  heading: { ...font(18, 'medium'), marginTop: 20, marginBottom: 8, textAlign: 'center' },
  minor: { ...font(15, 'medium'), marginTop: 12, textAlign: 'center' },
  line: { ...font(14), marginVertical: 8, textAlign: 'center' },
});
