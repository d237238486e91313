/*
 * Runs the whole development setup once and walks through it in a browser. A worker-wide fixture
 * launches the start script on its own port with emptied state, reads the address from its output,
 * and hands that on as `baseURL`, so relative URLs in the tests lead there. The tests share that
 * one server and what earlier ones left in it, while each gets a page of its own. The last one
 * listens to the page's sockets instead of its screens.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { test as base, expect, type Page } from '@playwright/test';
import { drawPicture } from '../operator/shared/pictures';
import { balance, inApp, open } from './app';
import { logIn, newAccount, openWallet, spaced } from './login';

/** The first of these journeys starts what `npm start` does, with an operator that knows nothing yet. */
const test = base.extend<object, { address: string }>({
  address: [
    // oxlint-disable-next-line no-empty-pattern
    async ({}, use) => {
      // Runs side by side have ports of their own.
      const PORT = String(Number(process.env.E2E_PORT ?? 8361) + 100);
      // Must come before the start, since the operator would otherwise find the state of an
      // earlier run on this port. With `force`, a folder that doesn't exist is no error.
      rmSync(`operator/.state/${PORT}`, { recursive: true, force: true });
      // Where `CI` is set, Metro watches no files.
      const env = { ...process.env, CI: undefined, PORT, ZELVORA_FAULTS: '1' };
      // It ends with this process, whatever ends that.
      const start = spawn('node', ['scripts/start.mjs'], {
        env,
        stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
      });
      // Settles at the first output that has an address after `ready:`. Later matches call `tell`
      // again without effect, and the listener stays, so the pipe keeps being emptied while the
      // server runs.
      const address = new Promise<string>((tell) =>
        start.stdout!.on('data', (text) => {
          const [, found] = /ready: +(\S+)/.exec(text) ?? [];
          if (found) tell(found);
        }),
      );
      await use(await address);
      // `kill` only sends the signal. Waiting for `exit` keeps the worker from finishing while the
      // server still holds its port.
      start.kill();
      await once(start, 'exit');
    },
    { scope: 'worker', timeout: 300_000 },
  ],
  baseURL: ({ address }, use) => use(address),
});

// All of them in one worker, which has the one server.
test.describe.configure({ mode: 'default' });

/**
 * Where several buttons bear the name, the last one in the document is pressed.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();

/**
 * The name becomes part of a pattern, matched from the start of the button's name. So callers can
 * pass alternatives, as `(Ewa|Marek)` below, and must escape special characters.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

async function fromMenu(page: Page, name: string) {
  await press(page, 'More options');
  await page.getByRole('menuitem', { name }).click();
}

test("the operator's staff verify a new user, who tops up", async ({ page }) => {
  const number = await newAccount(page.request, { status: 'active', balance: 100 });
  await page.goto('/operator/');
  await page.getByRole('button', { name: spaced(number) }).click();
  await openWallet(page, number);
  expect(await inApp(page, ({ screenProps }) => screenProps().status)).toBe('verified');

  await open(page, 'Home_AccountTopUp', { amount: 50 });
  await page.getByRole('radio', { name: 'Dpay' }).click();
  await press(page, 'Top up');
  await page.frameLocator('iframe[title="Dpay"]').getByRole('button', { name: 'Pay', exact: true }).click();
  await press(page, 'Ok');
  // The 100 from the start plus the 50 topped up. Polling allows for a balance that arrives later
  // than the dialog closes.
  await expect.poll(() => balance(page)).toBe('150.00');
});

test('a partner adds a worker with a photo, prints the codes and removes the worker', async ({ page }) => {
  await logIn(page);
  await open(page, 'HomeDovrin');
  await fromMenu(page, "Add a worker's QR code");
  await page.getByRole('textbox', { name: 'First name' }).fill('Ewa');
  // The wait has to begin before the press that opens the chooser, or the event could pass
  // unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Add a photo');
  const buffer = drawPicture({ motif: 'mdiAccount', seed: 1, shape: 'logo' });
  await (await chooser).setFiles({ name: 'face.png', mimeType: 'image/png', buffer });
  await press(page, 'Add');
  await press(page, 'Ok');

  await fromMenu(page, 'Download QR codes');
  await expect(page.getByRole('document', { name: 'codes.pdf' })).toContainText('Ewa');
  await press(page, 'Go back');
  await row(page, 'Ewa').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await press(page, 'Ok');
  // Under a notice that it has failed there would be none.
  await expect(row(page, '(Ewa|Marek)')).toHaveCount(1);
});

test('what the operator writes down is no new code, which a badge over the tabs would announce', async ({
  page,
}) => {
  const updates: unknown[] = [];
  // Has to be set before `logIn` loads the page, because sockets opened earlier are not reported.
  page.on('websocket', (socket) =>
    socket.on('framereceived', ({ payload }) => {
      if (/"update-start".*"isInitialUpdate":false/.test(String(payload))) updates.push(payload);
    }),
  );
  await logIn(page);
  // The operator writes a moment after each answer.
  await page.waitForTimeout(1_000);
  expect(updates).toEqual([]);
});
