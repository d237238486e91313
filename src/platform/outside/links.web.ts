const PARAMETER = 'link';

/** The page's own address may hold anything; only this parameter of it is a link. It is taken once, not at a reload. */
function takeFromAddress(): string | null {
  const page = new URL(location.href);
  const address = page.searchParams.get(PARAMETER);
  if (address === null) return null;
  page.searchParams.delete(PARAMETER);
  history.replaceState(history.state, '', page);
  return address;
}

/** Tells the address that opened the app; the page's own event "link" stands in for later ones. */
export function watchLinks(open: (address: string) => void): () => void {
  const tell = (address: string | null | undefined) => {
    if (address) open(address);
  };
  const listener = (event: Event) => tell((event as CustomEvent<string>).detail);
  window.addEventListener('link', listener);
  tell(takeFromAddress());
  return () => window.removeEventListener('link', listener);
}
