/*
 * Tests the parking logic below the screens: renewing an old ticket, telling whether one is
 * active, reading the operator's answers, narrowing a choice step by step, and quoting a price.
 * Server answers are faked with answerAll, so the calls run down to fetch. The quote tests run
 * useQuote on fake timers through setUpQuote, which lets a test decide when each question is
 * answered, and in what order.
 */
import { act, renderHook } from '@testing-library/react-native';
import { newForm } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { ScreenContext } from '#/app/services/navigation';
import type { Confirmation } from '#/features/transfers';
import { answerAll } from '#/test/answers';
import { makePlace } from '#/test/place';
import { type Quoted, useQuote } from '../driving/useQuote';
import { fetchActiveParkingTicket } from './activeTicket';
import { choiceOf, pick } from './purchase/purchase';
import { addPlate, buyTicket, type ParkingHistoryTicket, type ParkingLocationWithTariff } from './requests';
import { isActive, renewalOf } from './tickets';

/**
 * Its WINTER mode is the current one of each city below, and 30 minutes for 300 is its only price.
 */
const zone = { id: 11, name: 'Centrum', pricingMode: 'WINTER', priceList: [{ minutes: 30, price: 300 }] };
/**
 * The tariff has the same id as the city, so a ticket with tariff_id 2 belongs to city(2). Zone 11
 * is listed twice, first for SUMMER and last for WINTER, so a search by id alone would stop at the
 * wrong one. Zone 12 exists for SUMMER only.
 */
const city = (id: number): ParkingLocationWithTariff => ({
  city: { locations: { id, name: `Miasto ${id}` } },
  parkingTariff: {
    id,
    currentPricingMode: 'WINTER',
    parkingSubareas: [{ ...zone, pricingMode: 'SUMMER' }, { ...zone, id: 12, pricingMode: 'SUMMER' }, zone],
  },
});
const userPlate = { id: 7, value: 'GD 1' };
/**
 * The plate is JSON text inside the ticket, as the history delivers it, and the times carry no
 * time zone.
 */
const bought: ParkingHistoryTicket = {
  id: 1,
  description: 'Centrum',
  created_at: '',
  license_plate: JSON.stringify(userPlate),
  tariff_id: 2,
  subarea_id: 11,
  last_mobilet_parking_ticket_operation: {
    valid_from: '2026-03-09 14:00:00',
    valid_to: '2026-03-09 14:30:00',
    price: 300,
  },
};

test('a renewal takes the zone of the present pricing mode', () => {
  expect(renewalOf(bought, [city(1), city(2)])).toEqual({ userPlate, city: city(2), zone });
});

// Each row spoils one field of a ticket that can otherwise be renewed, so the undefined result is
// owed to that field alone.
test.each<[string, Partial<ParkingHistoryTicket>]>([
  ['its tariff is gone', { tariff_id: 3 }],
  ['its zone is sold in another season', { subarea_id: 12 }],
  ['it has no plate', { license_plate: '' }],
  ['its plate is null', { license_plate: null }],
  ['its plate is no JSON', { license_plate: 'GD 1' }],
])('a ticket is not renewed when %s', (_, change) => {
  expect(renewalOf({ ...bought, ...change }, [city(1), city(2)])).toBeUndefined();
});

// Cars are matched by their number with spaces ignored, not by id: 'GD 1' with id 7 finds 'GD1'
// with id 9, and the present entry is returned. An empty list of cars means no renewal, while
// leaving the list out, as in the first test, keeps the ticket's own plate.
test('a renewal is for the same car as the user has it today, and there is none for a deleted one', () => {
  const other = { id: 8, value: 'GD 2' };
  const addedAnew = { id: 9, value: 'GD1' };
  expect(renewalOf(bought, [city(2)], [other, addedAnew])?.userPlate).toEqual(addedAnew);
  expect(renewalOf(bought, [city(2)], [other])).toBeUndefined();
  expect(renewalOf(bought, [city(2)], [])).toBeUndefined();
});

