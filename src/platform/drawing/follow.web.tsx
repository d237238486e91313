import { createElement, useEffect, useLayoutEffect, useRef } from 'react';
import type { Animated } from 'react-native';

/** What all animated values and what is made of them have in common. */
interface Node {
  __getValue: () => number;
  __addChild: (leaf: { update: () => void }) => void;
  __removeChild: (leaf: { update: () => void }) => void;
}

const isNode = (value: unknown): value is Node => typeof (value as Node | null)?.__addChild === 'function';

export const valueOf = (value: Animated.Value): number => (value as unknown as Node).__getValue();

/**
 * Shows a value now and whenever it changes. In browsers an animated component is drawn anew by React for
 * every frame; writing to its element takes a tenth of the time.
 */
function follow(node: Node, show: (now: number) => void): () => void {
  const leaf = { update: () => show(node.__getValue()) };
  node.__addChild(leaf);
  leaf.update();
  return () => node.__removeChild(leaf);
}

/** An element of a drawing whose attributes may be animated values. */
export const animatedElement = (tag: 'circle' | 'path') =>
  function AnimatedElement(props: Record<string, unknown>) {
    const element = useRef<SVGElement>(null);
    const all = Object.entries(props);
    const leave = useRef(() => {});
    useLayoutEffect(() => {
      const ends = all.map(([name, value]) => {
        if (!isNode(value)) return undefined;
        const attribute = name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
        return follow(value, (now) => element.current?.setAttribute(attribute, String(now)));
      });
      // Only now: a value that nobody follows, be it for a moment, stops moving.
      leave.current();
      leave.current = () => ends.forEach((end) => end?.());
    });
    useEffect(() => () => leave.current(), []);
    return createElement(tag, {
      ...Object.fromEntries(all.filter(([, value]) => !isNode(value))),
      ref: element,
    });
  };
