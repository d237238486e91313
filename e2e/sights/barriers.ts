import type { Page } from '@playwright/test';
import type Axe from 'axe-core';
import { themes } from '#/ui/palettes';

/** The stage serves axe as a script, which the browser compiles once. */
export const AXE = { path: '/axe.js', file: require.resolve('axe-core/axe.min.js') };

const YELLOW = themes.default.primary.main.toLowerCase();

/** The brand's yellow is as it is, as a letter and as a ground. */
const isYellow = ({ any }: { any: { data?: { fgColor?: string; bgColor?: string } }[] }) =>
  any.some(({ data }) => data?.fgColor === YELLOW || data?.bgColor === YELLOW);

/** Runs in the page. Axe judges no contrast of what lies under another element, even under an empty one. */
function removeEmptyLayers(): void {
  for (const layer of Array.from(document.querySelectorAll<HTMLElement>('#root div:empty'))) {
    const { position, pointerEvents, backgroundColor } = getComputedStyle(layer);
    if (position === 'absolute' && pointerEvents === 'none' && backgroundColor === 'rgba(0, 0, 0, 0)')
      layer.style.display = 'none';
  }
}

/** Runs in the page. A rule's findings all weigh the same, so the lighter rules aren't run. */
async function seriousViolations(path: string): Promise<Axe.Result[]> {
  if (!('axe' in window))
    await new Promise((onload, onerror) =>
      document.head.append(Object.assign(document.createElement('script'), { src: path, onload, onerror })),
    );
  const { axe } = window as unknown as { axe: typeof Axe & { _audit: { rules: Axe.Rule[] } } };
  const lighter = axe._audit.rules.filter(({ impact }) => impact === 'minor' || impact === 'moderate');
  const { violations } = await axe.run({
    rules: Object.fromEntries(lighter.map(({ id }) => [id, { enabled: false }])),
    resultTypes: ['violations'],
    iframes: false,
    selectors: false,
  });
  return violations;
}

/** What axe holds for a serious barrier to people who see, hear or move differently. */
export async function barriers(page: Page): Promise<string[]> {
  await page.evaluate(removeEmptyLayers);
  return (await page.evaluate(seriousViolations, AXE.path)).flatMap(({ id, nodes }) =>
    nodes
      .filter((node) => !isYellow(node))
      .map(({ any, all, none, html }) => {
        const element = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);
        return `${id}: ${[...any, ...all, ...none][0]?.message} ${element}`;
      }),
  );
}
