/** Developers aren't shown the warnings that begin so. */
export function ignoreWarnings(start: string): void {
  if (!__DEV__) return;
  const warn = console.warn;
  console.warn = (...words) => String(words[0]).startsWith(start) || warn(...words);
}
