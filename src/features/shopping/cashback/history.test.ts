/*
 * Checks the two list functions of `history` on small inputs: where headings stand, and which
 * configuration entries count as limits.
 */
import { limitsIn, withHeadings } from './history';

test('a heading stands at every change of status, also of one that came before', () => {
  const events = ['accepted', 'accepted', 'waiting', 'accepted'].map((status) => ({ status }));
  expect(withHeadings(events).map((event) => event.isFirstAppearance)).toEqual([true, false, true, true]);
});

const LIMIT = '4_cashback_user_current_limit_amount';
const FROZEN = '4_cashback_user_current_freeze_amount';

// Results keep the order of the configuration, so frozen comes first in the first case. Zero, a
// word and null show nothing. The last case, whose name begins with 14, proves that names match as
// a whole: user 4 must not get the limit of user 14.
test.each<[Record<string, string | null>, string[]]>([
  [{ [FROZEN]: '12.5', [LIMIT]: '87.50' }, ['frozen 12.5', 'default 87.50']],
  [{ [LIMIT]: '0', [FROZEN]: '0.00' }, []],
  [{ [LIMIT]: 'many', [FROZEN]: null }, []],
  [{ [`1${LIMIT}`]: '5', '4_module:cashback': '1' }, []],
])('the entries %j show %j', (entries, shown) => {
  const config = Object.entries(entries).map(([name, value]) => ({ name, value }));
  expect(limitsIn(config, 4).map(({ kind, value }) => `${kind} ${value}`)).toEqual(shown);
});
