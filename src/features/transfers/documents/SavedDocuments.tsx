/*
 * Shows the saved documents that match a phrase and lets the user pick some and throw them away.
 * The rows of one list feed the picking, the bar and the grid, so all of them speak of the same
 * documents. The add button merely opens the menu; its state is kept here because button and menu
 * both set it.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { AddAttachmentButton } from '../add/AddAttachmentButton';
import { AddAttachmentModal } from '../add/AddAttachmentModal';
import { PickBar } from '../bills/PickBar';
import { usePicked } from '../bills/usePicked';
import { useShelf } from '../bills/useShelf';
import { DocumentGrid } from './DocumentGrid';
import type { DocumentRecord } from './requests';

/** The documents that the user keeps, and the button that adds one. */
export function SavedDocuments({
  phrase,
  canAdd = true,
  isMainView = false,
}: {
  /**
   * Empty when nothing is searched for: an empty list then says `no_bills`, otherwise
   * `more__nothing_found`.
   */
  phrase: string;
  /**
   * False takes away the button alone; the list and the picking stay.
   */
  canAdd?: boolean;
  /** It is the inbox's tab in front, so the walkthrough can show its button. */
  isMainView?: boolean;
}) {
  const t = useText();
  const navigation = useNavigation();
  const { list, refusal } = useShelf<DocumentRecord>('documentsApi', phrase);
  const { choice, bar } = usePicked(list.rows.map(({ id }) => id));
  const [isBusy, run] = useWork();
  const [isMenuOpen, setIsMenuOpen] = useState(false);

  // Elsewhere than in the front tab there is no step, so the button isn't offered to the
  // walkthrough from there.
  const step = isMainView
    ? { name: 'add_button', order: 2, text: t('tutorial__bills__add_button') }
    : undefined;
  return (
    <>
      <PickBar
        {...bar}
        list={list}
        title={t('bills')}
        isBusy={isBusy}
        onOpenBin={() => navigation.navigate('TrashDocumentsAll')}
        onDelete={() => run(() => list.moveOut('trash', choice.picked))}
      />
      <DocumentGrid list={list} choice={choice} emptyText={t(phrase ? 'more__nothing_found' : 'no_bills')} />
      {canAdd && !list.isLoading && (
        <AddAttachmentButton setShowModal={setIsMenuOpen} navigation={navigation} step={step} />
      )}
      <AddAttachmentModal showModal={isMenuOpen} setShowModal={setIsMenuOpen} />
      {refusal}
    </>
  );
}
