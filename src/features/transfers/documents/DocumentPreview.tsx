/*
 * Downloads a document's file and shows it, or says that its type is unsupported. The latter also
 * appears when `data` is false; undefined details don't hold the download back.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { useText } from '#/i18n';
import { FileView } from '#/ui/FileView';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { type DocumentKind, mediaType } from './kind';
import { type DocumentDetails, downloadDocument } from './requests';

export interface Previewed {
  path: string;
  fileName: string;
  fileType?: DocumentKind;
  /** False: the service shows no such document. */
  data?: DocumentDetails | false;
}

/** A document's file. */
export function DocumentPreview({ path, fileName, fileType, data }: Previewed) {
  const t = useText();
  // Memoised so that the loader changes only with the file it is for. Without a known type it asks
  // for nothing, as no media type could be given.
  const load = useCallback(
    async () => fileType && downloadDocument(path, fileName, mediaType(fileType, fileName)),
    [path, fileName, fileType],
  );
  return (
    <View style={{ flex: 1, marginTop: 10 }}>
      {fileType && data !== false ? (
        <Loaded once load={load} failureText={t('something_was_wrong')}>
          {(file) => <FileView file={file} />}
        </Loaded>
      ) : (
        <ListIndicator show={false} text={t('unsupported_file_type')} />
      )}
    </View>
  );
}
