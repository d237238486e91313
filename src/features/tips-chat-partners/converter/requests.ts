import { APINames, DataSource } from '#/app/services/dataSource';
import { type Rate, readRate } from './convert';

export interface Rates {
  /** The day for which they hold. */
  date: string;
  /** By currency. The first is the one in which all are counted. */
  rates: Record<string, Rate>;
}

interface Answer {
  data?: { date: string; rates?: { currency: string; rate: string }[] };
}

export async function loadRates(): Promise<Rates | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<Answer>('/wallet/exchange-rates/index');
  const table = answer?.status === 200 ? answer.data?.data : undefined;
  const known = (table?.rates ?? [])
    .map(({ currency, rate }) => [currency, readRate(rate)] as const)
    .filter(([currency, rate]) => currency && rate > 0);
  return table && known.length > 1 ? { date: table.date, rates: Object.fromEntries(known) } : undefined;
}
