/*
 * Starts the watchers and the regular sending of counted actions, and returns one function that
 * ends them all.
 */
import { watchIntake } from './links/intake';
import { clock } from './services/clock';
import { readFlag, takeLoginMode } from './services/screenProps';
import { UserActions } from './services/userActions';
import { watchSession } from './sessionWatch';

const FLUSH_ACTIONS = 30_000;

/** What runs beside the screens for the life of the app. */
export function startUp(): () => void {
  const ends = [
    watchIntake(),
    watchSession(),
    clock.every(FLUSH_ACTIONS, () => void UserActions.recordUserActions()),
  ];
  // These reads aren't awaited, so the start doesn't wait for storage.
  void takeLoginMode();
  void readFlag('tutorial');
  void readFlag('help');
  return () => {
    for (const end of ends) end();
  };
}
