/*
 * Checks the path of the mask against a fixed string, and the rule that a walkthrough starts once
 * for each screen name. The second test moves a faked clock past the delay of one second, and its
 * steps build on what the earlier ones have stored.
 */
import { settingsStorage } from '#/app/services/storage';
import { checkTutorial } from './checkTutorial';
import { walkthroughMaskPath } from './maskPath';

jest.useFakeTimers();

test('the mask is the canvas with a rounded hole', () => {
  // With padding 2.5 the hole runs from 17.5 to 122.5 across and from 37.5 to 72.5 down.
  const place = { position: { x: 20, y: 40 }, size: { x: 100, y: 30 }, canvasSize: { x: 390, y: 844 } };
  expect(walkthroughMaskPath({ ...place, padding: 2.5, radius: 10 })).toBe(
    'M0,0H390V844H0V0Z' +
      'M17.5,47.5a10,10 0 0 1 10,-10H112.5a10,10 0 0 1 10,10V62.5a10,10 0 0 1 -10,10H27.5a10,10 0 0 1 -10,-10V47.5Z',
  );
});

test('a walkthrough starts once on a device, and only while its screen is in front', async () => {
  const started: string[] = [];
  const ask = (name: string, isFocused = true) =>
    checkTutorial(
      name,
      () => started.push(name),
      () => isFocused,
    );
  const wait = () => jest.advanceTimersByTime(1_000);

  await ask('home');
  // Already seen, so it returns before it could cancel the start that is waiting.
  await ask('home');
  wait();
  expect(started.splice(0)).toEqual(['home']);

  // The second one takes the place of the first, which counts as seen all the same.
  await ask('budget');
  // Cancels the start of budget, and doesn't start itself as its screen is not in front.
  await ask('documents', false);
  wait();
  await ask('budget');
  wait();
  expect(started).toEqual([]);
  expect(await settingsStorage.read('tutorialCopilotData')).toEqual({
    home: true,
    budget: true,
    documents: true,
  });
});
