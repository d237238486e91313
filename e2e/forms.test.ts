/*
 * Types, pastes, clicks and drags in single form controls and checks both the value and the place
 * of the cursor. Nearly all of it runs on `/?kit=` pages, which need no user; only the test of
 * pasted sums signs in and uses real payment screens. `text` folds value and caret into one
 * string, so a single comparison catches a wrong digit as well as a jumping cursor. Steps within a
 * test build on each other, since each expected string is the starting point of the next keys.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { IN_MOTION, open } from './app';
import { newAccount, openWallet } from './login';
import { newMoneybox } from './moneyboxes';
import { follow } from './paying';

test.use(IN_MOTION);

/** What a field holds, with its caret as "|". */
const text = (field: Locator) =>
  field.evaluate((input: HTMLInputElement) => {
    // Only the start of the selection is marked, so the result is meaningful when nothing is
    // selected.
    const at = input.selectionStart ?? 0;
    return `${input.value.slice(0, at)}|${input.value.slice(at)}`;
  });

/**
 * Inserts at the caret of the focused element, replaces its selection and fires input events as an
 * edit by the user does. The field therefore has to have focus first.
 */
const paste = (page: Page, words: string) =>
  page.evaluate((pasted) => document.execCommand('insertText', false, pasted), words);

test('the cursor of a phone field stays with its digit, whatever is typed, deleted or pasted', async ({
  page,
}) => {
  await page.goto('/?kit=textFields');
  const field = page.getByLabel('Phone number');
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await field.click();
  await page.keyboard.type('123456');
  expect(await text(field)).toBe('123-456|');
  // Three steps left stop just behind the dash, "123-|456". Backspace has to take the 3 in front
  // of the dash, not only the dash, which formatting would put straight back.
  await press('ArrowLeft', 'ArrowLeft', 'ArrowLeft', 'Backspace');
  expect(await text(field)).toBe('12|4-56');
  // The letter is dropped. 12, 78 and 456 make 1278456, regrouped as 127-845-6 with the caret
  // still behind the 8, the fourth digit.
  await page.keyboard.type('78a');
  expect(await text(field)).toBe('127-8|45-6');
  // Two steps left land in front of the dash, "127|-845-6", so Delete has to reach over it and
  // remove the 8.
  await press('ArrowLeft', 'ArrowLeft', 'Delete');
  expect(await text(field)).toBe('127|-456');
  await paste(page, '00');
  expect(await text(field)).toBe('127-00|4-56');
  await press('ControlOrMeta+A');
  // The country code is dropped from a pasted number, leaving its nine digits.
  await paste(page, '+48 600 100 200');
  expect(await text(field)).toBe('600-100-200|');
});

test('fields in a sheet keep their cursor too, and Escape closes the sheet from within them', async ({
  page,
}) => {
  await page.goto('/?kit=sheets');
  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  // 9 and 8 go in behind the 1, giving 19823456. The phone field regroups it and keeps the caret
  // before the new dash; the name field has no format, so the same keys show plain behaviour.
  for (const [label, expected] of [
    ['Phone number', '198|-234-56'],
    ['Name', '198|23456'],
  ]) {
    const field = page.getByLabel(label);
    await field.fill('123456');
    for (const key of ['Home', 'ArrowRight', '9', '8']) await page.keyboard.press(key);
    expect(await text(field)).toBe(expected);
  }
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a comma typed into an amount leaves the cursor behind it', async ({ page }) => {
  await page.goto('/?kit=blocks');
  const field = page.getByLabel('Amount');
  await field.fill('1250');
  for (const key of ['ArrowLeft', 'ArrowLeft', ',']) await page.keyboard.press(key);
  expect(await text(field)).toBe('12.|50');
  // Also when there is no room for all that follows it.
  await field.fill('1250');
  // The comma turns "1|250" into 1.250, one decimal too many, so it is cut to 1.25. The 5 then
  // makes 1.525, cut to 1.52, with the caret behind the typed 5.
  for (const key of ['Home', 'ArrowRight', ',', '5']) await page.keyboard.press(key);
  expect(await text(field)).toBe('1.5|2');
});

test('an amount keeps its zeros while its first figure is replaced', async ({ page }) => {
  await page.goto('/?kit=blocks');
  const field = page.getByLabel('Amount');
  await field.fill('200');
  for (const key of ['Home', 'Delete']) await page.keyboard.press(key);
  // Tidying "00" to "0" at this moment would turn the 200 that is being changed to 100 into 10.
  // The zeros are reduced only when the field is left, as the last check shows.
  expect(await text(field)).toBe('|00');
  await page.keyboard.press('1');
  expect(await text(field)).toBe('1|00');
  for (const key of ['Backspace', 'Tab']) await page.keyboard.press(key);
  await expect(field).toHaveValue('0');
});

