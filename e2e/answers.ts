import type { Page } from '@playwright/test';

/** Changes what the operator answers. */
export const change = (page: Page, path: string, update: (data: any) => any) =>
  page.route(`**${path}`, async (route) => {
    const answer = await route.fetch();
    const body = await answer.json();
    await route.fulfill({ json: { ...body, data: update(body.data) } });
  });

/** Holds back all requests to a service's path until it is called. */
export async function hold(page: Page, path: string): Promise<() => void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(`**${path}`, async (route) => {
    await released;
    await route.continue().catch(() => {});
  });
  return release;
}

/** The operator acts on the next request to a service's path, and its answer gets lost. */
export const loseAnswer = (page: Page, path: string) =>
  page.route(
    `**${path}`,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
