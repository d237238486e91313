import { type Ref, use } from 'react';
// oxlint-disable-next-line no-restricted-imports
import { TextInput as PlainInput, type TextInputProps } from 'react-native';
import { hintInOrder } from '#/ui/language/inOrder';
import { styleFor, WritingContext } from '#/ui/language/writing';

export type TextInput = PlainInput;

/** React Native's field, in the typeface and on the side of the shown language. */
export function TextInput({ style, placeholder, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  return (
    <PlainInput
      {...props}
      placeholder={hintInOrder(placeholder)}
      style={styleFor(use(WritingContext), style)}
    />
  );
}
