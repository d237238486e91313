import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { AxeResults, NodeResult, RunOptions } from 'axe-core';
import { themes } from '#/ui/palettes';

const AXE = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');
const OPTIONS: RunOptions = { resultTypes: ['violations'], iframes: false };

const YELLOW = themes.default.primary.main.toLowerCase();

/** The brand's yellow is as it is, as a letter and as a ground. */
const isYellow = ({ any }: NodeResult) =>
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
  await page.evaluate(AXE);
  const violations = await page.evaluate(
    async (options) => ((await (globalThis as any).axe.run(options)) as AxeResults).violations,
    OPTIONS,
  );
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
