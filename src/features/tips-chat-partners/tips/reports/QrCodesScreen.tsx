/*
 * Fetches one PDF with the QR codes of the given list and hands it to the view that shares it.
 */
import { useCallback } from 'react';
import { useText } from '#/i18n';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { fetchQrSheet, type TipsCode } from '../requests';
import { SharedPdf } from './SharedPdf';

export default function QrCodesScreen({
  companyId,
  currentCodes,
}: {
  companyId: number;
  currentCodes: TipsCode[];
}) {
  const t = useText();
  // Keeps its identity while the company and the array stay the same.
  const load = useCallback(() => fetchQrSheet(companyId, currentCodes), [companyId, currentCodes]);
  // An empty list ends here, before `Loaded` is rendered with the request.
  if (!currentCodes.length) return <ListIndicator show={false} text={t('no_codes')} />;
  return (
    <Loaded once load={load} waiting={<ListIndicator />} failureText={t('document_share_failure')}>
      {(file) => <SharedPdf file={file} />}
    </Loaded>
  );
}
