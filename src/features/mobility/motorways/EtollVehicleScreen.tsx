/*
 * Gives the vehicle form a page of its own, without the list of vehicles.
 */
import { FormPage } from '#/ui/forms/FormPage';
import { VehicleForm } from './VehicleForm';

export default function EtollVehicleScreen() {
  return (
    <FormPage>
      <VehicleForm />
    </FormPage>
  );
}
