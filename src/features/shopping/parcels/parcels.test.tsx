/*
 * Checks the parcel feature from three sides: the price, the step flags and the request body
 * worked out from a draft, the messages accepted from the locker map, and the tracking a card asks
 * for once opened. Most draft tests alter one complete draft and call plain functions. The map and
 * card tests render a component and feed it a hand-made message or a canned answer; the card tests
 * run on fake timers, because the question goes out with a delay.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LOCKER_MAP } from '#/app/services/appConfig';
import { answerAll } from '#/test/answers';
import { fetchTemplates, type InpostShipment, NO_INSURANCE, type ShipmentTemplate } from './requests';
import { InpostShipmentCard } from './ShipmentCards';
import { type Draft, firstDraft, priceOf, shipmentOf, validSteps } from './sending/draft';
import { ParcelLockerMap } from './sending/ParcelLockerMap';

const box = { length: 640, width: 380, height: 80, weight: 25, weight_unit: 'kg' };
/**
 * Amounts come here as numbers, as texts, as an empty text and as one that is no amount, since the
 * price cases need each kind.
 */
const offer: ShipmentTemplate = {
  templates: [
    { ...box, template: 'A', name: 'SMALL', price: '16.99' },
    { ...box, template: 'B', name: 'MEDIUM', price: 2.5 },
  ],
  insurance_templates: [
    NO_INSURANCE,
    { name: 'basic', cost: '1.10', service_value: 5000 },
    { name: 'included', cost: '', service_value: 7000 },
    { name: 'priceless', cost: '?', service_value: 9000 },
  ],
};
const user = {
  firstName: 'Anna',
  lastName: 'Nowak',
  email: 'anna@example.com',
  mobilePhone: '48600100200',
  address: 'Długa',
  houseNumber: '4',
  zipCode: '80-001',
  city: 'Gdańsk',
};
const locker = (name: string) => ({
  name,
  address: { line1: 'Mewia 12', line2: 'Gdańsk' },
  opening_hours: '24/7',
});
/**
 * Valid in each step, so a case that changes one part shows what that part does. The blank after
 * the e-mail address is there for the trimming test.
 */
const whole: Draft = {
  ...firstDraft(user, { email: 'jan@example.com ', phone: '600200300' }),
  parcel: { senderParcel: locker('GDA01M'), receiverParcel: locker('WAW01M') },
};

describe('a draft', () => {
  // Prices are in hundredths: 16.99 and 1.10 give 1699 + 110 = 1809. An empty cost counts as
  // nothing, so 'included' leaves 1699. A cost that is no amount, an insurance not on offer or an
  // unknown size gives null rather than a partial sum.
  test.each([
    ['A', 'none', 16_99],
    ['A', 'basic', 18_09],
    ['A', 'included', 16_99],
    ['A', 'priceless', null],
    ['B', 'withdrawn', null],
    ['D', 'basic', null],
  ])('of size %s with the insurance %s costs %s', (packageSize, insuranceName, price) => {
    expect(priceOf({ ...whole, package: { packageSize, insuranceName } }, offer)).toBe(price);
  });

  // The numbers are the steps that fail, counted from 1. Without a start both locker steps fail;
  // with the same locker at both ends just the last one does. Without its dashes, 123-456-78 has
  // eight digits, one too few.
  test.each<[string, Partial<Draft>, number[]]>([
    ['all is told', {}, []],
    ['its size is not sold', { package: { packageSize: 'D', insuranceName: 'none' } }, [1]],
    ['the phone is foreign', { sender: firstDraft({ ...user, mobilePhone: '49600100200' }).sender }, [2]],
    ['a digit is missing', { receiver: { ...whole.receiver, phoneNumber: '123-456-78' } }, [3]],
    ['it has no start', { parcel: { receiverParcel: locker('WAW01M') } }, [4, 5]],
    ['it starts at its target', { parcel: { ...whole.parcel, senderParcel: locker('WAW01M') } }, [5]],
  ])('is held up by the right steps when %s', (_, change, steps) => {
    const flags = Object.values(validSteps({ ...whole, ...change }, offer));
    expect(flags.flatMap((isValid, place) => (isValid ? [] : place + 1))).toEqual(steps);
  });

  test('goes out with bare phone numbers, trimmed texts and null for no insurance', () => {
    expect(shipmentOf(whole)).toMatchObject({
      sender: { phone: '600100200', post_code: '80-001' },
      receiver: { email: 'jan@example.com', phone: '600200300' },
      insurance: null,
    });
  });

  test('is not begun when the carrier names no size', async () => {
    answerAll(200, JSON.stringify({ data: { insurance_templates: [] } }));
    expect(await fetchTemplates()).toBeUndefined();
  });
});

