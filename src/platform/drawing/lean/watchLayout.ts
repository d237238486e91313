import type { LayoutRectangle } from 'react-native';

type Listener = (layout: LayoutRectangle) => void;

const listeners = new WeakMap<Element, Listener>();

function layoutOf(node: HTMLElement): LayoutRectangle {
  const { clientLeft = 0, clientTop = 0, scrollLeft = 0, scrollTop = 0 } = node.offsetParent ?? {};
  return {
    x: node.offsetLeft + clientLeft - scrollLeft,
    y: node.offsetTop + clientTop - scrollTop,
    width: node.offsetWidth,
    height: node.offsetHeight,
  };
}

// The page has just been laid out, so measuring costs nothing now. What follows from it waits for the frame.
function measure(entries: ResizeObserverEntry[]): void {
  const layouts = entries.map(({ target }) => [target, layoutOf(target as HTMLElement)] as const);
  setTimeout(() => {
    for (const [node, layout] of layouts) listeners.get(node)?.(layout);
  });
}

let shared: ResizeObserver | undefined;

/** Tells an element's size and its place in its parent, at first and whenever the size changes. Gives the end. */
export function watchLayout(node: HTMLElement, listener: Listener): () => void {
  const observer = (shared ??= new ResizeObserver(measure));
  listeners.set(node, listener);
  observer.observe(node);
  return () => {
    listeners.delete(node);
    observer.unobserve(node);
  };
}
