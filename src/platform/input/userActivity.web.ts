export const SIGNS = ['pointerdown', 'keydown'] as const;

/**
 * What shows that somebody is there. A frame swallows every event: a page inside one counts when it takes the focus
 * and when it sends a message, and `PageFrame` watches those of our own origin.
 */
export function watchUserActivity(report: () => void): () => void {
  const options = { capture: true, passive: true };
  // A wheel tells of itself in every frame.
  let turnedAt = Number.NEGATIVE_INFINITY;
  const turn = ({ timeStamp }: Event) => {
    if (timeStamp - turnedAt < 1_000) return;
    turnedAt = timeStamp;
    report();
  };
  for (const sign of SIGNS) document.addEventListener(sign, report, options);
  document.addEventListener('wheel', turn, options);
  window.addEventListener('blur', report);
  window.addEventListener('message', report);
  return () => {
    for (const sign of SIGNS) document.removeEventListener(sign, report, options);
    document.removeEventListener('wheel', turn, options);
    window.removeEventListener('blur', report);
    window.removeEventListener('message', report);
  };
}
