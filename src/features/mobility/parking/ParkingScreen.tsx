/*
 * Shows the car chosen for parking, the history and the active tickets, and starts the purchase of
 * a new one. The plates load through `useChosenCar`, whose car, loading and failure states decide
 * what the car bar offers and whether the buy button is there. A press on that button waits out a
 * burst, checks that no ticket is running and only then opens the purchase; otherwise one of two
 * dialogs or a failure notice appears.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { type Cancel, clock } from '#/app/services/clock';
import { useFeatureCampaign } from '#/app/services/globalData';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { showFailure, toastText, toastUntil } from '#/app/services/notices';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { Text } from '#/ui/Text';
import { Tabs } from '#/ui/tabs/Tabs';
import { font, usePalette } from '#/ui/theme';
import { ChosenCar } from '../driving/CarBar';
import { PlusButton } from '../driving/PlusButton';
import { useChosenCar } from '../driving/useChosenCar';
import { useTicketClient, useTicketMode } from '../ticketOperator/client';
import { TicketRegulationsGate } from '../ticketOperator/TicketRegulationsGate';
import { ALREADY_PARKING, fetchActiveParkingTicket } from './activeTicket';
import { ParkingActiveTicketsScreen, ParkingHistoryScreen } from './ParkingTabs';
import { CHOSEN_PLATE } from './plates/chosenPlate';
import { fetchPlates } from './requests';

/** A burst of presses is one. */
const LAST_PRESS_AFTER = 1000;

/** The user's car and tickets, and the button that buys one. */
export default function ParkingScreen() {
  const t = useText();
  const { amount } = usePalette();
  const navigation = useNavigation();
  const client = useTicketClient();
  // Puts a test version banner above the car.
  const isTrial = useTicketMode() === 'DEV';
  const campaignData = useFeatureCampaign({
    type: campaignTypes.PARKING,
    promotion: campaignTypes.PARKING_PROMOTION,
    navigateTo: 'ParkingCampaign',
  });

  const [needsPlate, setNeedsPlate] = useState(false);
  const [isParking, setIsParking] = useState(false);
  // `null` from `fetchPlates` opens the dialog that asks for a plate and then counts as an empty
  // list, so it isn't taken for a failure. Other results pass unchanged.
  const load = useCallback(async () => {
    const plates = await fetchPlates(client);
    if (plates === null) setNeedsPlate(true);
    return plates === null ? [] : plates;
  }, [client]);
  const { car, isLoading, isFailed, reload } = useChosenCar(CHOSEN_PLATE, load);
  // In an effect, so the notice comes when the failure does and not with each render.
  useEffect(() => {
    if (isFailed) toastText('something_was_wrong');
  }, [isFailed]);

  const addPlate = () => {
    recordAction('PARKING', 'AddPlateSettingsClick');
    navigation.navigate('ParkingAddPlate');
  };
  const changePlate = () => {
    recordAction('PARKING', 'PlateSettingsClick');
    navigation.navigate('ParkingPlateSettings');
  };

  // Calls off the purchase under way. A ref, because it must outlast renders and changing it
  // needn't cause one.
  const giveUp = useRef<Cancel>(undefined);
  // The inner function runs when the screen loses focus. It reads the ref only then, and so calls
  // off the latest press rather than the one known when focus came.
  useFocus(() => () => giveUp.current?.());
  const startPurchase = () => {
    // Each press cancels the one before and starts the wait again: presses at 0, 400 and 800 ms
    // lead to one check, at 1800 ms.
    giveUp.current?.();
    // Cancelling the timer can't stop a check that has already begun. The flag lets its late
    // answer be dropped, so that it doesn't navigate or open a dialog after the user has left or
    // pressed again.
    let isWanted = true;
    const cancel = clock.after(LAST_PRESS_AFTER, async () => {
      // The button is hidden while plates load or after they fail, so a missing car here means
      // that there is no plate to use.
      if (!car) return setNeedsPlate(true);
      const active = await toastUntil('Poczekaj chwilę...', fetchActiveParkingTicket(client));
      if (!isWanted) return;
      // `null` is a definite "no ticket runs" and opens the purchase. A ticket opens the dialog
      // saying so. Anything else means that the check failed, and then nothing is bought on a
      // guess.
      if (active === null) navigation.navigate('ParkingBuyTicket', { userPlate: car });
      else if (active) setIsParking(true);
      else showFailure();
    });
    giveUp.current = () => {
      isWanted = false;
      cancel();
    };
  };

  // A car in hand goes first. Without one, a failed load offers a retry, since the user may well
  // have plates, and only otherwise does the bar offer to add one.
  const shown = car
    ? { ...car, plate: car.value, action: 'Zmień', onPress: changePlate }
    : isFailed
      ? { plate: '–', action: t('retry'), onPress: reload }
      : { plate: 'Brak', action: 'Dodaj', onPress: addPlate };

  return (
    <View style={GlobalStyles.viewRoot}>
      <TicketRegulationsGate routeName="Parking" campaignData={campaignData} />
      {isTrial && (
        <Text style={[font(20, 'semiBold'), { color: amount.out, textAlign: 'center' }]}>WERSJA TESTOWA</Text>
      )}
      <ChosenCar label="Samochód" isLoading={isLoading} {...shown} />
      <Tabs
        pages={[
          { name: 'ParkingHistory', label: t('history'), content: <ParkingHistoryScreen /> },
          { name: 'ParkingFavorites', label: 'Aktywne', content: <ParkingActiveTicketsScreen /> },
        ]}
      />
      {!isLoading && !isFailed && <PlusButton label="Kup bilet" onPress={startPurchase} />}
      <ConfirmModal
        isVisible={needsPlate}
        setIsVisible={setNeedsPlate}
        label="Uwaga"
        content="Aby móc zakupić bilet, najpierw dodaj nową rejestrację"
        onConfirmLabel="Dodaj"
        onConfirm={addPlate}
      />
      <ConfirmModal
        isVisible={isParking}
        setIsVisible={setIsParking}
        label="Uwaga"
        content={ALREADY_PARKING.text}
        onConfirmLabel="Rozumiem"
        hideCancelButton
      />
    </View>
  );
}
