/*
 * Loads a document's details by id and shows them in one tab, with its file in another. The file
 * needs only the props, so its tab doesn't wait for the details. Paying passes both on to the
 * payment screen.
 */
import { useCallback } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { useLoaded } from '#/ui/Loaded';
import { LoadFailure } from '#/ui/LoadFailure';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { Tabs } from '#/ui/tabs/Tabs';
import { DocumentInformation } from './DocumentInformation';
import { DocumentPreview } from './DocumentPreview';
import { documentKind } from './kind';
import { type DocumentDetails, loadDocument } from './requests';

interface Props {
  id: number;
  path: string;
  fileName: string;
  type?: string | null;
  fileExtension?: string | null;
  name?: string;
  date?: string;
}

/** A document or an attachment: what is known of it, and its file. */
export default function DocumentViewScreen({ id, path, fileName, type, fileExtension }: Props) {
  const t = useText();
  const { navigate } = useNavigation();
  const load = useCallback(() => loadDocument(id), [id]);
  const { data, isFailed, isReloading, reload } = useLoaded(load);
  // `data` goes along in all its states: undefined while unknown, false when there is no such
  // document, which keeps the preview from loading the file.
  const file = { path, fileName, fileType: documentKind(type, fileExtension), data };
  // Spreading `file` gives the payment screen what its preview tab needs; the rest fills in the
  // transfer from the bill.
  const pay = (bill: DocumentDetails) =>
    navigate('DocumentPay', {
      ...file,
      document: true,
      documentId: id,
      title: bill.transfer_title,
      amountOperation: bill.transfer_amount,
      recipient: bill.recipient_name,
      address: bill.recipient_address,
      accountNumber: bill.recipient_account_number,
    });

  // Details already at hand win over a failed reload. A false answer counts as a failure with its
  // own text, but gives way to the overlay while a retry is running.
  const information = data ? (
    <DocumentInformation data={data} onPay={() => pay(data)} />
  ) : isFailed || (data === false && !isReloading) ? (
    <LoadFailure text={data === false ? t('something_was_wrong') : undefined} onRetry={reload} />
  ) : (
    <LoadingOverlay />
  );
  return (
    <Tabs
      pages={[
        { name: 'DocumentInformation', label: t('information'), content: information },
        { name: 'DocumentFullScreen', label: t('preview'), content: <DocumentPreview {...file} /> },
      ]}
    />
  );
}
