import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { NEW_CODE } from '../questions';
import { addCode } from '../requests';
import { refreshed } from '../rules';
import { SaveButton } from '../SaveButton';
import { CodeForm } from './CodeForm';

export default function AddNewCodeScreen({ companyId }: { companyId: number }) {
  const t = useText();
  const { navigate } = useNavigation();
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
          save={() => withPhoto((photo) => addCode(companyId, tidied(NEW_CODE, code).name, photo))}
          success={{ label: t('added_successfully') }}
          onSaved={() => navigate('MainDovrin', refreshed({ companyId }))}
        />
      )}
    </CodeForm>
  );
}
