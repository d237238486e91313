// These are the same in both themes.
const bright = {
  pink: '#FF647C',
  green: '#00D793',
  yellow: '#FFCF5C',
  blue: '#2FBEFB',
  orange: '#FFA26B',
  purple: '#B3B3FF',
  darkGray: '#A7A7A7',
  newGray: '#ECECEE',
};
/**
 * Spread after `bright` into `other` of both themes, so a colour changed here changes in both
 * looks. The two lists share no key at present; if one were added here under a name that `bright`
 * has, this one would win in `other`. The `colors` palette further down takes `bright` alone, so
 * these names can't be read from its `other`.
 */
const partners = {
  talvekPurple: '#6979F8',
  talvekYellow: '#FFCB44',
  talvekBlue: '#49C0FF',
  talvekGreen: '#48DB8E',
  talvekRed: '#ED7484',
  talvekOrange: '#FFAB75',
  paysafeBlue: '#7481AD',
};
/**
 * Both themes hold this one object, so its values stay when the theme changes: `immutable.white`
 * is #FFFFFF in both, while `neutral.white` goes from #ffffff to #212121. It suits what lies on a
 * ground that doesn't follow the theme, such as the icon over the blur in `BottomSheetModal`. The
 * two `darkGray` agree only in the default look, as `neutral.darkGray` becomes #ddd in the dark.
 */
const immutable = { white: '#FFFFFF', darkGray: '#383838' };

/** The two looks of the app. Components read theirs with `usePalette`. */
export const themes = {
  default: {
    background: {
      white: '#FFFFFF',
      main: '#fcfcfc',
      lightBlue: '#F3F6FC',
      newGray: '#ECECEE',
    },
    primary: {
      main: '#FFBE04',
      secondary: '#000000',
      third: '#C2D2F1',
      additional: '#E2EAF9',
      additionalBlue: '#4379de',
    },
    neutral: {
      /** Nearly black in the dark, where `black` is white. What stays white is `immutable.white`. */
      white: '#ffffff',
      transparentWhite: 'rgba(255, 255, 255, .8)',
      black: '#000000',
      infoGray: '#6E6E6E',
      darkGray: '#383838',
      gray: '#B0B0B0',
      lightGray: '#b7b7b7',
      light: '#F2F2F2',
      borderInput: '#575757',
      borderGray: '#f0f0f0',
    },
    other: { ...bright, ...partners, blackToMain: '#000000' },
    /** Green, pink, yellow and grey that can be read as text. */
    amount: { in: '#007A53', out: '#CC2844', request: '#8F6000', void: '#6E6E6E' },
    immutable,
    irregular: {
      profileSectionColor: '#F2F2F2',
      primaryToWhiteColor: '#000000',
      menuButtonBackgroundActive: '#FFBE04',
      menuButtonBackgroundInactive: '#D7D7D7',
      menuButtonIconWrapperBackgroundActive: '#4379de',
      menuButtonIconWrapperBackgroundInactive: '#F2F2F2',
      menuButtonTextActive: '#fff',
      linearDarkColor: '#002977',
    },
    opacity: {
      socialIconAppleWhite: 0,
      socialIconAppleDark: 1,
    },
    height: {
      socialIconAppleWhite: 0,
      socialIconAppleDark: 90,
    },
  },
  dark: {
    background: {
      white: '#FFFFFF',
      main: '#1A1A1A',
      lightBlue: '#F3F6FC',
      newGray: '#1A1A1A',
    },
    primary: {
      main: '#FFBE04',
      secondary: '#FFFFFF',
      third: '#C2D2F1',
      additional: '#E2EAF9',
      additionalBlue: '#4379de',
    },
    neutral: {
      white: '#212121',
      transparentWhite: 'rgba(0, 0, 0, .8)',
      black: '#ffffff',
      infoGray: '#ffffff',
      darkGray: '#ddd',
      gray: '#ffffff',
      lightGray: '#f7f7f7',
      light: '#383838',
      borderInput: '#a7a7a7',
      borderGray: '#131826',
    },
    other: { ...bright, ...partners, blackToMain: '#1A1A1A' },
    amount: { in: '#00D793', out: '#FF647C', request: '#FFCF5C', void: '#ffffff' },
    immutable,
    irregular: {
      profileSectionColor: '#000000',
      primaryToWhiteColor: '#fff',
      menuButtonBackgroundActive: '#1D2335',
      menuButtonBackgroundInactive: '#1D2335',
      menuButtonIconWrapperBackgroundActive: '#181D2D',
      menuButtonIconWrapperBackgroundInactive: '#181D2D',
      menuButtonTextActive: '#767676',
      linearDarkColor: '#002977',
    },
    opacity: {
      socialIconAppleWhite: 1,
      socialIconAppleDark: 0,
    },
    height: {
      socialIconAppleWhite: 90,
      socialIconAppleDark: 0,
    },
  },
};

