/*
 * Collects the type, plate and country of a vehicle and sends them to be added. On success the id
 * from the answer is kept as the current vehicle, a toast appears and the screen closes, so a
 * screen that holds the form needs no callback. On failure the form stays open with its entries
 * and marks the plate. The countries come from the shared `Country` data, which is fetched on
 * opening if it is still empty.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Country } from '#/app/services/country';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useOpening } from '#/app/services/useOpening';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormRadio } from '#/ui/forms/FormRadio';
import { SelectField } from '#/ui/forms/SelectField';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { PlateField } from '../driving/PlateField';
import { categoryOf, iconOf, saveUserVehicleIdToStorage } from './currentVehicle';
import { addVehicle, PLATE_EXISTS, useTollClient, VEHICLE_TYPES } from './requests';

/**
 * Both the preselected country and the only item while no others are known, so a vehicle can be
 * added even if the countries never arrive.
 */
const POLAND = { value: 'PL', label: 'Polska' };

/**
 * Reads what `Country` holds at the moment of the call, which may be nothing yet.
 */
const knownCountries = () =>
  Country.getCountries().map(({ iso3166Code, nameOrigin }) => ({ value: iso3166Code, label: nameOrigin }));

/** Adds a vehicle, makes it the current one and closes its screen. */
export function VehicleForm() {
  const t = useText();
  const navigation = useNavigation();
  const client = useTollClient();
  const [isSending, save] = useSave();
  const [type, setType] = useState<number>(VEHICLE_TYPES.CAR);
  // Never begins with a blank, because `PlateField` strips those. Typing only blanks therefore
  // leaves it empty and the button disabled.
  const [plate, setPlate] = useState('');
  const [country, setCountry] = useState(POLAND.value);
  const [error, setError] = useState<string>();

  // The function itself is passed, not its result: React calls it for the first value.
  // `setCountries(knownCountries)` below works the same way, as an updater that reads the data
  // again after it has arrived.
  const [countries, setCountries] = useState(knownCountries);
  useOpening(() => {
    // Skipped when the countries are known already, from an earlier form for example.
    if (!countries.length) void Country.setDataFromApi('countries').then(() => setCountries(knownCountries));
  });

  // The plate is trimmed only here, since a blank at its end must survive while the user types on:
  // "WA 123 " is sent as "WA 123".
  const add = () =>
    save(
      (form) =>
        addVehicle(form, client, { plate_number: plate.trim(), country_of_registration: country, type }),
      ({ data }) => {
        // The id has to come from the answer, as the form knows none for a new vehicle.
        void saveUserVehicleIdToStorage(data);
        toastText('vehicle_add__success');
        navigation.goBack();
      },
      ({ code }) => {
        // Only `PLATE_EXISTS` has a text of its own, used both at the field and for `save`. With
        // another code the field falls back to its placeholder text as the hint, and `save` gets
        // the general message.
        const isKnown = code === PLATE_EXISTS;
        setError(t(isKnown ? 'registration_plate_already_exists' : 'registration_plate_number__placeholder'));
        return t(isKnown ? 'registration_plate_already_exists' : 'something_was_wrong');
      },
    );

  return (
    <>
      <VehicleTypeSelector currentSelect={type} onSelect={setType} />
      <PlateField
        label={t('registration_plate_number')}
        placeholder={t('registration_plate_number__placeholder')}
        value={plate}
        error={error}
        onChange={(typed) => {
          setPlate(typed);
          // The error belongs to the plate that was sent. Left in place, it would mark a changed
          // plate as wrong before it has been tried.
          setError(undefined);
        }}
      />
      <SelectField
        label={t('registration_country')}
        items={countries.length ? countries : [POLAND]}
        selectedValue={country}
        defaultValue={POLAND.value}
        onValueChange={setCountry}
      />
      <ButtonNext
        inverted
        label={t('add_vehicle')}
        disabled={!plate}
        isLoading={isSending}
        onPress={() => void add()}
      />
    </>
  );
}

/**
 * Offers a car and a motorcycle, with names and icons from the same mappings that the vehicle rows
 * and the ticket details use.
 */
function VehicleTypeSelector({
  currentSelect,
  onSelect,
}: {
  /**
   * Must equal one of the option values for an option to show as chosen; the form starts with the
   * car.
   */
  currentSelect: number;
  onSelect: (type: number) => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const options = [VEHICLE_TYPES.CAR, VEHICLE_TYPES.BIKE].map((value) => ({
    value,
    text: (
      <View style={styles.type}>
        <Text style={[font(16), { flex: 1, color: neutral.darkGray }]}>{t(categoryOf(value))}</Text>
        <SvgIcon name={iconOf(value)} size={32} color={primary.main} />
      </View>
    ),
  }));
  return (
    <FormRadio<number>
      label={t('vehicle_type')}
      data={options}
      value={currentSelect}
      onChange={onSelect}
      style={styles.option}
    />
  );
}

const styles = StyleSheet.create({
  option: { width: '100%', paddingVertical: 6 },
  type: { flex: 1, flexDirection: 'row', alignItems: 'center', marginStart: 15 },
});
