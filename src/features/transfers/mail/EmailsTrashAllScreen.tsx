/*
 * Shows two bins as one list, while each goes on loading and moving its own letters. Rows are
 * joined only when both bins have come, and choices are kept by letterKey, as an id alone doesn't
 * tell a mail from a reply. Every move is then split by kind again and given to the bin that holds
 * the letter.
 */
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { BinNote } from '../bills/BinNote';
import { PickBar } from '../bills/PickBar';
import { binnedMail, type Move } from '../bills/requests';
import { usePicked } from '../bills/usePicked';
import { useMovable } from '../bills/useShelf';
import { EmailRow } from './EmailRow';
import { Letters, letterKey } from './Letters';
import { isReply, type Letter } from './requests';

/** Mail and replies that were thrown away, in one list, though each kind has a bin of its own. */
export default function EmailsTrashAllScreen() {
  const t = useText();
  const mails = useMovable<Letter>(binnedMail('emailsApi'));
  const replies = useMovable<Letter>(binnedMail('emailsResponsesApi'));
  // This order is also that of the list: all mails first, then all replies, not mixed by date.
  const bins = [mails, replies];
  const isLoading = bins.some((bin) => bin.isLoading);
  const isFailed = bins.some((bin) => bin.isFailed);
  const list = {
    // Half of it would pass for all.
    rows: isLoading || isFailed ? [] : bins.flatMap((bin) => bin.rows),
    isLoading,
    isFailed,
    isReloading: bins.some((bin) => bin.isReloading),
    // Reloads both, even where only one has failed.
    reload: () => bins.forEach((bin) => bin.reload()),
  };
  const { choice, bar } = usePicked(list.rows.map(letterKey));
  const [isBusy, run] = useWork();

  const isPicked = (letter: Letter) => choice.picked.includes(letterKey(letter));
  // Goes back from keys to the ids of one bin: with 'mail 7' and 'reply 9' picked, the mails give
  // [7] and the replies [9].
  const pickedIds = (letters: Letter[]) => letters.filter(isPicked).map(({ id }) => id);
  // Both bins are called, one perhaps with an empty array, and Promise.all keeps the work busy
  // until both moves have succeeded or one has failed.
  const movePicked = (where: Move) =>
    run(() => Promise.all(bins.map((bin) => bin.moveOut(where, pickedIds(bin.rows)))));
  // Moves this letter alone, whatever else is picked.
  const moveOne = (where: Move, letter: Letter) =>
    (isReply(letter) ? replies : mails).moveOut(where, [letter.id]);

  return (
    <>
      <BinNote text={t('will_be_removed_emails')} />
      <PickBar
        {...bar}
        list={list}
        isBusy={isBusy}
        onRestore={() => movePicked('restore')}
        onDelete={() => movePicked('delete')}
      />
      <Letters
        list={list}
        emptyText={t('trash_is_empty')}
        renderRow={(letter) => (
          <EmailRow
            letter={letter}
            isPicked={isPicked(letter)}
            onToggle={() => choice.toggle(letterKey(letter))}
            onRestore={() => moveOne('restore', letter)}
            onDelete={() => moveOne('delete', letter)}
          />
        )}
      />
    </>
  );
}
