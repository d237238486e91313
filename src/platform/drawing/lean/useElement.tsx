import {
  createElement,
  type ReactNode,
  type RefObject,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import { useLocaleContext } from 'react-native-web/dist/modules/useLocale';
import usePlatformMethods from 'react-native-web/dist/modules/usePlatformMethods';
import * as responders from 'react-native-web/dist/modules/useResponderEvents/ResponderSystem';
import { type Props, readProps } from './attributes';
import { resolveStyle } from './resolveStyle';
import { watchLayout } from './watchLayout';

const pointerEvents = StyleSheet.create(
  Object.fromEntries(['auto', 'box-none', 'box-only', 'none'].map((name) => [name, { pointerEvents: name }])),
);

responders.attachListeners();

interface Beside {
  node: RefObject<HTMLElement | null>;
  props: Props;
}

function Handle({ node, props }: Beside) {
  const addMeasuring = usePlatformMethods(props);
  useImperativeHandle(props.ref, () => {
    addMeasuring(node.current);
    return node.current;
  }, [node, addMeasuring]);
  return null;
}

function Layout({ node, props }: Beside) {
  const tell = useEffectEvent((layout: object) =>
    props.onLayout({ nativeEvent: { layout }, timeStamp: Date.now() }),
  );
  useLayoutEffect(() => watchLayout(node.current!, tell), [node]);
  return null;
}

function Responder({ node, props }: Beside) {
  const id = useId();
  useLayoutEffect(() => responders.addNode(id, node.current, props));
  useLayoutEffect(() => () => responders.removeNode(id), [id]);
  return null;
}

interface Drawing {
  /** Unless a role asks for another. */
  tag: string;
  styles: unknown[];
  dir?: string;
  children: ReactNode;
}

/**
 * The element of a view or a text. The library's own carry a dozen hooks each, for what few of them are asked to
 * do. Here those stand beside the element, and only while it has a ref, is measured or hears of touches.
 */
export function useElement(props: Props, drawing: Drawing): ReactNode {
  const node = useRef<HTMLElement>(null);
  const { direction } = useLocaleContext();
  const { tag = drawing.tag, attributes, responds } = readProps(props);
  drawing.styles.push(pointerEvents[props.pointerEvents]);
  const [className, style] = resolveStyle(drawing.styles, props.dir ?? direction);
  attributes.className = className;
  if (style) attributes.style = style;
  if (drawing.dir) attributes.dir = drawing.dir;

  const isPlain = !props.ref && !props.onLayout && !responds;
  if (!isPlain) attributes.ref = node;
  const element = createElement(tag, attributes, drawing.children);
  if (isPlain) return element;
  // React keeps the first child of a bare fragment, so an element outlives the coming and going of these.
  return (
    <>
      {element}
      {props.ref && <Handle key={`handle ${tag}`} node={node} props={props} />}
      {props.onLayout && <Layout key={`layout ${tag}`} node={node} props={props} />}
      {responds && <Responder key={`responder ${tag}`} node={node} props={props} />}
    </>
  );
}
