import { useCallback, useState } from 'react';
import { settingsStorage } from '#/app/services/storage';
import { useLoadedList } from '#/ui/Loaded';

type Id = string | number;

/**
 * The car whose id is kept under `key`, else the first. It is looked up anew whenever the screen comes to the front,
 * and none is there until it is known: nobody may pay for the one before. Another `load` looks for other cars.
 */
export function useChosenCar<Car extends { id: Id }>(key: string, load: () => Promise<Car[] | undefined>) {
  const [{ keptId, isBusy }, setLook] = useState<{ keptId?: Id; isBusy: boolean }>({ isBusy: true });
  const look = useCallback(async () => {
    setLook({ isBusy: true });
    const [cars, kept] = await Promise.all([load(), settingsStorage.read<{ id?: Id }>(key)]);
    setLook({ keptId: kept?.id, isBusy: false });
    return cars;
  }, [key, load]);
  const { rows, isFailed, reload } = useLoadedList(look);
  const car: Car | undefined = rows.find(({ id }) => String(id) === String(keptId)) ?? rows[0];
  return {
    car: isBusy || isFailed ? undefined : car,
    isLoading: isBusy && !isFailed,
    isFailed,
    reload,
  };
}
