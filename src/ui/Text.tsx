/*
 * Wraps the platform's text: where the language needs neither the system face nor mirroring, the
 * props pass through untouched; otherwise the style is worked out from the writing context, and
 * the children may be reordered first.
 */
import { type Ref, use } from 'react';
// oxlint-disable-next-line no-restricted-imports
import { Animated, Text as PlainText, type TextProps } from 'react-native';
import { partsInOrder } from './language/inOrder';
import { styleFor, WritingContext } from './language/writing';

export type Text = PlainText;

/** React Native's text, in the typeface and the direction of the shown language. */
export function Text(props: TextProps & { ref?: Ref<Text> }) {
  const writing = use(WritingContext);
  if (!writing.hasSystemFace && !writing.isMirrored) return <PlainText {...props} />;
  const parts = writing.runsLeft ? partsInOrder(props.children) : props.children;
  // Only elements and arrays can hold further texts that need to learn they are inline; a plain
  // string needs no provider.
  const mayHoldTexts = writing.isMirrored && typeof parts === 'object';
  return (
    <PlainText {...props} style={styleFor(writing, props.style)}>
      {mayHoldTexts ? <WritingContext value={{ ...writing, isInline: true }}>{parts}</WritingContext> : parts}
    </PlainText>
  );
}

export const AnimatedText = Animated.createAnimatedComponent(Text);
