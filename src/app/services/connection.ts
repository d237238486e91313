import { navigate } from './navigation';
import { isPaying, usePaying } from './paying';
import { session } from './session';
import { Storage } from './storage';

let isOffline = false;

export const isConnected = () => !isOffline;

/** Who is paying learns what became of the money before they are led to the page that says so. */
function tellIfOffline(): void {
  if (isOffline && !isPaying()) navigate('Errors', { errorType: 'noConnection' });
}
usePaying.subscribe(tellIfOffline);

/** The phone tells whether it has a network. */
export function reportConnection(hasNetwork: boolean): void {
  isOffline = !hasNetwork;
  if (isOffline) session.setShouldLoginAgain(Storage.CONST.YES);
  tellIfOffline();
}
