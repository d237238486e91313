const MARK = { isInApp: true };
const isMarked = () => Boolean(history.state?.isInApp);

/** The app keeps one entry of its own in the browser's history, so that back comes here and stays in the app. */
function arm(): void {
  if (!isMarked()) history.pushState(MARK, '');
}

/** Calls when the user presses the browser's back. False lets him leave the page. */
export function onBackButton(answer: () => boolean): () => void {
  const onPopState = () => {
    if (isMarked()) return;
    if (answer()) arm();
    else history.back();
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
