/*
 * Makes one test of each sight: it visits the sight and expects neither faults nor accessibility
 * barriers.
 */
import { test as base, expect } from '@playwright/test';
import { allSights } from '#/test/sights/all';
import { visit } from '#/test/sights/visit';
import { barriers } from './barriers';
import { type BrowserStage, openStage } from './stage';

/**
 * One stage serves all tests of a worker, which saves opening a page and server for each; `visit`
 * therefore has to start every sight afresh.
 */
const test = base.extend<object, { stage: BrowserStage }>({
  stage: [
    async ({ browser }, use, { project }) => {
      const stage = await openStage(browser, project.use.baseURL!);
      await use(stage);
      await stage.close();
    },
    { scope: 'worker' },
  ],
});

// Recording takes longer than the visit; `npm run pictures` shows what a sight looks like.
test.use({ trace: 'off' });

for (const sight of allSights) {
  test(sight.title, async ({ stage }) => {
    const faults = await visit(stage, sight);
    expect([...faults, ...(await barriers(stage.page))]).toEqual([]);
  });
}
