/*
 * Passes the application id to the shared handler and, once the lender accepts, replaces this
 * screen with the offers.
 */
import { useNavigation } from '#/app/services/navigation';
import { NewLoanHandler } from '../NewLoanHandler';
import type { ApplicationId } from '../requests';

export default function AasaNewLoanHandlerScreen({ id }: { id: ApplicationId }) {
  const { replace } = useNavigation();
  return <NewLoanHandler provider="aasa" id={id} onAccepted={() => replace('AasaLoanOffers', { id })} />;
}
