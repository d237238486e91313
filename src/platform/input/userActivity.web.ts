const SIGNS = ['pointerdown', 'keydown', 'wheel'] as const;

/**
 * What shows that somebody is there. A frame swallows every event, so a page inside one (a payment, say)
 * counts when it takes the focus and when it sends a message.
 */
export function watchUserActivity(report: () => void): () => void {
  const options = { capture: true, passive: true };
  for (const sign of SIGNS) document.addEventListener(sign, report, options);
  window.addEventListener('blur', report);
  window.addEventListener('message', report);
  return () => {
    for (const sign of SIGNS) document.removeEventListener(sign, report, options);
    window.removeEventListener('blur', report);
    window.removeEventListener('message', report);
  };
}