test('a ticket is active strictly between its two times', () => {
  // The ticket's 14:00 is Polish winter time, thus 13:00 UTC. The four moments are the start, a
  // second after it, a second before the end, and the end; both limits themselves count as not
  // active.
  const at = ['13:00:00', '13:00:01', '13:29:59', '13:30:00'].map((time) =>
    Date.parse(`2026-03-09T${time}Z`),
  );
  expect(at.map((now) => isActive(bought, now))).toEqual([false, true, true, false]);
});

// The code 102 may come as a number or as text, and means "no ticket" only with status 200. Any
// other code or status leaves the question open, and toBe keeps null and undefined apart.
test.each([
  [200, { parkingTicket: null, errorCode: '102' }, null],
  [200, { errorCode: 102 }, null],
  [200, { errorCode: '500' }, undefined],
  [500, { errorCode: 102 }, undefined],
])('the answer %d %j to the question for an active ticket means %j', async (status, returned, ticket) => {
  answerAll(status, JSON.stringify({ return: returned }));
  expect(await fetchActiveParkingTicket(DataSource.use(APINames.MOBILET_PROD))).toBe(ticket);
});

test('nothing of the old city or zone is left when another is picked', () => {
  const chosen = { userPlate, city: city(1), zone, duration: 30 };
  expect(choiceOf(chosen)).toEqual({ tariffId: 1, subareaId: 11, duration: 30, licensePlateId: 7 });
  // A new city drops the zone and the duration but keeps the car. A new zone drops the duration,
  // so the choice below is incomplete and choiceOf gives undefined, as it does for a zone without
  // prices.
  expect(pick(chosen, { city: city(2) })).toEqual({ userPlate, city: city(2) });
  expect(choiceOf(pick(chosen, { zone: { ...zone, id: 13 } }))).toBeUndefined();
  expect(choiceOf({ ...chosen, zone: { ...zone, priceList: [] } })).toBeUndefined();
});

// Status 200 is not enough for success: "positive" must be truthy as well. With status 500 the
// outcome stays unknown, even if the body says true.
test.each([
  [200, { return: { positive: 1 } }, 'done'],
  [200, { return: { positive: 0 } }, 'refused'],
  [200, { return: { positive: null } }, 'refused'],
  [200, { return: { errorCode: 110 } }, 'refused'],
  [500, { return: { positive: true } }, 'unknown'],
])('a new plate answered with %i %j is %s', async (status, body, kind) => {
  answerAll(status, JSON.stringify(body));
  const car = { licensePlateValue: 'GD 1', carType: 'suv', carColor: '#000000' };
  const client = DataSource.use(APINames.MOBILET_PROD);
  expect((await addPlate(newForm(), client, car)).kind).toBe(kind);
});

// The last column lists the calls of onBought: [[2]] is one call with 2, [[undefined]] one call
// without a number of bowls, [] no call. An errorCode of '0' counts as success.
test.each([
  [200, { return: { parkingTicket: { animalBowls: 2 } } }, 'done', [[2]]],
  [200, { return: {} }, 'done', [[undefined]]],
  [200, { return: { errorCode: '0' } }, 'done', [[undefined]]],
  [200, { return: { errorCode: 101 } }, 'refused', []],
  [400, { error: { code: 1044 } }, 'refused', []],
  [500, {}, 'unknown', []],
])('a purchase answered with %i %j is %s', async (status, body, kind, shown) => {
  answerAll(status, JSON.stringify(body));
  // Any member not given here reads as a function that does nothing, so buyTicket can use the rest
  // of a Confirmation freely. The given finish runs its callback at once, which is how onBought
  // gets called within the test.
  const confirmation = new Proxy(
    { requestBody: {}, form: newForm(), finish: (open: () => void) => open() } as any,
    {
      get: (given, name) => given[name] ?? (() => {}),
    },
  ) as Confirmation;
  const onBought = jest.fn();
  // The field theirOwn is one the app doesn't know. It must come back to the operator unchanged,
  // with only the fee added, as the check of the request body shows.
  const ticket = { price: 300, duration: 30, theirOwn: 'x' };
  const outcome = await buyTicket(
    confirmation,
    DataSource.use(APINames.MOBILET_PROD),
    undefined,
    ticket,
    onBought,
  );
  expect([outcome.kind, onBought.mock.calls]).toEqual([kind, shown]);
  expect(JSON.parse((fetch as jest.Mock).mock.calls[0][1].body)).toEqual({
    parkingTicket: { ...ticket, fee: 0 },
  });
});

