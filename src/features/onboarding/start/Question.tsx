/*
 * Draws a line of text that ends in an answer styled as a link, and calls onPress for a press
 * anywhere on it.
 */
import { StyleSheet } from 'react-native';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';

/** A question with what one can do about it. The whole line is pressed. */
export function Question({
  text,
  answer,
  disabled,
  onPress,
}: {
  text: string;
  answer: string;
  disabled?: boolean;
  onPress: () => void;
}) {
  const { neutral } = usePalette();
  const link = useLinkText();
  // The answer is nested in the question's text, so both wrap as one paragraph. The no-break space
  // keeps the answer's first word on the line of the question's last one.
  return (
    <Press role="link" disabled={disabled} onPress={onPress} style={styles.question}>
      <Text style={[font(14), styles.text, { color: neutral.darkGray }]}>
        {text}
        {'\u00a0'}
        <Text style={[font(14, 'semiBold'), link]}>{answer}</Text>
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  question: { minHeight: 44, justifyContent: 'center' },
  text: { textAlign: 'center' },
});
