import { PixelRatio, Platform, StyleSheet, type TextStyle } from 'react-native';
import { useScreenProps } from '#/app/services/screenProps';
import { fonts, type ThemePalette, themes } from './palettes';

export type { ThemePalette } from './palettes';

/** The colours of the theme that is on; components draw again when it changes. */
export const usePalette = (): ThemePalette => themes[useScreenProps((props) => props.theme)];

/** For what must not be one colour in both themes. */
export const useIsDark = (): boolean => useScreenProps((props) => props.theme === 'dark');

/** The ground of what floats above the page. The dark shows no shadow: there it is lighter than the page. */
export function useFloatingGround(): string {
  const { neutral } = usePalette();
  return useIsDark() ? neutral.light : neutral.white;
}

/** The neutral border hardly differs from the page; this makes boxes stand out in both themes. */
export const EDGE_COLOR = '#80808033';
export const EDGE = `inset 0 0 0 1px ${EDGE_COLOR}`;

/** For what shows in its own way that it has the focus. */
export const NO_OUTLINE: object = Platform.OS === 'web' ? { outlineStyle: 'none' } : {};

type Weight = 'regular' | 'medium' | 'semiBold';

/** Names may have letters that Poppins lacks. Phones find them by themselves; browsers would take Times. */
const face = (name: string) => (Platform.OS === 'web' ? `${name}, sans-serif` : name);

const FACES: Record<Weight, string> = {
  regular: face(fonts.PoppinsRegular),
  medium: face(fonts.PoppinsMedium),
  semiBold: face(fonts.PoppinsSemiBold),
};

/** What stands for each face in the languages that Poppins can't write. */
export const SYSTEM_FACES: Record<string, TextStyle | undefined> = {
  [FACES.regular]: { fontFamily: 'System', fontWeight: '400' },
  [FACES.medium]: { fontFamily: 'System', fontWeight: '500' },
  [FACES.semiBold]: { fontFamily: 'System', fontWeight: '600' },
};

const madeFonts: Record<string, TextStyle> = {};

/** Poppins at a size, with the line height that goes with it. Each is made once: browsers then have a class for it. */
export const font = (fontSize: number, weight: Weight = 'regular'): TextStyle =>
  (madeFonts[weight + fontSize] ??= StyleSheet.create({
    font: { fontFamily: FACES[weight], fontSize, lineHeight: fontSize * fonts.PoppinsLineHeightMultiplier },
  }).font);

type Colors = Partial<Record<'color' | 'backgroundColor' | 'borderColor', string>>;

const madeColors: Record<string, Colors> = {};

/** Colours for the rows of long lists. Each set is made once, too. */
export const colors = (style: Colors): Colors =>
  (madeColors[`${style.color}|${style.backgroundColor}|${style.borderColor}`] ??= StyleSheet.create({
    style,
  }).style);

/** The colours of the rings that stand for money, from the accent colour to a dark one that shows on the page. */
export function useGradient(): [from: string, to: string] {
  const { primary, irregular } = usePalette();
  const isDark = useIsDark();
  return [primary.main, isDark ? primary.additionalBlue : irregular.linearDarkColor];
}

/** How wide Poppins draws the letters from a to z where it is boldest, in hundredths of its size. */
const LETTERS = [
  68, 68, 60, 68, 62, 33, 68, 66, 28, 28, 58, 28, 105, 66, 64, 68, 68, 40, 55, 39, 66, 60, 84, 54, 61, 48,
];
const OTHER_LETTER = 66;
const SPACE = 28;
/** The widest of the other scripts. */
const TAMIL_LETTER = 90;

const letterWidth = (letter: string): number =>
  LETTERS[letter.charCodeAt(0) - 97] ??
  (letter === ' ' ? SPACE : /[\u0b80-\u0bff]/.test(letter) ? TAMIL_LETTER : OTHER_LETTER);

const widthOf = (text: string): number =>
  [...text.normalize('NFD').replace(/[\u0300-\u036f]/g, '')].reduce(
    (width, letter) => width + letterWidth(letter) / 100,
    0,
  );

/** Smaller letters can't be read: a word that is still too long then breaks. */
const SMALLEST = 8;

function sizeFor(parts: string[], largest: number, width: number): number {
  const longest = Math.max(1, ...parts.map(widthOf));
  const fitting = Math.max(SMALLEST, Math.floor((2 * width) / longest) / 2);
  return Math.min(largest, fitting / PixelRatio.getFontScale());
}

/** A size at which the longest word fits into the width, with large system letters too, but not above `largest`. */
export const fittingSize = (text: string, largest: number, width: number): number =>
  sizeFor(text.match(/[^\s-]+-?/g) ?? [], largest, width);

/** A size at which the longest line fits into the width, with large system letters too, but not above `largest`. */
export const lineSize = (text: string, largest: number, width: number): number =>
  sizeFor(text.split('\n'), largest, width);

/** The label of a button or a field that can't be used now. In the dark the grey of notes is white, which looks ready. */
export function useInactiveText(): string {
  const { neutral, other } = usePalette();
  return useIsDark() ? other.darkGray : neutral.infoGray;
}

/**
 * Words that open something. Yellow can't be read on white: in the light theme they are black, over a yellow
 * line.
 */
export function useLinkText(): TextStyle {
  const { primary, neutral } = usePalette();
  const isDark = useIsDark();
  return {
    color: isDark ? primary.main : neutral.black,
    textDecorationLine: 'underline',
    textDecorationColor: primary.main,
    ...UNDERLINE,
  };
}

/** Only browsers know these two. */
const UNDERLINE = { textDecorationThickness: 2, textUnderlineOffset: 3 } as TextStyle;
