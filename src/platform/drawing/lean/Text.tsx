/*
 * Draws a text as a single element through `useElement`. Whether it stands within another text,
 * known from the context, decides its tag, its base style and its direction.
 */
import { type MouseEvent, use } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import type { Props } from './attributes';
import { pressByKey } from './pressByKey';
import { useElement } from './useElement';

/**
 * The caller's properties come last, so an `onClick` or `onKeyDown` of its own replaces the one
 * here.
 */
const withPress = (props: Props): Props => ({
  onKeyDown: pressByKey,
  onClick: (event: MouseEvent) => {
    // A press on a text within something pressable would otherwise count for both.
    event.stopPropagation();
    props.onPress(event);
  },
  ...props,
});

/** Takes the place of React Native Web's text, as `View` does. */
export default function Text(props: Props) {
  const { children, numberOfLines, onPress, selectable } = props;
  const isInline = use(TextAncestorContext);
  // Strings and numbers can hold no further text, so they are spared the provider.
  const mayHoldTexts = !isInline && typeof children === 'object';
  return useElement(onPress ? withPress(props) : props, {
    tag: isInline ? 'span' : 'div',
    styles: [
      isInline ? styles.textHasAncestor$raw : styles.text$raw,
      numberOfLines === 1 && styles.oneLine,
      numberOfLines > 1 && [styles.someLines, { WebkitLineClamp: numberOfLines }],
      props.style,
      selectable != null && (selectable ? styles.selectable : styles.notSelectable),
      onPress && styles.pressable,
    ],
    // The browser takes the direction from the first letters.
    dir: props.dir ?? (isInline ? undefined : 'auto'),
    children: mayHoldTexts ? <TextAncestorContext value>{children}</TextAncestorContext> : children,
  });
}

const text = {
  backgroundColor: 'transparent',
  border: '0 solid black',
  boxSizing: 'border-box',
  color: 'black',
  display: 'inline',
  font: '14px System',
  listStyle: 'none',
  margin: 0,
  padding: 0,
  position: 'relative',
  textAlign: 'start',
  textDecoration: 'none',
  whiteSpace: 'pre-wrap',
  wordWrap: 'break-word',
};
/**
 * Shared by both ways of cutting: one line is kept from wrapping, several are clamped by the
 * number set in `Text`.
 */
const cut = { maxWidth: '100%', textOverflow: 'ellipsis' };

/**
 * A text within a text inherits colour, font, alignment and white space from the outer one instead
 * of starting from the defaults.
 */
const styles = StyleSheet.create({
  text$raw: text,
  textHasAncestor$raw: {
    ...text,
    color: 'inherit',
    font: 'inherit',
    textAlign: 'inherit',
    whiteSpace: 'inherit',
  },
  oneLine: { ...cut, overflow: 'hidden', whiteSpace: 'nowrap', wordWrap: 'normal' },
  someLines: { ...cut, overflow: 'clip', display: '-webkit-box', WebkitBoxOrient: 'vertical' },
  selectable: { userSelect: 'text' },
  notSelectable: { userSelect: 'none' },
  pressable: { cursor: 'pointer' },
});
