/*
 * Adds a car to the user's account with the ticket operator from a plate number, a type and a
 * colour. The button sends them through useSave, whose callbacks record the result and open a
 * modal. After a success, confirming the modal leads on to the list of cars; after a refusal it
 * empties the plate field for another try, while the chosen look stays.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { recordAction } from '#/app/services/userActions';
import { useSave } from '#/app/services/useSave';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { PlateField } from '../../driving/PlateField';
import { useTicketClient } from '../../ticketOperator/client';
import { addPlate } from '../requests';
import { CarTypeColorPicker, FIRST_LOOK } from './CarTypeColorPicker';

const textOf = (isAdded: boolean) =>
  isAdded ? 'Udało się dodać rejestrację!' : 'Rejestracja nieprawidłowa, lub już istnieje';

export default function ParkingAddPlateScreen() {
  const navigation = useNavigation();
  const client = useTicketClient();
  const [look, setLook] = useState(FIRST_LOOK);
  const [plate, setPlate] = useState('');
  const [isSending, save] = useSave();
  const [isAdded, setIsAdded] = useState(false);
  // Kept apart from isAdded, so the modal's text and action don't change while it is being closed.
  const [isTelling, setIsTelling] = useState(false);

  const tell = (isNew: boolean) => {
    setIsAdded(isNew);
    setIsTelling(true);
    // Uses the argument, since isAdded still has its old value until the next render.
    return textOf(isNew);
  };
  const add = () => {
    recordAction('PARKING', 'AddPlateClick');
    return save(
      (form) => addPlate(form, client, { licensePlateValue: plate.trim(), ...look }),
      () => tell(true),
      () => tell(false),
    );
  };
  // The way back from the cars leads to the parking, not to a form that is done.
  const showCars = () => {
    navigation.goBack();
    navigation.navigate('ParkingPlateSettings');
  };

  return (
    <FormPage>
      <CarTypeColorPicker {...look} onChange={(change) => setLook((before) => ({ ...before, ...change }))} />
      <PlateField label="Numer rejestracyjny" placeholder="SK123456" value={plate} onChange={setPlate} />
      <ButtonNext inverted label="Dodaj" disabled={!plate} isLoading={isSending} onPress={() => void add()} />
      <InfoModal
        isVisible={isTelling}
        setIsVisible={setIsTelling}
        isSuccess={isAdded}
        label={textOf(isAdded)}
        onConfirm={isAdded ? showCars : () => setPlate('')}
      />
    </FormPage>
  );
}
