import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';
import { toastText } from '#/app/services/notices';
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
async function save(id: OfferId, before: boolean): Promise<void> {
  const login = session.number;
  saving.add(id);
  const isSaved = await saveFavorite(id, !before);
  if (login !== session.number) return;
  saving.delete(id);
  const isWanted = useHearts.getState()[id] !== before;
  if (isSaved && !isWanted) return save(id, !before);
  if (!isSaved && isWanted) {
    useHearts.setState({ [id]: before });
    toastText('something_was_wrong');
  }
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
