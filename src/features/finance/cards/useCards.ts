import { useRef, useState } from 'react';
import { dismissToasts, showFailure, showUnknown, toastText } from '#/app/services/notices';
import { useScreenProps } from '#/app/services/screenProps';
import { t } from '#/i18n';
import { useLoaded } from '#/ui/Loaded';
import { type CardId, placeOf, standingOf } from './card';
import { type CardChange, changeCard, loadCards } from './requests';

/** The user's cards, the one in view, and the ways to block and unblock one. */
export function useCards() {
  const hidesRemoved = useScreenProps((props) => Boolean(props.cardsSettings.hide));
  const { data, isReloading, isFailed, reload } = useLoaded(loadCards, { changedBy: 'others' });
  const [chosen, setChosen] = useState<{ id?: CardId; index: number }>({ index: 0 });
  /** A card stays here until the list shows what has become of it. */
  const [changing, setChanging] = useState<CardId[]>([]);
  const underWay = useRef(new Set<CardId>());

  const cards = (data ?? []).filter((card) => !(hidesRemoved && standingOf(card).isRemoved));
  const index = placeOf(cards, chosen);
  const card = cards.at(index);
  if (card && (card.id !== chosen.id || index !== chosen.index)) setChosen({ id: card.id, index });

  const change = async (id: CardId, wanted: CardChange) => {
    if (underWay.current.has(id)) return;
    underWay.current.add(id);
    setChanging([...underWay.current]);
    toastText(wanted === 'unfreeze' ? 'credit_card__unblocking' : 'credit_card__blocking', 'long');
    const outcome = await changeCard(id, wanted);
    dismissToasts();
    // A notice that goes by itself could be missed, and a lost card be taken for blocked.
    if (outcome === 'unknown') showUnknown();
    else if (outcome === 'refused') showFailure(t('something_was_wrong'));
    await reload();
    underWay.current.delete(id);
    setChanging([...underWay.current]);
  };

  return {
    cards,
    card,
    index,
    choose: (next: number) => setChosen({ id: cards[next]?.id, index: next }),
    /** What is known is missing or out of date. A return to the screen asks again without a sign. */
    isLoading: data ? isReloading && changing.length > 0 : !isFailed,
    isFailed,
    reload,
    isChanging: card !== undefined && changing.includes(card.id),
    change,
  };
}
