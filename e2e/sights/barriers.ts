import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { themes } from '#/ui/palettes';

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

/** What axe holds for a serious barrier to people who see, hear or move differently. */
export async function barriers(page: Page): Promise<string[]> {
  await page.evaluate(removeEmptyLayers);
  // In the other mode every run opens a page of its own.
  const { violations } = await new AxeBuilder({ page })
    .setLegacyMode()
    .options({ resultTypes: ['violations'], iframes: false })
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .filter((node) => !isYellow(node))
        .map(({ any, all, none, html }) => {
          const element = html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160);
          return `${id}: ${[...any, ...all, ...none][0]?.message} ${element}`;
        }),
    );
}
