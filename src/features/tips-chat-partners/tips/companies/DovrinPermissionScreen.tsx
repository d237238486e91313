/*
 * Asks for consent and then registers the user as a partner. Success resets navigation to the
 * panel alone, so this form isn't among the routes given. A refusal is told by a toast, with its
 * own text when the code is INCOMPLETE.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { FormPage } from '#/ui/forms/FormPage';
import { SaveButton } from '#/ui/forms/SaveButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { INCOMPLETE, registerPartner } from '../requests';

export default function DovrinPermissionScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const { reset } = useNavigation();
  // Consent starts as not given, and the button stays disabled until the row is switched on.
  const [agrees, setAgrees] = useState(false);

  return (
    <FormPage>
      <Text style={[styles.invitation, { color: neutral.black }]}>{t('twirlo_registration')}</Text>
      <AgreementRow content={t('dovrin_permission')} value={agrees} onChangeValue={setAgrees} />
      <SaveButton
        label={t('confirm')}
        disabled={!agrees}
        save={registerPartner}
        onSaved={() => reset([{ name: 'MainDovrin' }])}
        onRefused={({ code }) =>
          toastText(code === INCOMPLETE ? 'you_dont_have_companies' : 'something_was_wrong', 'long')
        }
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ invitation: { ...font(18), marginVertical: 20 } });
