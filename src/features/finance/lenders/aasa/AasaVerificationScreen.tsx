/*
 * Ends the Aasa path with a success display whose press leads on to 'HomeLoan'.
 */
import { navigate } from '#/app/services/navigation';
import { LoanStatusDisplay } from '../../loans/LoanStatusDisplay';
import { LenderPage } from '../LenderPage';

export default function AasaVerificationScreen() {
  return (
    <LenderPage provider="aasa">
      <LoanStatusDisplay type="success" onPress={() => navigate('HomeLoan')} />
    </LenderPage>
  );
}
