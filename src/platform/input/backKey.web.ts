const answers: (() => boolean)[] = [];

function onKeyDown(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  if ([...answers].reverse().some((answer) => answer())) event.preventDefault();
}

/** Escape is a browser's back key for what lies above the screen. */
export function onBackKey(answer: () => boolean): () => void {
  if (answers.length === 0) document.addEventListener('keydown', onKeyDown);
  answers.push(answer);
  return () => {
    answers.splice(answers.indexOf(answer), 1);
    if (answers.length === 0) document.removeEventListener('keydown', onKeyDown);
  };
}
