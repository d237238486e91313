const answers: (() => boolean)[] = [];

function onKeyDown(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing) return;
  if ([...answers].reverse().some((answer) => answer())) event.preventDefault();
}

/** Escape is a browser's back key for what lies above the screen. */
export function onBackKey(answer: () => boolean): () => void {
  // On its way down: a field lets no key come back up.
  if (answers.length === 0) document.addEventListener('keydown', onKeyDown, true);
  answers.push(answer);
  return () => {
    answers.splice(answers.indexOf(answer), 1);
    if (answers.length === 0) document.removeEventListener('keydown', onKeyDown, true);
  };
}
