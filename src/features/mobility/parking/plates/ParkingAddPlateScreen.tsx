import { useState } from 'react';
import { useForm } from '#/app/services/changes';
import { useNavigation } from '#/app/services/navigation';
import { showUnknown } from '#/app/services/notices';
import { recordAction } from '#/app/services/userActions';
import { useWork } from '#/app/services/useWork';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { PlateField } from '../../driving/PlateField';
import { useTicketClient } from '../../ticketOperator/client';
import { addPlate } from '../requests';
import { CarTypeColorPicker, FIRST_LOOK } from './CarTypeColorPicker';

export default function ParkingAddPlateScreen() {
  const navigation = useNavigation();
  const client = useTicketClient();
  const [look, setLook] = useState(FIRST_LOOK);
  const [plate, setPlate] = useState('');
  const [isSending, run] = useWork();
  const form = useForm();
  const [isAdded, setIsAdded] = useState(false);
  const [isTelling, setIsTelling] = useState(false);

  const add = () =>
    run(async () => {
      recordAction('PARKING', 'AddPlateClick');
      const outcome = await addPlate(form, client, { licensePlateValue: plate.trim(), ...look });
      if (outcome === 'unknown') return showUnknown();
      setIsAdded(outcome === 'added');
      setIsTelling(true);
    });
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
        label={isAdded ? 'Udało się dodać rejestrację!' : 'Rejestracja nieprawidłowa, lub już istnieje'}
        onConfirm={isAdded ? showCars : () => setPlate('')}
      />
    </FormPage>
  );
}
