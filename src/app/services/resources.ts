import { APIEndpoints } from './appConfig';
import { Common } from './common';
import { APINames, DataSource } from './dataSource';
import { ObjectStorage, registry } from './storage';

type Balances = Record<string, string | number>;

/** What pays in a currency: that one, or the first that the wallet holds. */
export const payingCurrency = (balances: Balances, currency: string): string =>
  currency in balances ? currency : (Object.keys(balances)[0] ?? currency);

export const payingBalance = (balances: Balances, currency = 'PLN'): string | number | undefined =>
  balances[payingCurrency(balances, currency)];

const KEY = 'availableResources';

/** Balances by currency, as last heard from the operator. */
class ResourcesContainer {
  private asked = 0;
  private answered = 0;

  constructor(private readonly name: string) {}

  /** An answer asked for before a payment never replaces a newer one, though it may come later. */
  get(onSuccess?: (balances: Balances) => void, onError?: (error: Error) => void) {
    const order = ++this.asked;
    return DataSource.use(this.name).read<Balances>(
      APIEndpoints.availableResourcesGet,
      {},
      {
        onStatus200: ({ data }) => {
          if (!data) throw new Error('There are no balances');
          if (order < this.answered) return;
          this.answered = order;
          this.setToObjectStorage(data);
          onSuccess?.(data);
        },
        onError,
      },
    );
  }

  getFromObjectStorage = (): Balances | undefined => ObjectStorage.use(this.name).getItem(KEY);
  setToObjectStorage = (balances: Balances) => ObjectStorage.use(this.name).setItem(KEY, balances);

  /** The home currency first, the others by their code. */
  getSortedByMonetaryUnit(unit: string | undefined): Balances {
    const sorted = Common.sortObjectByProperty(this.getFromObjectStorage() ?? {});
    return unit && unit in sorted ? { [unit]: sorted[unit], ...sorted } : sorted;
  }
}

/** How much is new in each area. */
export type NewByArea = Record<
  'all' | 'availableResources' | 'bills' | 'card' | 'eLaw' | 'loan' | 'transfers' | 'wallet',
  number
>;

interface UnreadAnswer {
  data: { unread: { firebase_notification: number } };
}

/** Asks for the counters of what is new, per area and for the message centre. */
class NotificationContainer {
  constructor(private readonly name: string) {}

  checkNotifications = (onSuccess?: (counters: NewByArea) => void, onError?: (error: Error) => void) =>
    DataSource.use(this.name).read<NewByArea>(
      APIEndpoints.notificationsCheck,
      {},
      { onStatus200: ({ data }) => data && onSuccess?.(data), onError },
    );

  checkUnreadNotifications = (onSuccess?: (answer: UnreadAnswer) => void, onError?: (error: Error) => void) =>
    DataSource.use(APINames.CM).read<UnreadAnswer>(
      APIEndpoints.notificationsUnreadCheck,
      {},
      { onStatus200: ({ data }) => onSuccess?.(data), onError },
    );
}

const COMPLAINT = 'The Container name is required!';
export const AvailableResources = registry((name) => new ResourcesContainer(name), COMPLAINT);
export const Notification = registry((name) => new NotificationContainer(name), COMPLAINT);
