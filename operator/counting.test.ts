/*
 * Checks that a record's number can't be guessed from a neighbouring one. Each row of the table
 * tells how to make a record and at which address its number opens it. For each row the test sets
 * up two logged-in users, lets both make a record, and then asks for Anna's and for the numbers
 * around Piotr's in Piotr's name.
 */
import { operatorAt } from './operatorAt';

const PARCEL = {
  pack: { template: 'A', start_point: 'GDA02M', target_point: 'KRA01M' },
  sender: {
    first_name: 'Jan',
    last_name: 'Kos',
    email: 'jan@example.com',
    phone: '600100300',
    street: 'Morska',
    building_number: '4',
    city: 'Gdynia',
    post_code: '81-001',
  },
  receiver: { email: 'ola@example.com', phone: '600200300' },
  insurance: null,
};
const BOX = { type: 'private', icon: '🍕', expiry_date: '2026-04-01', title: 'Pizza' };

async function setUp() {
  const { operator, post, logIn } = operatorAt('2026-03-09T12:00:00Z');
  const logins = { anna: await logIn('48600100200'), piotr: await logIn('48600100300') };
  type Name = keyof typeof logins;
  const get = (path: string, by: Name) =>
    operator.request(path, { headers: { Authorization: `Basic ${btoa(logins[by])}` } });
  // Gives only the answer's data, so a refused request shows up later as a missing id, not here.
  const ask = async (path: string, body: object, by: Name) => (await post(path, body, logins[by])).body.data;
  // Whoever knows somebody's number learns this much.
  const phone = { mobilePhone: '48600100200' };
  const { uuid } = (await post('/laravel-wallet/api/users/check-by-phone', phone)).body.data;
  return { get, ask, uuid };
}

/** What each makes has a number. Piotr, who knows his own and Anna's phone, tries those around it. */
test.each<
  [
    what: string,
    make: (given: Awaited<ReturnType<typeof setUp>>, by: 'anna' | 'piotr') => Promise<{ id: number }>,
    address: (id: number, uuid: string) => string,
  ]
>([
  [
    'parcel labels',
    ({ ask }, by) => ask('/inpost/api/wallet/shipments/create', PARCEL, by),
    (id, uuid) => `/inpost/api/wallet/shipments/downloadlabel/${uuid}/${id}`,
  ],
  [
    'private moneyboxes',
    ({ ask }, by) => ask('/moneybox/api/v2/wallet/moneyboxes', BOX, by),
    (id) => `/moneybox/api/v2/wallet/moneyboxes/${id}`,
  ],
  [
    'chats',
    async ({ ask }, by) => ({ id: (await ask('/laravel-wallet/api/wallet/users/show', {}, by)).user_id }),
    (id, uuid_user) => {
      // All but the user's uuid and number is the same in each request, so the answer turns on the
      // number alone.
      const room = { roomid: 'r', type: 'history_room', chat_id: 1, lang: 'en', token: 'stand-in-stream' };
      return `/chat-stream/api/chat_node?data=${encodeURIComponent(JSON.stringify({ ...room, uuid_user, user_id: id }))}`;
    },
  ],
])("nobody finds others' %s by counting", async (_what, make, address) => {
  // Piotr's record is made right before Anna's: if numbers were handed out one by one, hers would
  // be known + 1 and the loop would find it.
  const given = await setUp();
  const known = (await make(given, 'piotr')).id;
  const wanted = (await make(given, 'anna')).id;
  const open = async (id: number) => (await given.get(address(id, given.uuid), 'piotr')).status;
  // Shows that the address works for whoever has the right number. Without this, a mistyped path
  // would pass the loop below, as it never answers 200 either.
  expect(await open(wanted)).toBe(200);
  // 40 tries, 20 on each side; step 0 is left out because that record is Piotr's own.
  for (let step = -20; step <= 20; step++) if (step) expect(await open(known + step)).not.toBe(200);
});
