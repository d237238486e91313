import AccessibilityUtil from 'react-native-web/dist/modules/AccessibilityUtil';
import createDOMProps from 'react-native-web/dist/modules/createDOMProps';
import * as forwarded from 'react-native-web/dist/modules/forwardedProps';

export type Props = Record<string, any>;

type Use = 'asItIs' | 'translated' | 'responder';

const all = (use: Use, names: string[]) => names.map((name) => [name, use] as const);
const { accessibilityProps, clickProps, focusProps, keyboardProps, mouseProps, touchProps } = forwarded;

/** What becomes of a property; a later line holds. One that isn't here is no attribute. */
const USES = new Map([
  ...all('translated', Object.keys(accessibilityProps)),
  ...all('translated', ['dataSet', 'focusable', 'nativeID', 'tabIndex', 'testID']),
  ...all(
    'asItIs',
    Object.keys({ ...clickProps, ...focusProps, ...keyboardProps, ...mouseProps, ...touchProps }),
  ),
  ...all('asItIs', ['aria-describedby', 'aria-label', 'aria-valuenow', 'id', 'lang', 'onScroll', 'onWheel']),
  ...all(
    'responder',
    ['Start', 'Move', 'Scroll', 'SelectionChange'].flatMap((event) => [
      `on${event}ShouldSetResponder`,
      `on${event}ShouldSetResponderCapture`,
    ]),
  ),
]);

/** Roles and states come in few combinations, and the library is asked once for each. */
const translations = new Map<string, { tag?: string; attributes: Props }>();

function translate(props: Props) {
  const key = JSON.stringify(props);
  if (!translations.has(key)) {
    const tag = AccessibilityUtil.propsToAccessibilityComponent(props);
    translations.set(key, { tag, attributes: createDOMProps(tag, props) });
  }
  return translations.get(key)!;
}

/** The element that a role asks for, its attributes, and whether it wants to hear of touches. */
export function readProps(props: Props): { tag?: string; attributes: Props; responds: boolean } {
  const attributes: Props = {};
  let toTranslate: Props | undefined;
  let responds = false;
  for (const name in props) {
    const use = props[name] != null && USES.get(name);
    if (use === 'asItIs') attributes[name] = props[name];
    else if (use === 'translated') (toTranslate ??= {})[name] = props[name];
    else if (use === 'responder') responds = true;
  }
  const translated = toTranslate && translate(toTranslate);
  return { tag: translated?.tag, attributes: Object.assign(attributes, translated?.attributes), responds };
}
