import { removeUserFiles } from '#/platform/storage/userFiles';
import { forgetClients } from './dataSource';
import { dismissToasts } from './notices';
import { forgetUserFields } from './screenProps';
import { session } from './session';
import { ObjectStorage, storageTypes } from './storage';
import { UserActions } from './userActions';

const cleanUps = new Set<() => void>();

/** Drafts, timers and identities that must not outlive a login register their clean-up here. */
export function onSessionEnd(cleanUp: () => void): () => void {
  cleanUps.add(cleanUp);
  return () => void cleanUps.delete(cleanUp);
}

/**
 * The one way out, for every reason to leave: nothing of the user is left for the next one. The operator hears of it
 * after `lastWord`, which still needs the login.
 */
export function endSession(lastWord?: Promise<void>): void {
  void UserActions.recordUserActions();
  const wasLoggedIn = session.isLoggedIn();
  session.logout(lastWord);
  forgetClients();
  ObjectStorage.use(storageTypes.WALLET_API).clear();
  ObjectStorage.use('loan').clear();
  forgetUserFields({ keepsIntake: !wasLoggedIn });
  // They name what was paid, or the user's address.
  if (wasLoggedIn) dismissToasts();
  removeUserFiles();
  for (const cleanUp of cleanUps) cleanUp();
}
