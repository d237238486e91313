/*
 * Lists the user's vehicles with the form for a new one below them. Pressing a row keeps its id as
 * the current vehicle and goes back; the form does both by itself once it has added a vehicle. The
 * chosen vehicle isn't handed to the screen before, which looks it up by the kept id.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { FormPage } from '#/ui/forms/FormPage';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { EDGE_COLOR } from '#/ui/theme';
import { CarRow } from '../driving/CarBar';
import { lookOf, saveUserVehicleIdToStorage } from './currentVehicle';
import { fetchVehicles, useTollClient, type Vehicle } from './requests';
import { VehicleForm } from './VehicleForm';

/** One of the user's vehicles, or a new one, becomes the current one. */
export default function EtollPersonalizeVehicleScreen() {
  const t = useText();
  const navigation = useNavigation();
  const client = useTollClient();
  const load = useCallback(() => fetchVehicles(client), [client]);
  const choose = (vehicle: Vehicle) => {
    void saveUserVehicleIdToStorage(vehicle);
    navigation.goBack();
  };
  // The form is drawn together with the loaded list. With no vehicles a text stands in for the
  // rows and the form is still there, so the first vehicle can be added here.
  return (
    <Loaded load={load}>
      {(vehicles) => (
        <FormPage>
          <View style={styles.vehicles}>
            {vehicles.length === 0 && <ListIndicator show={false} text={t('etoll__no_vehicles')} />}
            {vehicles.map((vehicle) => (
              <CarRow key={vehicle.id} {...lookOf(vehicle)} onPress={() => choose(vehicle)} />
            ))}
          </View>
          <VehicleForm />
        </FormPage>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  vehicles: { paddingVertical: 12, marginBottom: 8, borderBottomWidth: 1, borderColor: EDGE_COLOR },
});
