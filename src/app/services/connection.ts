import { navigate } from './navigation';
import { session } from './session';
import { Storage } from './storage';

let isOffline = false;
let isWaiting = false;
let holders = 0;

const openErrors = () => navigate('Errors', { errorType: 'noConnection' });

/** The phone tells whether it has a network. Without one the user is led to the page that says so. */
export function reportConnection(isConnected: boolean): void {
  isOffline = !isConnected;
  if (isConnected) return;
  session.setShouldLoginAgain(Storage.CONST.YES);
  if (holders) isWaiting = true;
  else openErrors();
}

/** While a payment is under way its screen stays, so that the user learns what became of his money. */
export function holdConnectionErrors(): () => void {
  let isHeld = true;
  holders++;
  return () => {
    if (!isHeld) return;
    isHeld = false;
    holders--;
    if (holders || !isWaiting) return;
    isWaiting = false;
    if (isOffline) openErrors();
  };
}