describe('the map', () => {
  const point = JSON.stringify({ ...locker('GDA01M'), type: 'outdoor' });
  const bare = { name: 'GDA01M', address: { line1: '', line2: '' }, opening_hours: '' };
  // Put before an @ below, where it is merely a user name: the host of that page is evil.example.
  const { host } = new URL(LOCKER_MAP);

  // A row without a fourth value expects nothing to be picked: picked is then empty, and so must
  // be the arguments of the calls. A name has to be a text, while other details of the wrong kind
  // become empty texts.
  test.each<[string, string, string, object?]>([
    ['its own message', LOCKER_MAP, point, JSON.parse(point)],
    [
      'a locker with odd details',
      LOCKER_MAP,
      '{"name":"GDA01M","address":{"line1":{}},"opening_hours":[]}',
      bare,
    ],
    ['a foreign page', `https://evil.example/?${LOCKER_MAP}`, point],
    ['a page that poses as it', `http://${host}@evil.example/`, point],
    ['a page without an address', '', point],
    ['an empty text', LOCKER_MAP, ''],
    ['half a message', LOCKER_MAP, point.slice(0, 20)],
    ['null', LOCKER_MAP, 'null'],
    ['a name that is no text', LOCKER_MAP, '{"name":{"a":1}}'],
  ])('picks a locker only when told so rightly: %s', (_, url, data, ...picked) => {
    const onValueChange = jest.fn();
    render(<ParcelLockerMap label="From" onValueChange={onValueChange} />);
    act(() => screen.UNSAFE_getByType('WebView' as any).props.onMessage({ nativeEvent: { url, data } }));
    expect(onValueChange.mock.calls.flat()).toEqual(picked);
  });
});

describe('tracking', () => {
  const shipment = (id: number): InpostShipment => ({
    id,
    created_at: '2024-03-05 10:00:00',
    sender: {},
    receiver: {},
    template: { ...box, name: 'small' },
    external_status: 'taken_by_courier',
    start_point: 'GDA01M',
    target_point: `WAW0${id}M`,
  });
  // These shipments have no tracking number, so the head names the locker, and that text finds the
  // card.
  const toggle = (id: number) => fireEvent.press(screen.getByText(`inpost__parcel_locker WAW0${id}M`));
  // The async form lets promises settle between timers, so an answer is drawn before the
  // expectations run.
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  // The tracking address ends in the shipment's id.
  const asked = () => jest.mocked(fetch).mock.calls.map(([address]) => String(address).split('/').at(-1));

  beforeEach(() => {
    jest.useFakeTimers();
    render(
      <>
        {[1, 2].map((id) => (
          <InpostShipmentCard key={id} shipment={shipment(id)} />
        ))}
      </>,
    );
  });
  afterEach(() => jest.useRealTimers());

  // Card 1 closes at once the first time, and has been open for 900 ms the second time when card 2
  // takes over; neither leads to a question. The answer has the newest event first and is shown
  // reversed. The empty datetime leaves no line, and the pattern passes over the head, which keeps
  // taken_by_courier.
  test('is asked for the card that was opened last, and shown from the oldest event', async () => {
    const tracking_details = [
      { status: 'out_for_delivery', datetime: '2024-03-05T14:22:10.000000Z' },
      { status: 'created', datetime: '' },
    ];
    answerAll(200, JSON.stringify({ data: { tracking_details, tracking_link: 'https://track.example' } }));
    toggle(1);
    toggle(1);
    await wait(1_500);
    toggle(1);
    await wait(900);
    toggle(2);
    // A card that closes leaves the other's question alone.
    toggle(1);
    await wait(1_000);
    expect(asked()).toEqual(['2']);
    expect(screen.getAllByText(/created|delivery|\|/).map(({ props }) => props.children)).toEqual([
      'created',
      'out_for_delivery',
      '2024-03-05 | 14:22:10',
    ]);
  });

  test.each<[string, string[], string]>([
    ['has gone on since it was listed', ['ready_to_pickup', 'taken_by_courier'], 'ready_to_pickup'],
    ['is listed with what its tracking lacks yet', ['dispatched_by_sender'], 'taken_by_courier'],
  ])('of a parcel that %s leaves its latest status above it', async (_, statuses, latest) => {
    answerAll(200, JSON.stringify({ data: { tracking_details: statuses.map((status) => ({ status })) } }));
    toggle(1);
    await wait(1_000);
    // The head is drawn before the timeline, so the first match is the head's status.
    const [shown] = screen.getAllByText(new RegExp(['taken_by_courier', ...statuses].join('|')));
    expect(shown.props.children).toBe(latest);
  });

  test.each([400, 500])('that fails with %s leaves no spinner and nothing to share', async (status) => {
    answerAll(status, '{}');
    toggle(1);
    // One spinner stands for the status and one for the link.
    expect(screen.getAllByLabelText('more__loading')).toHaveLength(2);
    await wait(1_000);
    expect(screen.getByText('inpost__link__temporary_unavailable')).toBeTruthy();
    expect(screen.queryByLabelText('more__loading')).toBeNull();
  });
});
