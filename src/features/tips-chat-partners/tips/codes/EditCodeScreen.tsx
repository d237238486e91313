/*
 * Changes an existing code and can preview it before it is saved. The edits start from the code in
 * the route's params and are kept here, while CodeForm adds the photo at save time. The preview is
 * fetched from the current edits and handed to FilePreviewModal.
 */
import { useState } from 'react';
import type { SavedFile } from '#/app/services/files';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { FilePreviewModal } from '../FilePreviewModal';
import { CODE } from '../questions';
import { fetchPreview, pictureOfCode, saveCode, sayWhyNoCode, type TipsCode } from '../requests';
import { CodeForm } from './CodeForm';

export default function EditCodeScreen({ companyId, qrData }: { companyId: number; qrData: TipsCode }) {
  const t = useText();
  const { navigate } = useNavigation();
  // Takes qrData only as the first value, so a later change of the param doesn't overwrite what
  // was typed.
  const [code, setCode] = useState(qrData);
  // Worked out once, so the address stays the same while the user types. PhotoPickBox remembers a
  // failed picture by its address and would try again if that changed.
  const [picture] = useState(() => pictureOfCode(qrData.id));
  const [preview, setPreview] = useState<SavedFile>();
  const [isPreparing, prepare] = useWork();

  // Sends the unsaved values without a newly picked photo. The button waits until the header and
  // bottom texts are both filled; if no file comes back, the modal stays closed and a toast tells
  // so.
  const showPreview = async () => {
    const file = await fetchPreview(companyId, code);
    if (file) setPreview(file);
    else toastText('incorrect_text', 'long');
  };

  return (
    <CodeForm
      presentPicture={picture}
      questions={CODE}
      values={code}
      onChange={(change) => setCode((before) => ({ ...before, ...change }))}
    >
      {(withPhoto) => (
        <>
          <ButtonNext
            label={t('see_preview')}
            disabled={!code.header_text || !code.bottom_text}
            isLoading={isPreparing}
            onPress={() => prepare(showPreview)}
          />
          <SaveButton
            label={t('save')}
            disabled={!areAnswered(CODE, code)}
            save={(form) => withPhoto((photo) => saveCode(form, companyId, tidied(CODE, code), photo))}
            success={{ label: t('changed_successfully'), content: t('qr_text_have_to_be_accepted') }}
            onSaved={() => navigate('MainDovrin', { companyId: undefined })}
            onRefused={sayWhyNoCode}
          />
          <FilePreviewModal file={preview} onClose={() => setPreview(undefined)} />
        </>
      )}
    </CodeForm>
  );
}
