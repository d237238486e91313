/** Tells of keys that are pressed while no field takes them: "7", "Backspace". */
export function watchTypedKeys(report: (key: string) => void): () => void {
  const listener = (event: KeyboardEvent) => {
    const { target, key, ctrlKey, metaKey, altKey, repeat } = event;
    const isTaken =
      target instanceof Element && target.closest('input, textarea, select, [role="dialog"], dialog');
    if (isTaken || event.defaultPrevented || ctrlKey || metaKey || altKey || repeat) return;
    report(key);
  };
  document.addEventListener('keydown', listener);
  return () => document.removeEventListener('keydown', listener);
}
