import type { Context } from 'hono';
import { z } from 'zod';
import { DAY } from '../../shared/clock';
import { NOT_FOUND, type Operator, Refusal, type Service } from '../../shared/http';
import { requireVerified } from '../../shared/operations';
import { numberedPage, paged } from '../../shared/paging';
import type { Account } from '../../shared/state';
import { byIds, type Item } from './records';

const KEPT_IN_BIN = 30 * DAY;

interface Shelf<Kept extends Item> {
  /** Those of all users. */
  items: () => Kept[];
  show: (item: Kept, context: Context) => object;
  /** The texts that a search looks through. */
  words: (item: Kept) => (string | undefined)[];
  /** Absent: all stand in the lists. */
  isListed?: (item: Kept) => boolean;
  /** What stands beside a page's rows. A `limit` of 0 asks for it alone, which anybody may. */
  about?: (account: Account) => object;
  onDeleted?: (item: Kept) => void;
}

/** "Źródło" is found by "zrodlo". */
const plain = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replace(/ł/g, 'l');

/** The list and the bin, which are the same for mail, replies and documents. Gives the ways to its items. */
export function shelf<Kept extends Item>(
  { clock }: Operator,
  service: Service,
  { items, show, words, isListed = () => true, about, onDeleted }: Shelf<Kept>,
) {
  const remove = (item: Kept) => {
    items().splice(items().indexOf(item), 1);
    onDeleted?.(item);
  };

  /** Newest first, and without what has been in the bin for too long. */
  const own = ({ uuid }: Account) => {
    const expired = items().filter(({ binnedAt }) => binnedAt && binnedAt <= clock.now() - KEPT_IN_BIN);
    expired.forEach(remove);
    return items()
      .filter(({ owner }) => owner === uuid)
      .sort((one, other) => other.at - one.at || other.id - one.id);
  };
  const listed = (account: Account) => own(account).filter((item) => isListed(item) && !item.binnedAt);
  const binned = (account: Account) => own(account).filter(({ binnedAt }) => binnedAt);

  service.user('/index', z.object({ ...paged, search: z.string().nullish() }), (request) => {
    const { account, body, context } = request;
    if (about && body.limit === 0) return { data: { data: [], ...about(account) } };
    requireVerified(account);
    const phrase = plain(body.search?.trim() ?? '');
    const found = listed(account).filter((item) => plain(words(item).join('\n')).includes(phrase));
    return { data: { ...numberedPage(request, found, (item) => show(item, context)), ...about?.(account) } };
  });

  service.user('/recycle-bin', z.object(paged), (request) => {
    const rows = binned(request.account);
    const size = request.body.limit || rows.length || 1;
    return { data: numberedPage(request, rows, (item) => show(item, request.context), { size }) };
  });

  const move = (path: string, from: typeof own, change: (item: Kept) => void) =>
    service.user(path, byIds, ({ account, body }) => {
      for (const item of from(account)) if (body.ids.includes(item.id)) change(item);
      return { status: 'ok' };
    });
  move('/trash', listed, (item) => void (item.binnedAt = clock.now()));
  move('/restore', binned, (item) => void delete item.binnedAt);
  move('/delete', binned, remove);

  const find = (account: Account, id: string | number): Kept => {
    const item = own(account).find((one) => one.id === Number(id));
    if (!item) throw new Refusal(NOT_FOUND);
    return item;
  };
  return { own, find, remove };
}
