/*
 * Confirms that the request was sent; its button goes to HomeLoan, not to the form.
 */
import { navigate } from '#/app/services/navigation';
import { Outcome } from './Outcome';

export default function NetCreditResultScreen() {
  return (
    <Outcome
      icon="successInfo"
      text="your_request_sent"
      button="go_back"
      onPress={() => navigate('HomeLoan')}
    />
  );
}
