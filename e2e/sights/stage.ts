import { once } from 'node:events';
import { createReadStream } from 'node:fs';
import { createServer, request as forward } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import {
  type Browser,
  devices,
  type Locator,
  type Page,
  type Request as PageRequest,
} from '@playwright/test';
import { BAD_SIGNS, PHONE, partly, SEEN_TOURS, type Stage, wholly } from '#/test/sights/visit';
import { inApp } from '../app';
import { AXE } from './barriers';

const PATIENCE = 10_000;
const OPERATOR_PATH = /^\/(operator|[\w-]+\/api)(\/|\?|$)/;
/** They follow from their address and take long to draw, so the app's server draws each once for all stages. */
const PICTURE_PATH = /\/operator\/pictures\/mdi/;
/** Between two sights. With `about:blank` each would get a new process, which compiles all scripts anew. */
const BLANK = '/blank';
const KEPT_SCRIPT = { 'Content-Type': 'text/javascript; charset=utf-8', 'Cache-Control': 'max-age=86400' };

/** The stage tells of refusals itself. The second comes from looking into the operator's banners. */
const HARMLESS = /^(Failed to load resource|Blocked script execution in 'about:srcdoc')/;

export interface BrowserStage extends Stage {
  page: Page;
  close: () => Promise<void>;
}

/** Takes the app from `appAddress`, and answers for the operator itself: no sight meets a journey's data. */
async function serveBeside(appAddress: string, operator: (request: Request) => Promise<Response>) {
  const answer = getRequestListener(operator, { overrideGlobalObjects: false });
  const server = createServer((request, response) => {
    if (OPERATOR_PATH.test(request.url!) && !PICTURE_PATH.test(request.url!))
      return void answer(request, response);
    if (request.url === BLANK) return void response.writeHead(200, { 'Content-Type': 'text/html' }).end();
    if (request.url === AXE.path)
      return void createReadStream(AXE.file).pipe(response.writeHead(200, KEPT_SCRIPT));
    forward(appAddress + request.url, { headers: request.headers }, (file) =>
      file.pipe(response.writeHead(file.statusCode!, file.headers)),
    )
      .on('error', () => response.destroy())
      .end();
  });
  await once(server.listen(0, 'localhost'), 'listening');
  return server;
}

/** Runs in the page: waits for two frames, and tells whether something in view loads or fades. */
async function isBusy(mayKeepWaiting: boolean): Promise<boolean> {
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  if (document.fonts.status === 'loading') return true;
  const waiting = document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), [aria-busy=true]');
  return (
    !mayKeepWaiting && Array.from(waiting).some((one) => one.checkVisibility() && !one.closest('[inert]'))
  );
}

/** Runs in the page: the texts and controls that the phone's sides cut off. Strips that slide may be wider. */
function cutOff(): string[] {
  const slides = (element: Element | null): boolean => {
    if (!element) return false;
    const { overflowX, transform } = getComputedStyle(element);
    const isStrip = /auto|scroll/.test(overflowX) || new DOMMatrix(transform).e !== 0;
    return isStrip || slides(element.parentElement);
  };
  return Array.from(
    document.querySelectorAll('#root :is([dir=auto], [role], button, a, input, textarea, img)'),
  )
    .filter((element) => {
      const { left, right, width } = element.getBoundingClientRect();
      // A small control's room for the finger may hang over.
      const room = 1 - Math.min(0, Number.parseFloat(getComputedStyle(element).marginLeft));
      const sticksOut = width > 0 && (left < -room || right > innerWidth + room);
      return sticksOut && !element.closest('[inert], [aria-hidden=true]') && !slides(element);
    })
    .map((element) => (element.ariaLabel || element.textContent || element.tagName).slice(0, 60));
}

/** A phone-sized page in which one sight after another can be visited. */
export async function openStage(browser: Browser, appAddress: string): Promise<BrowserStage> {
  let operator: (request: Request) => Promise<Response>;
  let visit = 0;
  // What the last sight's page has still sent must not reach the new operator.
  const server = await serveBeside(appAddress, async (request) =>
    request.headers.get('X-Visit') === String(visit)
      ? operator(request)
      : new Response(null, { status: 410 }),
  );
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const context = await browser.newContext({
    ...devices['Pixel 7'],
    viewport: PHONE,
    deviceScaleFactor: 1,
    locale: 'en-GB',
    timezoneId: 'Europe/Warsaw',
    reducedMotion: 'reduce',
  });
  context.setDefaultTimeout(PATIENCE);
  // The helper that the transpiler puts around functions is missing in the page.
  await context.addInitScript('globalThis.__name = (value) => value');
  await context.addInitScript((marks) => {
    if (window !== top) return;
    localStorage.clear();
    Object.assign(localStorage, marks);
  }, SEEN_TOURS);
  const page = await context.newPage();

  let errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => {
    if (message.type() === 'error' && !HARMLESS.test(message.text()))
      errors.push(message.text().slice(0, 300));
  });

  const underWay = new Set<PageRequest>();
  let asked = 0;
  page.on('request', (request) => {
    asked++;
    underWay.add(request);
  });
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));
  page.on('response', (response) => {
    if (PICTURE_PATH.test(response.url()) && !response.ok()) errors.push(`No picture at ${response.url()}`);
    // Streams and films don't end.
    if (/event-stream|video/.test(response.headers()['content-type'])) underWay.delete(response.request());
  });

  const inReach = page.locator(':not([inert], [inert] *):visible');
  /** Where that fails, it tells what there is instead. */
  const withFirst = (wanted: Locator, use: (found: Locator) => Promise<void>) =>
    use(wanted.and(inReach).first()).catch(async () => {
      const inView = await page.locator('main, [role=dialog]').and(inReach).last().ariaSnapshot();
      throw new Error(`Can't reach ${wanted}. In view:\n${inView.slice(0, 1_500)}`);
    });

  return {
    page,
    async start(next) {
      await page.goto(address + BLANK);
      await context.setExtraHTTPHeaders({ 'X-Visit': String(++visit) });
      operator = next;
      errors = [];
      underWay.clear();
      await page.goto(address);
    },
    inApp: (run, given) => inApp(page, run, given),
    press: ({ press, role }) =>
      withFirst(page.getByRole(role ?? 'button', { name: wholly(press) }), (found) => found.click()),
    type: ({ type, into }) =>
      withFirst(page.getByLabel(wholly(into)).and(page.locator('input, textarea')), (found) =>
        found.fill(type),
      ),
    see: (text) => withFirst(page.getByText(partly(text)), (found) => found.waitFor()),
    async settle(mayKeepWaiting = false) {
      for (const end = Date.now() + PATIENCE; Date.now() < end; ) {
        const before = underWay.size === 0 && asked;
        if (!(await page.evaluate(isBusy, mayKeepWaiting)) && before === asked) return;
      }
      throw new Error(`It keeps loading ${[...underWay].map((request) => request.url()).join(' ')}`);
    },
    async faults() {
      const found = [...errors];
      for (const [id, fault] of Object.entries(BAD_SIGNS))
        if (await page.getByTestId(id).and(inReach).count()) found.push(fault);
      return [...found, ...(await page.evaluate(cutOff)).map((text) => `Wider than the phone: ${text}`)];
    },
    async close() {
      await context.close();
      server.closeAllConnections();
      server.close();
    },
  };
}
