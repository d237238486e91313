/*
 * Builds one object of shared styles when the module loads, from the fonts and colour constants of
 * the palettes and a few private bases. The bases are spread into the entries, so a change to one
 * reaches each style made from it. Order matters: `fonts` and `colorConstants` are spread in, and
 * a key written further down replaces one of theirs with the same name.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { colorConstants, colors, fonts } from './palettes';
import { font } from './theme';

const { colorThemeLight } = colorConstants;

const shadow: ViewStyle = { boxShadow: '0 2px 8px rgba(0, 0, 0, .12)' };

/**
 * A least height instead of a fixed one lets a button grow with its text. The radius exceeds half
 * the height, 22.5 at 45, so the ends stay round while it grows, up to a height of 100.
 */
const button: ViewStyle = {
  minHeight: 45,
  justifyContent: 'center',
  alignItems: 'center',
  borderRadius: 50,
  borderWidth: 0,
};

/**
 * The font comes first, so that the alignment written after it holds whatever `font` returns.
 */
const buttonText: TextStyle = { ...font(16, 'semiBold'), textAlign: 'center' };

const flexColumn: ViewStyle = { flex: 1, flexDirection: 'column' };

/** Styles that many screens share. None has a colour of the theme: lay those of `usePalette` over them. */
export const GlobalStyles = {
  ...fonts,
  fonts,
  ...colorConstants,
  colors,

  /** A screen, and a part of one that is as high as its content. */
  viewRoot: { flex: 1, width: '100%' } as ViewStyle,
  viewRootPartial: { width: '100%' } as ViewStyle,
  viewCard: { width: '100%', padding: 16, borderRadius: 12, ...shadow } as ViewStyle,
  viewModalRoot: { flex: 1, justifyContent: 'flex-end', margin: 0 } as ViewStyle,
  viewModalContent: {
    width: '100%',
    padding: 20,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
  } as ViewStyle,
  flexColumn,
  defaultBorder: { borderWidth: 1, borderRadius: 6 } as ViewStyle,
  shadow,
  defaultStyleInsurance: { ...fonts, shadow, blue1: colors.primary.main },

  buttonPrimaryTouchableOpacity: { ...button, backgroundColor: colors.primary.main } as ViewStyle,
  buttonPrimaryTouchableOpacityInverted: { ...button, backgroundColor: colors.primary.main } as ViewStyle,
  buttonPrimaryText: { ...buttonText, color: colors.neutral.white } as TextStyle,
  buttonPrimaryTextInverted: { ...buttonText, color: colors.neutral.white } as TextStyle,
  buttonLightTouchableOpacity: { ...button, backgroundColor: colorThemeLight } as ViewStyle,
  buttonLightTouchableOpacityInverted: { ...button, backgroundColor: colorThemeLight } as ViewStyle,
  buttonLightText: { ...buttonText, color: colors.neutral.infoGray } as TextStyle,
  buttonLightTextInverted: { ...buttonText, color: colors.neutral.infoGray } as TextStyle,
};
