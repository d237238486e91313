/*
 * Shows either received mail or sent replies, with the same parts around one set of rows. useShelf
 * supplies the rows and moves them to the bin, usePicked keeps which are chosen, and both the bar
 * above and the single rows act through these two.
 */
import { useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { PickBar } from '../bills/PickBar';
import { usePicked } from '../bills/usePicked';
import { useShelf } from '../bills/useShelf';
import { EmailRow } from './EmailRow';
import { Letters } from './Letters';
import type { Letter } from './requests';

/** The mail that has come to the user's address for bills or, `outgoing`, the replies. */
export function EmailList({ phrase, outgoing = false }: { phrase: string; outgoing?: boolean }) {
  const t = useText();
  const { navigate } = useNavigation();
  const { list, refusal } = useShelf<Letter>(outgoing ? 'emailsResponsesApi' : 'emailsApi', phrase);
  // Bare ids are enough here, since one list holds mails or replies but not both.
  const { choice, bar } = usePicked(list.rows.map(({ id }) => id));
  const [isBusy, run] = useWork();

  const open = (id: number) => {
    // Replies carry no read mark, so there is nothing to change before opening.
    if (outgoing) return navigate('EmailResponseView', { id });
    // Sets the mark in the row at once, so its unread dot goes without loading the list again.
    list.change((row) => (row.id === id ? { ...row, read: 1 } : row));
    navigate('EmailView', { id });
  };

  // While bar.count isn't 0 the rows get no onOpen, and a press picks instead of opening.
  return (
    <>
      <PickBar
        {...bar}
        list={list}
        title={t(outgoing ? 'sent' : 'received')}
        isBusy={isBusy}
        onOpenBin={() => navigate('EmailsTrashAll')}
        onDelete={() => run(() => list.moveOut('trash', choice.picked))}
      />
      <Letters
        list={list}
        emptyText={t(phrase ? 'more__nothing_found' : 'inbox_empty')}
        renderRow={(letter) => (
          <EmailRow
            letter={letter}
            isPicked={choice.picked.includes(letter.id)}
            onToggle={() => choice.toggle(letter.id)}
            onOpen={bar.count ? undefined : () => open(letter.id)}
            onDelete={() => list.moveOut('trash', [letter.id])}
          />
        )}
      />
      {refusal}
    </>
  );
}
