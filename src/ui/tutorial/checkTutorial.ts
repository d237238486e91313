import { type Cancel, clock } from '#/app/services/clock';
import { settingsStorage } from '#/app/services/storage';

const KEY = 'tutorialCopilotData';

/** One for all screens: of two that ask within a second, only the later one can start. */
let cancelStart: Cancel = () => {};

/** Starts a screen's walkthrough a second later, once on this device, if the screen is still in front. */
export async function checkTutorial(
  screenName: string,
  start: () => void = () => {},
  isFocused: () => boolean = () => false,
): Promise<void> {
  const seen = (await settingsStorage.read<Record<string, boolean>>(KEY)) ?? {};
  if (seen[screenName] === true) return;
  await settingsStorage.keep(KEY, { ...seen, [screenName]: true });
  cancelStart();
  cancelStart = clock.after(1_000, () => {
    if (isFocused()) start();
  });
}