/**
 * The default theme sets the shape. Its colours are inferred as plain strings and its opacities
 * and heights as numbers, so the dark theme fits this type with other values. A key has to be
 * added to both: one that only `default` has makes `dark` no longer assignable to this type, and
 * one that only `dark` has can't be read through it.
 */
export type ThemePalette = (typeof themes)['default'];

/**
 * The strings are font family names and must match the names the fonts are loaded under. Key and
 * name don't always run alike: `SarabunThinBold` gives 'Sarabun-Bold'. The last entry is a number
 * among the strings, so a lookup with an open key is typed `string | number` and has to be
 * narrowed before it can serve as a `fontFamily`.
 */
export const fonts = {
  SarabunRegular: 'Sarabun-Regular',
  SarabunMedium: 'Sarabun-Medium',
  SarabunThinBold: 'Sarabun-Bold',
  SarabunExtraBold: 'Sarabun-ExtraBold',
  PoppinsRegular: 'Poppins-Regular',
  PoppinsMedium: 'Poppins-Medium',
  PoppinsSemiBold: 'Poppins-SemiBold',
  PoppinsLineHeightMultiplier: 1.32,
};

/** A blue palette beside the themes, for the budget's bars and `GlobalStyles`. Its `neutral.darkGray` is red. */
export const colors = {
  background: { white: '#FFFFFF', main: '#fcfcfc', lightBlue: '#F3F6FC' },
  primary: { main: '#0047CC', secondary: '#C2D2F1', additional: '#E2EAF9', additionalBlue: '#4379de' },
  neutral: {
    white: 'white',
    black: '#000000',
    infoGray: '#767676',
    darkGray: 'red',
    gray: '#B0B0B0',
    lightGray: '#D7D7D7',
    light: '#F2F2F2',
  },
  other: bright,
};

/**
 * A flat list outside `themes`: what takes its colour from here looks the same in the dark. The
 * values are written out, so a change to `bright.pink` doesn't reach `colorRequired` or
 * `colorThemeAlert`, which repeat #FF647C. Nor do the amounts agree with the themes:
 * `colorAmountOut` is #D90000, where `amount.out` is #CC2844 or, in the dark, #FF647C.
 */
export const colorConstants = {
  colorNavigationHeaderTint: '#fff',
  colorNavigationBackground: '#0047CC',
  colorTextInputPlaceholder: 'rgba(56, 56, 56, .5)',
  colorThemeDark: '#383838',
  colorAlertWarning: '#c18a04',
  colorAmountIn: '#00D793',
  colorAmountOut: '#D90000',
  colorAmountRequest: '#0047CC',
  colorAvailableResourceModalIcon: '#228b22',
  colorBackground: '#fcfcfc',
  colorButtonRoundLayer1Background: '#FF647C',
  colorButtonRoundLayer1Text: '#fff',
  colorBottomTabNavigatorActiveTintColor: '#0047CC',
  colorBottomTabNavigatorInactiveTintColor: '#fff',
  colorButtonTileBigBackground: '#0047CC',
  colorButtonTileBigText: '#fff',
  colorButtonTileSmallBackground: '#fff',
  colorButtonTileSmallText: '#000',
  colorFormCheckNonOk: '#FF647C',
  colorFormCheckOk: '#00D793',
  colorFontInput: '#000',
  colorFormInputBorder: '#000',
  colorIconCalendarAccept: '#00D793',
  colorIconCalendarAlt: '#FF647C',
  colorNotification: '#00D793',
  colorNotificationInfo: '#838383',
  colorNotificationRead: '#fff',
  colorNotificationTitle: '#000',
  colorNotificationUnread: '#63d0ff',
  colorRequired: '#FF647C',
  colorShadow: '#000',
  colorStackNavigatorHeaderTintColor: '#0047CC',
  colorStackNavigatorTitle: '#000',
  colorThemeAlert: '#FF647C',
  colorThemeLight: '#ccd0d5',
  colorThemePrimary: '#0047CC',
};
