/*
 * Plays the login through Google, Apple and Facebook and the chat with the assistants, including
 * its plan and its payment. The pages of the providers and of the payment service open in an
 * iframe, so the helpers tell buttons of the app from framed ones. Users come in either by
 * `register` or by `openWallet` with a new account, and questions then go through `ask` and
 * `expectAnswers`. Broken streams are made by routing `chat_node`, mostly for one request, so that
 * the next question or retry reaches the operator again.
 */
import { expect, type Page, test } from '@playwright/test';
import { expectScreen, inApp, open, skipTour } from './app';
import { expectHome, newAccount, newNumber, newUser, openWallet } from './login';
import { paid, pressImpatiently } from './paying';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Matches part of a name, unlike `button`, so a person can be picked from a longer label. It
 * counts on one iframe being open.
 */
const framed = (page: Page, name: string) => page.frameLocator('iframe').getByRole('button', { name });
const field = (page: Page) => page.getByRole('textbox', { name: 'Ask a question' });

async function toChoice(page: Page) {
  await skipTour(page);
  await page.goto('/');
  await button(page, 'Germany').click();
}

/**
 * Expects the choice of providers to be on the screen already, as `toChoice` leaves it.
 */
async function signIn(page: Page, provider: string, email: string) {
  await button(page, provider).click();
  await page.frameLocator('iframe').getByLabel('Email address').fill(email);
  await framed(page, 'Continue').click();
}

/**
 * Returns the address so that the caller can sign in later as the same user. It ends only at home,
 * which the test with the lost answers makes use of.
 */
async function register(page: Page, provider: string) {
  const email = `${newNumber()}@example.com`;
  await toChoice(page);
  await signIn(page, provider, email);
  await page.getByRole('checkbox').first().click();
  await button(page, 'Continue').click();
  await expectHome(page);
  return email;
}

async function ask(page: Page, question: string) {
  await field(page).fill(question);
  await button(page, 'Send').click();
}

async function choose(page: Page, name: string) {
  await button(page, 'More options').click();
  await page.getByRole('menuitem', { name, exact: true }).click();
}

/**
 * Counts answers by their `Copy` buttons. The assertion retries, so it also waits for an answer
 * that is still on its way.
 */
const expectAnswers = (page: Page, count: number) => expect(button(page, 'Copy')).toHaveCount(count);

for (const provider of ['Google', 'Apple', 'Facebook']) {
  test(`a new user comes in through ${provider}, asks, idles out and finds the conversation again`, async ({
    page,
  }) => {
    await page.clock.install();
    const email = await register(page, provider);
    await page.getByRole('tab', { name: 'Travel' }).click();
    await ask(page, 'Where to in May?');
    await expectAnswers(page, 1);
    await expect(page.getByText('only a demonstration')).toBeVisible();

    // After 29 minutes the chat is still there, and after 30 and a half the login is back, so the
    // limit lies between the two.
    await page.clock.fastForward('29:00');
    await expectScreen(page, 'ChatAI_6');
    await page.clock.fastForward('01:30');
    // Google's button lets in who was here before, the others begin at their page.
    if (provider === 'Google') await button(page, provider).click();
    else await signIn(page, provider, email);
    await page.getByRole('tab', { name: 'Travel' }).click();
    await choose(page, 'History');
    await page.getByRole('button', { name: 'Where to in May?' }).click();
    await expectAnswers(page, 1);
    await ask(page, 'And in June?');
    await expectAnswers(page, 2);
    await choose(page, 'History');
    // The second question went into the old conversation; had it opened a new one, or stored the
    // old one twice, the count would show it.
    await expect(page.getByRole('button', { name: 'Where to in May?' })).toHaveCount(1);
  });
}

test('the assistants are tabs: each keeps its answer and what is being written, also while the user is at home', async ({
  page,
}) => {
  await register(page, 'Google');
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  for (const elsewhere of ['Learning', 'Home']) {
    await tab('Travel');
    await ask(page, `Where to, from ${elsewhere}?`);
    // Only the beginning of the answer is awaited before the tab is left. The rest is looked for
    // after the return, so an answer under way must not be lost or reported as an error.
    await expect(page.getByText('This is only')).toBeVisible();
    await tab(elsewhere);
    await tab('Learning');
    await field(page).fill(`For ${elsewhere}`);
    await tab('Travel');
    await expect(page.getByText('only a demonstration')).toBeVisible();
    await expectAnswers(page, 1);
    await expect(page.getByRole('alert')).toHaveCount(0);
    await tab('Learning');
    await expect(field(page)).toHaveValue(`For ${elsewhere}`);
    await tab('Home');
  }
});

