import type { Form, Outcome, Refused } from './changes';
import { UNREADABLE } from './dataSource';
import { formOf } from './forms';
import { useNavigation } from './navigation';
import { tellEnd } from './notices';
import { useWork } from './useWork';

/**
 * Sends the screen's form: once for many presses, and whoever has sent it learns how it ended, also after leaving.
 * What isn't done can be sent again.
 */
export function useSave() {
  const navigation = useNavigation();
  const [isBusy, run] = useWork();
  const save = <Body>(
    /** It takes `form` along and tells the user nothing. */
    send: (form: Form) => Promise<Outcome<Body>>,
    onDone: (body: Body) => unknown,
    /** Says why. Unless there is more to say, the user reads that something went wrong. */
    onRefused?: (refused: Refused) => void,
  ) =>
    run(async () => {
      const outcome = await send(formOf(navigation.state.key));
      try {
        if (outcome.kind === 'done') await onDone(outcome.body);
        else if (outcome.kind === 'refused' && onRefused) onRefused(outcome);
        else tellEnd(outcome, navigation.isFocused());
      } catch (error) {
        // An answer that can't be read is no better than none.
        console.error(UNREADABLE, error);
        tellEnd({ kind: 'unknown' }, navigation.isFocused());
      }
      return outcome.kind;
    });
  return [isBusy, save] as const;
}
