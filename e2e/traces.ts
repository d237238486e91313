import { expect, type Page } from '@playwright/test';

type Place = 'storage' | 'address' | 'console' | 'request' | 'screen';

export interface Trace {
  place: Place;
  text: string;
}

/** Runs in the page before any of its scripts: what is written and wiped at once has been there all the same. */
function tap() {
  const tell = (place: Place, values: unknown[]) =>
    (window as any).leaveTrace({
      place,
      text: values
        .map((value) => {
          try {
            // The console shows objects whole, and errors with all that hangs on them.
            const whole = value instanceof Error ? [value.stack, { ...value }] : value;
            return typeof whole === 'string' ? whole : JSON.stringify(whole);
          } catch {
            return String(value);
          }
        })
        .join(' '),
    });
  const taps: [Place, any, string[]][] = [
    ['storage', Storage.prototype, ['setItem']],
    ['storage', IDBObjectStore.prototype, ['put', 'add']],
    ['address', History.prototype, ['pushState', 'replaceState']],
    ['address', window, ['open']],
    ['console', console, ['log', 'info', 'debug', 'warn', 'error']],
  ];
  for (const [place, owner, names] of taps)
    for (const name of names) {
      const original = owner[name];
      owner[name] = function (...values: unknown[]) {
        tell(place, values);
        return original.apply(this, values);
      };
    }
}

const decoded = (address: string) => address.replace(/(%[\da-f]{2})+/gi, decodeURIComponent);

/** Notes all that the page stores, logs, asks and takes for an address. Call it before the page is opened. */
export async function watch(page: Page) {
  const traces: Trace[] = [];
  const note = (place: Place, text: string) => void traces.push({ place, text });
  const underWay = new Set<unknown>();

  await page.exposeFunction('leaveTrace', ({ place, text }: Trace) => note(place, text));
  await page.addInitScript(tap);
  page.on('console', (message) => note('console', message.text()));
  page.on('pageerror', (error) => note('console', String(error.stack)));
  page.on('framenavigated', (frame) => note('address', decoded(frame.url())));
  page.on('request', (request) => {
    const address = decoded(request.url());
    const [kind, signature = ''] = request.headers().authorization?.split(' ') ?? [];
    note('address', address);
    note('request', [address, kind === 'Basic' ? atob(signature) : signature, request.postData()].join(' '));
    underWay.add(request);
  });
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  return {
    traces,
    /** Notes what there is once nothing loads: also in fields, in screens that lie beneath, and in the stores. */
    async look(): Promise<void> {
      const isCalm = async () => {
        await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
        return underWay.size === 0;
      };
      await expect.poll(async () => (await isCalm()) && isCalm(), 'all answers').toBe(true);
      const [screen, storage] = await page.evaluate(() => [
        [
          document.body.innerHTML.replace(/ (class|style|d|points)="[^"]*"/g, ''),
          ...Array.from(document.querySelectorAll<HTMLInputElement>('input, textarea'), ({ value }) => value),
        ].join(' '),
        JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.cookie]),
      ]);
      note('screen', screen);
      note('storage', storage);
    },
  };
}

/** Four digits also turn up by chance, within ids and fractions. Longer numbers count in groups too. */
const numberPattern = (digits: string) =>
  digits.length > 4 ? [...digits].join('[ -]?') : `(?<![\\w.-])${digits}(?![\\w-])`;

/** Which of the facts stand where, as "PESEL in storage: ...". */
export function found(facts: Record<string, string>, traces: Trace[]): string[] {
  const finds = new Map<string, string>();
  for (const [name, fact] of Object.entries(facts)) {
    const pattern = /^\d+$/.test(fact) ? numberPattern(fact) : fact.replace(/\W/g, '\\$&');
    for (const { place, text } of traces) {
      const at = text.search(new RegExp(pattern, 'i'));
      if (at >= 0) finds.set(`${name} in ${place}`, text.slice(Math.max(0, at - 60), at + 60));
    }
  }
  return [...finds].map(([what, around]) => `${what}: ${around}`);
}
