import { use } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import { LocaleProvider } from 'react-native-web/dist/modules/useLocale';
import type { Props } from './attributes';
import { useElement } from './useElement';

/** Takes the place of React Native Web's view (`metro.config.js`), and gives the same element for less work. */
export default function View(props: Props) {
  const { dir, children } = props;
  return useElement(props, {
    tag: 'div',
    styles: [styles.view$raw, use(TextAncestorContext) && styles.inline, props.style],
    dir,
    children: dir ? <LocaleProvider direction={dir}>{children}</LocaleProvider> : children,
  });
}

const styles = StyleSheet.create({
  // The ending makes it one class, which all others override.
  view$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    backgroundColor: 'transparent',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    listStyle: 'none',
    margin: 0,
    minHeight: 0,
    minWidth: 0,
    padding: 0,
    position: 'relative',
    textDecoration: 'none',
    zIndex: 0,
  },
  inline: { display: 'inline-flex' },
});
