const entryOf = (html: string) => /\/index-\w+\.js/.exec(html)?.[0];

/**
 * A page that stays open while a newer version takes its place can load no more screens: their files are gone.
 * Then the page is loaded anew.
 */
export async function renewPage(): Promise<void> {
  const own = entryOf(document.querySelector('script[src*="/index-"]')?.outerHTML ?? '');
  const answer = await fetch('/', { cache: 'no-store' }).catch(() => undefined);
  const present = answer?.ok && entryOf(await answer.text().catch(() => ''));
  if (own && present && own !== present) location.reload();
}
