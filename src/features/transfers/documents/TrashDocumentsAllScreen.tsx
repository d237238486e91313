/*
 * Lists the binned documents and moves the picked ones out, either back or for good. Both ways go
 * through `list.moveOut` with the same picked ids and differ in the target alone.
 */
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { BinNote } from '../bills/BinNote';
import { PickBar } from '../bills/PickBar';
import { binnedDocumentPages } from '../bills/requests';
import { usePicked } from '../bills/usePicked';
import { useMovable } from '../bills/useShelf';
import { DocumentGrid } from './DocumentGrid';
import type { DocumentRecord } from './requests';

/** Documents that were thrown away: they can be restored, or deleted for good. */
export default function TrashDocumentsAllScreen() {
  const t = useText();
  const list = useMovable<DocumentRecord>(binnedDocumentPages());
  // The ids follow the rows at every drawing, so the picking is told when documents have left the
  // list.
  const { choice, bar } = usePicked(list.rows.map(({ id }) => id));
  // One `run` serves restoring and deleting, so `isBusy` tells the bar of either.
  const [isBusy, run] = useWork();
  return (
    <>
      <BinNote text={t('will_be_removed_documents')} />
      <PickBar
        {...bar}
        list={list}
        isBusy={isBusy}
        onRestore={() => run(() => list.moveOut('restore', choice.picked))}
        onDelete={() => run(() => list.moveOut('delete', choice.picked))}
      />
      <DocumentGrid list={list} choice={choice} emptyText={t('trash_is_empty')} />
    </>
  );
}
