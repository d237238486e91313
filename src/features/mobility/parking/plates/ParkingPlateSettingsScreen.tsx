/*
 * Lists the cars that the user has saved with the ticket operator. A press keeps the car as the
 * chosen one and opens the parking screen, a swipe leads to deleting it, and a button leads to
 * adding another. Deletion goes through three states of the screen: the car in question, whether
 * the user is being asked, and whether the request is under way.
 */
import { useCallback, useState } from 'react';
import { Animated, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { showUnknown, toast, toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { useLoadedList } from '#/ui/Loaded';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { useEntrance } from '#/ui/motion';
import { RefreshList } from '#/ui/RefreshList';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { CarRow } from '../../driving/CarBar';
import { LIST_UNDER_BUTTON, PlusButton } from '../../driving/PlusButton';
import { useTicketClient } from '../../ticketOperator/client';
import { deletePlate, fetchPlates, type LicensePlate } from '../requests';
import { setPlate } from './chosenPlate';

/** The user's cars: one is chosen by a press, or deleted by a swipe. */
export default function ParkingPlateSettingsScreen() {
  const t = useText();
  const client = useTicketClient();
  const load = useCallback(async () => {
    const plates = await fetchPlates(client);
    // Null stands for an account without plates and becomes an empty list. Undefined is passed on
    // as it is, so that a missing answer isn't taken for "no cars".
    return plates === null ? [] : plates;
  }, [client]);
  const list = useLoadedList(load);
  // Remembers which car the modal is about, because the modal belongs to the screen and not to a
  // row. It stays set after the modal closes; isAsking alone governs whether the question is
  // shown.
  const [unwanted, setUnwanted] = useState<LicensePlate>();
  const [isAsking, setIsAsking] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);

  // The overlay covers the screen until the outcome is known, and is taken away before any notice
  // appears. A car with a running ticket gets its own message, and an unknown outcome is told
  // apart from a refusal.
  const remove = async ({ id }: LicensePlate) => {
    setIsDeleting(true);
    const outcome = await deletePlate(client, id);
    setIsDeleting(false);
    if (outcome === 'inUse') toast('Podana rejestracja ma aktywny bilet!');
    else if (outcome === 'refused') toastText('something_was_wrong');
    else if (outcome === 'unknown') showUnknown();
  };

  return (
    <View style={GlobalStyles.viewRoot}>
      <RefreshList
        list={list}
        rowKey={({ id }) => id}
        emptyText="Nie masz jeszcze żadnych zapisanych rejestracji"
        contentContainerStyle={LIST_UNDER_BUTTON}
        renderRow={(plate) => (
          <ParkingPlateRow
            plate={plate}
            onDelete={() => {
              setUnwanted(plate);
              setIsAsking(true);
            }}
          />
        )}
      />
      <PlusButton label="Dodaj samochód" onPress={() => navigate('ParkingAddPlate')} />
      {isDeleting && <LoadingOverlay />}
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        label={t('attention')}
        content="Czy na pewno chcesz usunąć rejestrację?"
        onConfirmLabel={t('delete')}
        onConfirm={() => unwanted && void remove(unwanted)}
      />
    </View>
  );
}

/**
 * A component of its own because useEntrance is a hook: each row needs its own animation, and
 * hooks can't be called inside renderRow.
 */
function ParkingPlateRow({ plate, onDelete }: { plate: LicensePlate; onDelete: () => void }) {
  const t = useText();
  const entrance = useEntrance({ y: 40 }, 1000);
  const choose = () => {
    // Only the id is stored. The screen changes at once, without waiting for the storage.
    void setPlate(plate);
    navigate('Parking');
  };
  return (
    <Animated.View style={entrance}>
      <SwipeRow
        width={55}
        action={(close) => (
          <SwipeRowAction
            rightIcon="trash-alt"
            rightLabel={t('delete')}
            barStyles={{ paddingEnd: 1 }}
            onPress={() => {
              // The row closes before the question is asked, so it isn't left open if the user
              // decides against deleting.
              close();
              onDelete();
            }}
          />
        )}
      >
        <CarRow plate={plate.value} carType={plate.carType} carColor={plate.carColor} onPress={choose} />
      </SwipeRow>
    </Animated.View>
  );
}
