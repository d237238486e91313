/*
 * Collects the name and photo of a new code for one company. The name lives here while CodeForm
 * holds the photo, which withPhoto hands to addCode only when the save runs. A successful save
 * leads to the panel with the same companyId.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { NEW_CODE } from '../questions';
import { addCode, sayWhyNoCode } from '../requests';
import { CodeForm } from './CodeForm';

export default function AddNewCodeScreen({ companyId }: { companyId: number }) {
  const t = useText();
  const { navigate } = useNavigation();
  // Holds the text as typed; tidied is applied only on the way to addCode.
  const [code, setCode] = useState({ name: '' });
  return (
    <CodeForm
      questions={NEW_CODE}
      values={code}
      onChange={(change) => setCode((before) => ({ ...before, ...change }))}
    >
      {(withPhoto) => (
        <SaveButton
          label={t('add')}
          disabled={!areAnswered(NEW_CODE, code)}
          save={(form) => withPhoto((photo) => addCode(form, companyId, tidied(NEW_CODE, code).name, photo))}
          success={{ label: t('added_successfully') }}
          onSaved={() => navigate('MainDovrin', { companyId })}
          onRefused={sayWhyNoCode}
        />
      )}
    </CodeForm>
  );
}
