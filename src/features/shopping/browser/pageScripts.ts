/** A movement of more pixels than this between two pauses tells which way the page is read. */
const STEP = 110;

/** Runs in every page: reports its position after each pause in the scrolling. */
export const SCROLL_SCRIPT = `(function () {
  var previous = 0, isScrollingBottom = false, pending;
  document.addEventListener('scroll', function () {
    clearTimeout(pending);
    pending = setTimeout(function () {
      var position = window.pageYOffset || document.documentElement.scrollTop;
      if (Math.abs(position - previous) > ${STEP}) isScrollingBottom = position > previous;
      window.ReactNativeWebView.postMessage(
        JSON.stringify({ currentScrollPos: position, isScrollingBottom: isScrollingBottom })
      );
      previous = Math.max(0, position);
    }, 50);
  });
})();`;

/** Whether the page is being scrolled down. Pages post messages of their own too: those say nothing. */
export function readScroll(message: string): boolean | undefined {
  try {
    const { currentScrollPos, isScrollingBottom } = JSON.parse(message);
    const isReport = typeof currentScrollPos === 'number' && typeof isScrollingBottom === 'boolean';
    return isReport ? isScrollingBottom : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Types into the field that has the focus. A page's framework may watch the field's own `value`, and would take
 * what is written through it for no change: so the writing goes to that of the field's type.
 */
export const typingScript = (text: string) => `setTimeout(function () {
  var field = document.activeElement;
  try {
    var ofType = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value');
    Object.defineProperty(field, 'value', { configurable: true, get: ofType.get, set: ofType.set });
  } catch (error) {}
  field.value = ${JSON.stringify(text)};
  field.dispatchEvent(new Event('input', { bubbles: true, cancelable: false }));
}, 100);`;
