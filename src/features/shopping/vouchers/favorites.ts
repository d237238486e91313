import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';
import { tellEnd } from '#/app/services/notices';
import { session } from '#/app/services/session';
import { type OfferOutline, saveFavorite } from './requests';

type OfferId = OfferOutline['id'];

/** The hearts that were pressed, by offer: one offer stands in several lists, which have loaded at different times. */
const useHearts = create<Record<OfferId, boolean | undefined>>(() => ({}));
const saving = new Set<OfferId>();

onSessionEnd(() => {
  useHearts.setState({}, true);
  saving.clear();
});

/** One request at a time, so that the service ends up with the last press. */
async function save(id: OfferId, before: boolean, isAgain = false): Promise<void> {
  const login = session.number;
  saving.add(id);
  const outcome = await saveFavorite(id, !before);
  if (login !== session.number) return;
  saving.delete(id);
  const isWanted = useHearts.getState()[id] !== before;
  if (outcome.kind !== 'refused' && !isWanted) return save(id, !before);
  if (outcome.kind === 'done' || !isWanted) return;
  // The catalogue doesn't tell whether only the answer got lost, but the same may be said twice.
  if (outcome.kind === 'unknown' && !isAgain) return save(id, before, true);
  useHearts.setState({ [id]: before });
  tellEnd(outcome, false);
}

/** The heart follows the finger at once, and goes back when the service hasn't taken it. */
export function useFavorite(id: OfferId, served: boolean): [isFavorite: boolean, toggle: () => void] {
  const toggle = () => {
    const before = useHearts.getState()[id] ?? served;
    useHearts.setState({ [id]: !before });
    if (!saving.has(id)) void save(id, before);
  };
  return [useHearts((hearts) => hearts[id] ?? served), toggle];
}
