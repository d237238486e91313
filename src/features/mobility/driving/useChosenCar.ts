import { useState } from 'react';
import { settingsStorage } from '#/app/services/storage';
import { useFocusList } from '#/ui/useFocusLoad';

type Id = string | number;

/** The car whose id is kept under `key`, else the first. It is looked up anew whenever the screen comes to the front. */
export function useChosenCar<Car extends { id: Id }>(key: string, load: () => Promise<Car[] | undefined>) {
  const [keptId, setKeptId] = useState<Id>();
  const { rows, isBusy, isFailed, reload } = useFocusList(async () => {
    const [cars, kept] = await Promise.all([load(), settingsStorage.read<{ id?: Id }>(key)]);
    setKeptId(kept?.id);
    return cars;
  });
  const car: Car | undefined = rows.find(({ id }) => String(id) === String(keptId)) ?? rows[0];
  return { car: isBusy ? undefined : car, isLoading: isBusy, isFailed: isFailed && !isBusy, reload };
}
