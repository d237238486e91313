import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ListIndicator } from '#/ui/ListIndicator';
import { useLoaded } from '#/ui/Loaded';
import { LoadFailure } from '#/ui/LoadFailure';
import { Settled } from '#/ui/Settled';
import { DocumentTile } from './DocumentTile';
import { type DocumentRecord, loadAttachments } from './requests';

/** The attachments of an operation, once its id is known. */
export function useAttachments(operationId: number | string | undefined) {
  const load = useCallback(
    async () => (operationId === undefined ? undefined : loadAttachments(operationId)),
    [operationId],
  );
  const { data: records, isFailed, reload: retry } = useLoaded(load);
  return { records, isLoading: !records && !isFailed, retry };
}

/** Files that came with something. With `retry` they are an operation's, and can be deleted. */
export function Attachments({
  records,
  isLoading = false,
  retry,
}: {
  /** Nothing when they couldn't be loaded. */
  records: DocumentRecord[] | undefined;
  isLoading?: boolean;
  retry?: () => void;
}) {
  const t = useText();
  if (isLoading) return <ListIndicator />;
  if (records?.length === 0 || (!records && !retry)) return null;
  return (
    <>
      <SectionLabel label={t('attachments')} />
      {/* Where one was deleted, the next takes its place under the finger. */}
      <Settled news={records?.map(({ id }) => id).join()} style={styles.grid}>
        {records?.map((record) => (
          <DocumentTile key={record.id} data={record} transation={Boolean(retry)} />
        ))}
      </Settled>
      {!records && retry && <LoadFailure onRetry={retry} />}
    </>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -6 } });
