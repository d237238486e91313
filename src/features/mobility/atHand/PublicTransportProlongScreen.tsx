import { FormPage } from '#/ui/forms/FormPage';
import { TicketsAtHand } from './TicketsAtHand';

/** No carrier makes a ticket last longer: who rides on buys it again. */
export default function PublicTransportProlongScreen() {
  return (
    <FormPage tabIndex={0}>
      <TicketsAtHand />
    </FormPage>
  );
}
