/** The app's entries in the browser's history are numbered. The last one stands on top, so that back comes here. */
let last = 0;
/** How long the history was without them, and with the last one. */
let before = 0;
let length = 0;

const stateNow = (): { entry?: number; before?: number } => history.state ?? {};

function push(): void {
  // After a reload those of before are still there.
  last = Math.max(last, stateNow().entry ?? 0) + 1;
  before ||= stateNow().before ?? history.length;
  history.pushState({ entry: last, before }, '');
  length = history.length;
}

function arm(): void {
  if (stateNow().entry !== last) push();
}

/** The pages of a frame leave entries above the app's, and back would do nothing there once the frame has gone. */
export function coverFrameEntries(): void {
  if (last && history.length > length) push();
}

/** Calls when the user presses the browser's back. False lets them leave the page. */
export function onBackButton(answer: () => boolean): () => void {
  const onPopState = () => {
    if (stateNow().entry === last) return;
    if (answer()) arm();
    else history.go(before - history.length);
  };
  arm();
  window.addEventListener('popstate', onPopState);
  // Browsers skip entries that were made without a touch, and a page with nothing before it stays open.
  document.addEventListener('pointerdown', arm, true);
  return () => {
    window.removeEventListener('popstate', onPopState);
    document.removeEventListener('pointerdown', arm, true);
  };
}