/** A quote whose choices and answers the test gives. */
function setUpQuote() {
  jest.useFakeTimers();
  // Holds the resolvers in the order of the questions, so answer(0) settles the first one whenever
  // the test likes, even after later ones.
  const asked: ((quoted: Quoted<string>) => void)[] = [];
  const ways = {
    ask: () => new Promise<Quoted<string>>((resolve) => asked.push(resolve)),
    onRefusal: jest.fn(),
  };
  const { place, focus } = makePlace();
  // A zone of undefined gives the hook no choice at all. The initial zone 1 is never asked about,
  // since both tests choose another before any time passes.
  const { result, rerender } = renderHook(
    ({ zone: id }: { zone?: number }) => useQuote(id ? { id } : undefined, ways),
    {
      initialProps: { zone: 1 },
      wrapper: ({ children }) => <ScreenContext value={place}>{children}</ScreenContext>,
    },
  );
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  // The default wait of 1000 ms is just enough for a choice to be asked about; 999 ms is too
  // short.
  const choose = (id: number | undefined, wait = 1000) => {
    rerender({ zone: id });
    return pass(wait);
  };
  const answer = (number: number, quoted: Quoted<string>) => act(async () => asked[number](quoted));
  return { asked, ways, result, choose, answer, pass, focus };
}

// setUpQuote turns fake timers on, and they would otherwise stay on for whatever runs next.
afterEach(() => jest.useRealTimers());

test('a ticket that was left open is asked for anew, when the user sees it again', async () => {
  const { asked, result, choose, answer, pass, focus } = setUpQuote();
  await choose(2);
  await answer(0, { ticket: 'from two to three' });
  await pass(60_000);
  expect(result.current.ticket).toBe('from two to three');
  act(() => focus(false));
  await pass(3_600_000);
  // An hour out of sight brings no new question. Only the return of focus drops the old ticket,
  // and a second later the question with index 1 is asked.
  expect(asked).toHaveLength(1);
  act(() => focus(true));
  await pass(0);
  expect(result.current).toMatchObject({ ticket: undefined, isLoading: true });
  await pass(1_000);
  await answer(1, { ticket: 'from three to four' });
  expect(result.current.ticket).toBe('from three to four');
});

test('only the answer to the latest choice becomes the ticket', async () => {
  const { asked, ways, result, choose, answer } = setUpQuote();
  await choose(2, 999);
  await choose(3);
  await choose(4);
  await choose(3);
  // Zone 2 stood for 999 ms only and was never asked about, so the indexes 0, 1 and 2 belong to
  // zones 3, 4 and 3. Answer 0 is for the zone now chosen, yet it is ignored, because a later
  // question has replaced it.
  expect(asked).toHaveLength(3);
  await answer(0, { ticket: 'overtaken, though for the same zone' });
  expect(result.current).toMatchObject({ ticket: undefined, isLoading: true });
  await answer(2, { ticket: 'latest' });
  await answer(1, { refusal: 'late' });
  expect(result.current.ticket).toBe('latest');
  expect(ways.onRefusal).not.toHaveBeenCalled();

  await choose(5);
  expect(result.current.ticket).toBeUndefined();
  // An undefined answer is neither a ticket nor a refusal, and shows as isUnanswered until retry.
  // Choosing 5 again merely lets the second pass, after which the question with index 4 is out.
  await answer(3, undefined);
  expect(result.current.isUnanswered).toBe(true);
  act(() => result.current.retry());
  await choose(5);
  await choose(undefined);
  await answer(4, { ticket: 'for steps that are open again' });
  expect(result.current).toMatchObject({ ticket: undefined, isLoading: false, isUnanswered: false });
});
