import { createContext, type Ref, use, useMemo } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { isRightToLeft, useLocale } from '#/i18n';
import { directed, isLayoutMirrored } from '#/platform/device/locale';
import { SYSTEM_FACES } from '#/ui/theme';

/** Poppins lacks letters of these. They take the system's typeface whole, so that no word stands in two. */
export const IN_SYSTEM_FACE = 'be bg bn el jp ko mk mt pa ru sr ta te uk ur vi zh zhcn'.split(' ');

interface Writing {
  hasSystemFace?: boolean;
  /** The language runs from right to left. */
  runsLeft?: boolean;
  /** The screens do, which on phones follows a start later. */
  isMirrored?: boolean;
  /** Within another text, which has aligned the lines. */
  isInline?: boolean;
}

export const WritingContext = createContext<Writing>({});

/** For what moves or points sideways. `start` and `end` change sides by themselves. */
export const useIsMirrored = (): boolean => use(WritingContext).isMirrored ?? false;

/** A view in which all is written in the typeface and the direction of the shown language. */
export function InLanguage({ style, children }: ViewProps) {
  const code = useLocale();
  const hasSystemFace = IN_SYSTEM_FACE.includes(code);
  const runsLeft = isRightToLeft(code);
  const writing = useMemo(
    () => ({ hasSystemFace, runsLeft, isMirrored: isLayoutMirrored(runsLeft) }),
    [hasSystemFace, runsLeft],
  );
  return (
    <WritingContext value={writing}>
      <View {...directed(writing.isMirrored ? 'rtl' : 'ltr', style)}>{children}</View>
    </WritingContext>
  );
}

/** A view that is never mirrored: digits in boxes, a keypad, a chart, what is placed by coordinates. */
export function LeftToRight({ style, ...props }: ViewProps & { ref?: Ref<View> }) {
  const around = use(WritingContext);
  const writing = useMemo(() => ({ ...around, isMirrored: false }), [around]);
  return (
    <WritingContext value={writing}>
      <View {...props} {...directed('ltr', style)} />
    </WritingContext>
  );
}

/** Phones take "left" for the start of a mirrored line and "right" for its end; browsers have to be told. */
const mirrored = (side: TextStyle['textAlign'] = 'left') =>
  Platform.OS !== 'web' || side === 'center' ? side : side === 'right' ? 'left' : 'right';

/** The style of a text or a field as the language needs it. */
export function styleFor({ hasSystemFace, isMirrored, isInline }: Writing, style: StyleProp<TextStyle>) {
  if (!hasSystemFace && !isMirrored) return style;
  const { fontFamily = '', textAlign } = StyleSheet.flatten(style) ?? {};
  return [
    style,
    hasSystemFace && SYSTEM_FACES[fontFamily],
    isMirrored && !isInline && { textAlign: mirrored(textAlign) },
  ];
}
