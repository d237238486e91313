import { endSession } from './endSession';
import { loginRoute, navigate } from './navigation';

/** Ends the session and shows the login of the user's mode. */
export function logOut(): void {
  endSession();
  navigate(loginRoute());
}
