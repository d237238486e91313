/*
 * Shows the motorway tickets of one vehicle at a time. `useChosenCar` picks that vehicle from the
 * fetched ones by the id kept under `CURRENT_VEHICLE`, and the band, both tabs and the buy button
 * work with the result. Another vehicle is chosen on a separate screen, which keeps the new id and
 * goes back, where the lookup finds it. A failed load gives a retry, and a user without vehicles
 * gets an introduction that leads to the same choosing screen.
 */
import { useCallback } from 'react';
import { Animated, View } from 'react-native';
import { Documents } from '#/app/services/appConfig';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { navigate } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { usePulse } from '#/ui/buttons/usePulse';
import { FormPage } from '#/ui/forms/FormPage';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { LoadFailure } from '#/ui/LoadFailure';
import { Text } from '#/ui/Text';
import { Tabs } from '#/ui/tabs/Tabs';
import { font, usePalette } from '#/ui/theme';
import { ChosenCar } from '../driving/CarBar';
import { PlusButton } from '../driving/PlusButton';
import { useChosenCar } from '../driving/useChosenCar';
import { CURRENT_VEHICLE, lookOf } from './currentVehicle';
import { EtollTicketsScreen } from './EtollTicketsScreen';
import { fetchVehicles, SCREEN_TYPE, useTollClient } from './requests';

/**
 * Serves the band and the introduction alike, because the screen it opens has both the list of
 * vehicles and the form for a new one.
 */
const chooseVehicle = () => navigate('EtollPersonalizeVehicle');

/** The current vehicle, its motorway tickets, and the button that buys one. */
export default function AllEtollScreen() {
  const t = useText();
  const client = useTollClient();
  // The loader has to stay the same function between drawings: `useChosenCar` builds its lookup
  // from it, and a new function would make a new lookup each time. Only another client changes it.
  const { car, isLoading, isFailed, reload } = useChosenCar(
    CURRENT_VEHICLE,
    useCallback(() => fetchVehicles(client), [client]),
  );

  // Stands before the early returns below, as hooks must run in the same order in every drawing.
  useGlobalData({
    campaignData: useFeatureCampaign({ type: campaignTypes.ETOLL, navigateTo: 'EtollCampaign' }),
    customGlobalData: [
      { label: t('regulation'), icon: 'file', onPress: () => void openAddress(Documents.RULE_ETOLL) },
    ],
  });

  // Has to come before the check for a missing car. After a failure `useChosenCar` reports no car
  // and no loading, so in the other order a failed request would show the introduction to someone
  // who has vehicles.
  if (isFailed) return <LoadFailure onRetry={reload} />;
  // An unknown kept id falls back to the first vehicle, so having no car after loading means that
  // the list had no rows.
  if (!car && !isLoading) return <Introduction />;

  // Every return to the screen finds the vehicle anew, and with it the tickets.
  const tickets = (screenType: (typeof SCREEN_TYPE)[keyof typeof SCREEN_TYPE]) =>
    car && <EtollTicketsScreen vehicle={car} screenType={screenType} />;
  // During the lookup `car` is undefined: the band shows its spinner and not the empty plate, the
  // tabs have no content, and the buy button is absent. No ticket can be bought for a vehicle that
  // is still uncertain.
  return (
    <View style={GlobalStyles.viewRoot}>
      <ChosenCar
        label={t('vehicle')}
        isLoading={isLoading}
        {...(car ? lookOf(car) : { plate: '' })}
        action={t('change')}
        onPress={chooseVehicle}
      />
      <Tabs
        pages={[
          { name: 'EtollActive', label: t('fundraising__active'), content: tickets(SCREEN_TYPE.ACTIVE) },
          { name: 'EtollHistory', label: t('history'), content: tickets(SCREEN_TYPE.HISTORY) },
        ]}
      />
      {car && <PlusButton label="Kup bilet" onPress={() => navigate('EtollBuyTicket', { vehicle: car })} />}
    </View>
  );
}

/**
 * Takes the place of the whole screen, tabs included, until there is a first vehicle.
 */
function Introduction() {
  const t = useText();
  const { neutral, primary } = usePalette();
  const pulse = usePulse(1.04);
  const text = { color: neutral.darkGray, textAlign: 'center' } as const;
  return (
    <FormPage contentContainerStyle={{ justifyContent: 'center', gap: 16, paddingHorizontal: 30 }}>
      <SvgIcon name="etoll" size={96} color={primary.main} style={{ alignSelf: 'center' }} />
      <Text style={[font(18, 'medium'), text]}>{t('etoll_intro_text')}</Text>
      <Text style={[font(14), text]}>{t('etoll_intro_text_down')}</Text>
      <Animated.View style={pulse}>
        <ButtonNext inverted label={t('add_vehicle')} onPress={chooseVehicle} />
      </Animated.View>
    </FormPage>
  );
}
