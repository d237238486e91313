import { type APIRequestContext, expect, type Page } from '@playwright/test';
import { balance, inApp, skipTour } from './app';

const NUMBERS = 8 ** 6;

/** Begins anywhere, because a server that goes on running knows the numbers of earlier runs. */
let count = Math.floor(Math.random() * NUMBERS);

/** A number that nobody else uses, so that tests can run side by side. Its digits are never those of a test's PIN. */
export function newNumber(): string {
  // The demo users' numbers begin with 600.
  const worker = 1 + (Number(process.env.TEST_WORKER_INDEX ?? 0) % 63);
  const digits = (worker * NUMBERS + (count++ % NUMBERS)).toString(8).padStart(8, '0');
  return `6${digits.replace(/2/g, '8').replace(/5/g, '9')}`;
}

/** An account of the test's own: with the PIN 1234 unless it says otherwise. */
export async function newUser(
  request: APIRequestContext,
  facts: {
    pin?: string;
    status?: string;
    firstName?: string;
    email?: string;
    personalData?: object;
    balance?: number;
    euros?: number;
    configs?: Record<string, string>;
    agreements?: Record<string, boolean>;
  } = {},
): Promise<{ number: string; uuid: string }> {
  const number = newNumber();
  const answer = await request.post('/operator/accounts', { data: { mobilePhone: `48${number}`, ...facts } });
  expect(answer.ok()).toBe(true);
  return { number, uuid: (await answer.json()).uuid };
}

/** The same for who needs only its number. */
export const newAccount = async (...wanted: Parameters<typeof newUser>) => (await newUser(...wanted)).number;

/** As the operator's page writes it. */
export const spaced = (number: string) => number.replace(/(\d{3})(\d{3})(\d{3})/, '$1 $2 $3');

/** The code that the operator has sent to this number by SMS. */
export async function codeFor(request: APIRequestContext, number: string): Promise<string> {
  const page = await (await request.get('/operator/?content')).text();
  return new RegExp(`${spaced(number).replace(/ /g, '\\s')}[^]*?\\b(\\d{4}) `).exec(page)![1];
}

/** Waits for the screen that asks for the code, and types it. */
export async function typeCode(page: Page, number: string): Promise<void> {
  await expect(page.getByText('Enter the code from the SMS')).toBeVisible();
  await page.keyboard.type(await codeFor(page.request, number));
}

/** Opens the app as somebody in Poland does for the first time, and gives their number. */
export async function enterNumber(page: Page, number: string, address = '/'): Promise<void> {
  await page.goto(address);
  await page.getByRole('button', { name: 'Poland' }).click();
  await page.getByRole('textbox', { name: 'Enter your phone number' }).fill(number);
  await page.getByRole('button', { name: 'Log in' }).click();
}

export const typePin = async (page: Page, pin: string) => {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click();
};

/** On a keyboard. The pad listens a moment after it is drawn, which only a machine can beat. */
export async function keyInPin(page: Page, digits: string): Promise<void> {
  await expect(page.getByRole('button', { name: '0', exact: true })).toBeVisible();
  await page.evaluate(() => new Promise((done) => requestIdleCallback(done, { timeout: 2_000 })));
  await page.keyboard.type(digits);
}

export const expectHome = (page: Page) => expect(page.getByRole('tablist')).toBeVisible();

/** From the first screen to the wallet. */
export async function logIn(page: Page, number = '600100200', pin = '1234'): Promise<void> {
  await enterNumber(page, number);
  await expect(page.getByText(/Enter your PIN/)).toBeVisible();
  await typePin(page, pin);
  await expectHome(page);
}

/** Straight to the wallet, once the home screen has asked for what all others rely on. */
export async function openWallet(page: Page, number: string): Promise<void> {
  await skipTour(page);
  await page.goto(`/?demo=sms&phone=48${number}`);
  await expectHome(page);
  await expect.poll(() => balance(page)).toBeDefined();
  await expect.poll(() => inApp(page, ({ screenProps }) => screenProps().status)).toBeTruthy();
}
