import { useCallback } from 'react';
import { FileView } from '#/ui/FileView';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { fetchVoucherPdf } from '../requests';

/** The voucher as it would be printed. `uuid` is its `id`. */
export default function ShowVoucherScreen({ uuid }: { uuid: string | number; title?: string }) {
  // Each preview takes the place of the one before among the app's files.
  const load = useCallback(() => fetchVoucherPdf(uuid, 'bon'), [uuid]);
  return (
    <Loaded once load={load} waiting={<ListIndicator />}>
      {(file) => <FileView file={file} />}
    </Loaded>
  );
}