test('who is refused, turns back or is let in no more comes to the choice again', async ({ page }) => {
  await toChoice(page);
  await button(page, 'Apple').click();
  await framed(page, 'Refuse').click();
  await expect(page.getByRole('alert')).toContainText('Please try logging in again');
  await button(page, 'Try again').click();

  await button(page, 'Google').click();
  await button(page, 'Go back').click();
  await signIn(page, 'Google', `${newNumber()}@example.com`);
  await expectScreen(page, 'NonMemberNewAgreements');
  await page.goBack();

  await button(page, 'Facebook').click();
  await framed(page, 'Jonas Weber').click();
  await expectScreen(page, 'NonMemberTokenStatus');
  await button(page, 'Go back').click();

  // A browser keeps nothing that would let somebody in.
  await button(page, 'Google').click();
  await framed(page, 'Lena Vogel').click();
  await expectHome(page);
  await page.reload();
  await expect(button(page, 'Google')).toBeVisible();
});

test('a registration whose last answers get lost can be finished', async ({ page }) => {
  // `fetch` lets the operator carry out the request, and `abort` then drops its answer. The app
  // sees a failure although the PIN is stored or the login done. Each path does so once, which
  // gives the two rounds of the loop.
  for (const path of ['**/wallet/users/pin/store', '**/socialite/login'])
    await page.route(path, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  // Left running on purpose: it stays in its wait for home while the loop below answers the
  // dialogs. It is awaited at the end, so that its own failure fails the test.
  const registered = register(page, 'Apple');
  for (let lost = 0; lost < 2; lost++) {
    await page.getByRole('dialog').getByRole('button').last().click();
    await button(page, 'Try again').click();
  }
  await registered;
});

test("a social account pays its plan once, on the payment service's page", async ({ page }) => {
  await register(page, 'Google');
  await open(page, 'ChatAI_4');
  await choose(page, 'Plan');
  const plan = page.getByRole('group', { name: 'Chat Plus' });
  await plan.getByRole('button', { name: 'Activate' }).click();
  await framed(page, 'Cancel payment').click();
  await expect(page.getByText('The payment has not been posted')).toBeVisible();
  await pressImpatiently(plan.getByRole('button', { name: 'Activate' }));
  // Has to be exact, as "Pay" is also part of "Cancel payment".
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay', exact: true }).click();
  await expect(plan).toContainText('Valid until');
  // One entry in the list proves that neither the cancelled attempt nor the repeated presses were
  // charged.
  expect(await paid(page.request, await inApp(page, ({ session }) => session.getUuid()))).toEqual([19_00]);
});

test('an answer keeps the page at its end unless the reader has scrolled up, and says when it breaks', async ({
  page,
}) => {
  await openWallet(page, await newAccount(page.request));
  await open(page, 'ChatAI_1');
  for (const count of [1, 2, 3]) {
    // The repetition adds 200 characters to each question, so that three of them outgrow the
    // screen and there is something to scroll.
    await ask(page, `Question ${count} ${'and so on '.repeat(20)}`);
    await expectAnswers(page, count);
  }
  await expect(button(page, 'Copy').last()).toBeInViewport();

  const first = page.getByText('Question 1');
  await ask(page, 'Question 4');
  await expect(page.getByText('Question 4')).toBeInViewport();
  // The reader scrolls up while the fourth answer is still expected; its arrival must not pull the
  // page down.
  await first.scrollIntoViewIfNeeded();
  await expectAnswers(page, 4);
  await expect(first).toBeInViewport();

  // The stream ends after one piece of text without a closing event, which the app has to take for
  // a broken answer. The retry must replace the half, ask the question no second time and leave
  // the draft alone.
  const body = 'data: {"message_uuid":"a","text":"Half of it"}\n\n';
  await page.route('**/chat_node?*', (route) => route.fulfill({ body, contentType: 'text/event-stream' }), {
    times: 1,
  });
  await ask(page, 'Question 5');
  await expect(page.getByRole('alert')).toContainText('The chat is temporarily unavailable');
  await field(page).fill('The next one');
  await button(page, 'Try again').click();
  await expect(page.getByText('Half of it')).toBeHidden();
  await expectAnswers(page, 5);
  await expect(page.getByText('Question 5')).toHaveCount(1);
  await expect(field(page)).toHaveValue('The next one');
});

test('an answer that was cut or is empty says so, also later in the conversation', async ({ page }) => {
  await openWallet(page, await newAccount(page.request));
  await open(page, 'ChatAI_1');
  const event = (data: object) => `data: ${JSON.stringify(data)}\n\n`;
  const word = (text: string) => event({ message_uuid: 'a', text });
  // The first body has text but no closing event, the second closes properly but its text is
  // empty. Both must count as failures.
  for (const body of [word('Half of it'), word('') + event({ close: 'yes' })]) {
    await page.route('**/chat_node?*', (route) => route.fulfill({ body, contentType: 'text/event-stream' }), {
      times: 1,
    });
    await ask(page, 'Why?');
    await expect(page.getByRole('alert')).toContainText('The chat is temporarily unavailable');
  }
  await ask(page, 'And now?');
  await expect(page.getByText('only a demonstration')).toBeVisible();
  await expect(page.getByText('Something went wrong')).toHaveCount(2);
});

test('who has used up their questions buys the plan, and the last question is answered', async ({ page }) => {
  const { number, uuid } = await newUser(page.request, { balance: 50 });
  await openWallet(page, number);
  await open(page, 'ChatAI_1');
  // The day's ten questions, asked elsewhere.
  const sent = page.waitForRequest('**/chat_node?*');
  await ask(page, 'The first');
  const address = (await sent).url();
  // Replays the first question nine times with a digit from 0 to 8 put before its id, so an id
  // "abc" becomes "0abc", "1abc" and so on. `$&` keeps the matched part of the address. With the
  // original that makes ten different questions.
  await Promise.all(
    Array.from({ length: 9 }, (_, more) =>
      page.request.get(address.replace(/question_id%22%3A%22/, `$&${more}`)),
    ),
  );
  await expectAnswers(page, 1);

  await ask(page, 'One too many');
  await expect(page.getByRole('alert')).toContainText('The daily limit has been used up');
  await button(page, 'Assistant plan').click();
  await button(page, 'Activate').click();
  await button(page, 'Confirm').click();
  await expect(page.getByRole('group', { name: 'Chat Plus' })).toContainText('Valid until');
  await choose(page, 'Chat');
  // The refused question is sent again by the retry, without being typed, and becomes the second
  // answer.
  await button(page, 'Try again').click();
  await expectAnswers(page, 2);
  expect(await paid(page.request, uuid)).toEqual([19_00]);
});

test('a push opens the room that it names, whatever the chat shows', async ({ page }) => {
  const push = (roomid: string) =>
    page.evaluate((detail) => void dispatchEvent(new CustomEvent('push-opened', { detail })), {
      data: { chatAI: JSON.stringify({ chat_id: 2, roomid }) },
    });
  const former = page.getByText('Gdzie znajdę tę rozmowę?');
  await openWallet(page, '600100200');
  await open(page, 'ChatAI_2');
  await choose(page, 'Plan');
  await push('demo9');
  await expect(former).toBeInViewport();
  await choose(page, 'Plan');
  await expect(page.getByRole('group', { name: 'Chat Plus' })).toBeVisible();
  // The same room is named a second time while the plan covers it, so the app can't skip the push
  // because the room hasn't changed.
  await push('demo9');
  await expectAnswers(page, 2);
});

test('a chat that is opened before the configuration waits for it, and leaving closes its stream', async ({
  page,
}) => {
  await page.route('**/wallet/configs/index', (route) => route.abort());
  await openWallet(page, await newAccount(page.request));
  await open(page, 'ChatAI_2');
  await expect(button(page, 'Try again')).toBeVisible();
  await page.unroute('**/wallet/configs/index');
  await button(page, 'Try again').click();

  // A handler that does nothing leaves the request open for good, so the stream can end only by
  // the app closing it.
  await page.route('**/chat_node?*', () => {});
  const sent = page.waitForRequest('**/chat_node?*');
  await ask(page, 'Anybody there?');
  const stream = await sent;
  // Playwright reports a cancelled request as failed. Comparing the request object itself keeps
  // other failures from passing for this one.
  const closed = page.waitForEvent('requestfailed', { predicate: (one) => one === stream, timeout: 10_000 });
  await open(page, 'MemberHome');
  await closed;
});
