import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { tellOpener, useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { FormPage } from '#/ui/forms/FormPage';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { registerPartner } from '../requests';
import { refreshed } from '../rules';

export default function DovrinPermissionScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const navigation = useNavigation();
  const [agrees, setAgrees] = useState(false);
  const [isBusy, run] = useWork();

  const register = async () => {
    if (!(await registerPartner())) return;
    tellOpener(navigation.state.key, refreshed());
    navigation.goBack();
  };

  return (
    <FormPage>
      <Text style={[styles.invitation, { color: neutral.black }]}>{t('twirlo_registration')}</Text>
      <AgreementRow content={t('dovrin_permission')} value={agrees} onChangeValue={setAgrees} />
      <ButtonNext
        inverted
        label={t('confirm')}
        disabled={!agrees}
        isLoading={isBusy}
        onPress={() => run(register)}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ invitation: { ...font(18), marginVertical: 20 } });