test('a pasted sum stays what it is, whatever stands around it, and a key too many does nothing', async ({
  page,
}) => {
  const moneybox = await newMoneybox(page, 'Namiot');
  await openWallet(page, await newAccount(page.request));
  const expectSums = async (field: Locator, typed: string) => {
    // The rows run in order on the same field. The last sum is too large and is refused as a
    // whole, so the 45.50 of the row before stays; cutting it to fit would give a different
    // amount.
    for (const [pasted, sum] of [
      ['PLN 1 200,50', '1200.50|'],
      ['Kwota: 45,50 PLN', '45.50|'],
      ['123 456 789,00 PLN', '45.50|'],
    ]) {
      await field.selectText();
      await paste(page, pasted);
      expect(await text(field)).toBe(sum);
    }
    await field.selectText();
    await page.keyboard.type(typed);
    for (const key of ['9', 'ArrowLeft', '9']) await page.keyboard.press(key);
    // Neither 9 gets in, at the end or before the last figure, and the caret stays where the arrow
    // put it: "12345.6|7" for the first field.
    expect(await text(field)).toBe(`${typed.slice(0, -1)}|${typed.slice(-1)}`);
  };
  await open(page, 'FoundationContainer', { id: 3 });
  await expectSums(page.getByRole('textbox', { name: 'Amount' }), '12345.67');
  await follow(page, `moneybox/id-${moneybox}`);
  await expectSums(page.getByRole('textbox', { name: 'Amount of your payment' }), '1234.56');
});

test('a press on the boxes of a PIN leaves its figures in the order in which they are typed', async ({
  page,
}) => {
  await page.goto('/?kit=attachments');
  const field = page.getByLabel('Enter your PIN');
  await field.fill('12');
  // Above the line of the unseen text.
  await field.click({ position: { x: 100, y: 10 } });
  // The click must leave the caret behind the 12. Were it to land in front, the result would be
  // 3412.
  await page.keyboard.type('34');
  await expect(field).toHaveValue('1234');
});

test.describe('west of Greenwich', () => {
  // Midnight UTC on 1 March is still the evening of 28 February in New York, so a date that is
  // parsed as UTC and shown in local time would slip by a day here.
  test.use({ timezoneId: 'America/New_York' });

  test('a day stays the day that was picked', async ({ page }) => {
    await page.goto('/?kit=dates');
    const field = page.getByRole('combobox', { name: 'Expiry date' });
    await field.click();
    await expect(page.getByRole('button', { name: '1 March 2026', exact: true })).toHaveAttribute(
      'aria-pressed',
      'true',
    );
    await page.keyboard.press('Escape');
    await expect(field).toContainText('2026-03-01');
    await field.press('Space');
    await page.getByRole('button', { name: '20 March 2026' }).click();
    await expect(field).toContainText('2026-03-20');
  });
});

test('a form in steps lets neither Tab nor a dot past a wrong step, nor a double press past an unseen one', async ({
  page,
}) => {
  await page.goto('/?kit=sliders');
  const next = page.getByRole('button', { name: 'Next' });
  await expect(next).toBeDisabled();
  await page.getByLabel('Name').fill('Anna');
  // Focus moving into the next step could make the browser scroll it into view, so the first step
  // has to be still visible after the last Tab.
  for (let presses = 0; presses < 3; presses++) await page.keyboard.press('Tab');
  await expect(page.getByText('Step 1', { exact: true })).toBeVisible();
  await next.dblclick();
  // The second click of the pair lands when step 2 has only begun to appear, and must not carry
  // the form on to step 3.
  await expect(page.getByText('Step 2', { exact: true })).toBeVisible();
  await page.getByText('This one, and on').click();
  await expect(page.getByText('Step 3', { exact: true })).toBeVisible();
  await expect(next).toBeDisabled();
  // Step 3 is not filled in yet, so the dot of the step after it must offer no way round the
  // disabled button.
  await expect(page.getByRole('button', { name: 'Step 4 of 4' })).toBeDisabled();
});

test('a row opens its action by a drag, which presses nothing, and by keyboard', async ({ page }) => {
  await page.goto('/?kit=blocks');
  const row = page.getByRole('button', { name: 'First row' });
  const box = (await row.boundingBox())!;
  const x = box.x + 200;
  const y = box.y + 30;
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Moves 60 pixels to the left in five steps, so that the page sees a drag in progress rather
  // than one jump. The release is still over the row, and "Last: nothing" shows that it did not
  // count as a press.
  await page.mouse.move(x - 60, y, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('Last: nothing')).toBeVisible();
  await page.getByRole('button', { name: 'Hide' }).first().click();
  await expect(page.getByText('Last: First row hidden')).toBeVisible();

  await page.getByRole('button', { name: 'Second row' }).focus();
  // From the row, Tab leads straight to its action, so nobody has to drag to reach it.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Last: Second row hidden')).toBeVisible();
});

test('a text that has one line is cut at its end', async ({ page }) => {
  await page.goto('/?kit=attachments');
  const name = page.getByText(/^a-document-with-a-very-long-name/);
  // Height divided by line height gives the number of lines; rounding absorbs fractions of a
  // pixel.
  const lines = await name.evaluate(
    (text) => text.clientHeight / parseFloat(getComputedStyle(text).lineHeight),
  );
  expect(Math.round(lines)).toBe(1);
});
