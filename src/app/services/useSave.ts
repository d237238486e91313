import type { Form, Outcome, Refused } from './changes';
import { UNREADABLE } from './dataSource';
import { formOf } from './forms';
import { useNavigation } from './navigation';
import { tellEnd, toast } from './notices';
import { useWork } from './useWork';

/**
 * Sends the screen's form: once for many presses, and whoever has sent it learns how it ended, also after leaving.
 * What isn't done can be sent again.
 *
 * What only shows in the screen is lost on who has left: the text that a handler gives back reaches them in passing.
 */
export function useSave() {
  const navigation = useNavigation();
  const [isBusy, run] = useWork();
  const save = <Body>(
    /** It takes `form` along and tells the user nothing. */
    send: (form: Form) => Promise<Outcome<Body>>,
    onDone: (body: Body) => unknown,
    /** Says why. Unless there is more to say, the user reads that something went wrong. */
    onRefused?: (refused: Refused) => unknown,
  ) =>
    run(async () => {
      const outcome = await send(formOf(navigation.state.key));
      const isHere = navigation.isFocused();
      try {
        let told: unknown;
        if (outcome.kind === 'done') told = onDone(outcome.body);
        else if (outcome.kind === 'refused' && onRefused) told = onRefused(outcome);
        else tellEnd(outcome, isHere);
        if (typeof told === 'string' && !isHere) toast(told, 'long');
      } catch (error) {
        // An answer that can't be read is no better than none.
        console.error(UNREADABLE, error);
        tellEnd({ kind: 'unknown' }, isHere);
      }
      return outcome.kind;
    });
  return [isBusy, save] as const;
}
