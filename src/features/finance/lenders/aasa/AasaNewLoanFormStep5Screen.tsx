/*
 * Closes the application with the lender's consents. ConsentsStep loads them and gets all the
 * steps with a way to their answers, while this screen decides only how the checklist is drawn: as
 * grouped agreements with a declaration below.
 */
import { StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { ConsentsStep } from '../consents/ConsentsStep';
import { LoanAgreementsGroupedList } from '../consents/LoanAgreementsGroupedList';
import { loadAasaConsents } from '../requests';
import { aasaAnswers, aasaSteps } from './steps';

export default function AasaNewLoanFormStep5Screen() {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <ConsentsStep provider="aasa" load={loadAasaConsents} steps={aasaSteps} answers={aasaAnswers}>
      {(checklist) => (
        <>
          <LoanAgreementsGroupedList {...checklist} />
          <Text style={[styles.declaration, { color: neutral.infoGray }]}>{t('aasa_agreements_text')}</Text>
        </>
      )}
    </ConsentsStep>
  );
}

const styles = StyleSheet.create({ declaration: { ...font(13), marginTop: 20 } });
