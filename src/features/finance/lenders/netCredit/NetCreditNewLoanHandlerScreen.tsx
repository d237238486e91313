/*
 * Follows one application by its id and, once it is accepted, puts the result screen in place of
 * this one.
 */
import { useNavigation } from '#/app/services/navigation';
import { NewLoanHandler } from '../NewLoanHandler';
import type { ApplicationId } from '../requests';

export default function NetCreditNewLoanHandlerScreen({ id }: { id: ApplicationId }) {
  const { replace } = useNavigation();
  return <NewLoanHandler provider="netcredit" id={id} onAccepted={() => replace('NetCreditResult')} />;
}
