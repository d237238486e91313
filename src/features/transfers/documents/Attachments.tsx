import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadFailure } from '#/ui/LoadFailure';
import { DocumentTile } from './DocumentTile';
import { type DocumentRecord, loadAttachments } from './requests';

/** The attachments of an operation, once its id is known, and anew with every `refresh`. */
export function useAttachments(operationId: number | string | undefined, refresh: unknown) {
  const [answer, setAnswer] = useState<{ records: DocumentRecord[] | undefined }>();
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    if (operationId === undefined) return;
    let isWanted = true;
    void loadAttachments(operationId).then((records) => isWanted && setAnswer({ records }));
    return () => {
      isWanted = false;
    };
  }, [operationId, refresh, attempt]);
  const reload = () => {
    setAnswer(undefined);
    setAttempt((before) => before + 1);
  };
  return { records: answer?.records, isLoading: !answer, reload };
}

/** Files that came with something. With `reload` they are an operation's, and can be deleted. */
export function Attachments({
  records,
  isLoading = false,
  reload,
}: {
  /** Nothing when they couldn't be loaded. */
  records: DocumentRecord[] | undefined;
  isLoading?: boolean;
  reload?: () => void;
}) {
  const t = useText();
  if (isLoading) return <ListIndicator />;
  if (records?.length === 0 || (!records && !reload)) return null;
  return (
    <>
      <SectionLabel label={t('attachments')} />
      <View style={styles.grid}>
        {records?.map((record) => (
          <DocumentTile
            key={record.id}
            data={record}
            transation={Boolean(reload)}
            updateAttachments={reload}
          />
        ))}
      </View>
      {!records && reload && <LoadFailure onRetry={reload} />}
    </>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -6 } });
