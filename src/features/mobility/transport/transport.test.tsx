/*
 * Checks the ticket code against a clock that stands at a fixed moment until a test moves it:
 * names and validation flags, what the provider is asked before a purchase, the card with its
 * fading code, and the countdown. Answers of the network are faked by status and body, and what
 * the user is told is read back from the notices store, which is emptied before each test.
 */
import { act, render, screen } from '@testing-library/react-native';
import { clock } from '#/app/services/clock';
import { APINames, DataSource } from '#/app/services/dataSource';
import { useNotices } from '#/app/services/notices';
import { settingsStorage } from '#/app/services/storage';
import { setLanguage, t } from '#/i18n';
import { answerAll } from '#/test/answers';
import { CountdownTimer, secondsLeft, secondsUntil } from '../ticketOperator/CountdownTimer';
import { fullTicketName, needsValidation } from './offer';
import { checkProvider, onRenewPublicTransportPress } from './opening';
import type { BoughtTicket } from './requests';
import { scalableSvg } from './scalableSvg';
import { TicketCard } from './TicketCard';

const NOW = Date.parse('2026-03-09T12:00:00Z');
const DAY = 24 * 60 * 60_000;

beforeAll(() => setLanguage('en'));
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  useNotices.setState({ toasts: [], failure: null });
});
afterEach(() => jest.useRealTimers());

/**
 * Moves timers and the date together. The async form also lets promises settle between timers, and
 * `act` applies the renders that follow.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

// Letters are replaced where they stand as whole words, so "N." and "UN" stay, and so does a name
// that is a single letter.
test.each([
  ['U N', 'Ulgowy Normalny'],
  ['20 min U strefa A', '20 min Ulgowy strefa A'],
  ['N', 'N'],
  ['Nocny N. UN', 'Nocny N. UN'],
])('the ticket %j is called %j', (name, shown) => expect(fullTicketName(name)).toBe(shown));

// The properties may come as one object, as a list or not at all.
test.each([
  [{ key: 'REQUIRE_QR_VALIDATE' }, true],
  [[{ key: 'OTHER' }, { key: 'REQUIRE_QR_VALIDATE' }], true],
  [{ key: 'OTHER' }, false],
  [undefined, false],
])('a provider with %j validates: %j', (properties, does) => expect(needsValidation(properties)).toBe(does));

describe('before a purchase', () => {
  const provider = { dataSource: DataSource.use(APINames.MOBILET_PROD), providerId: 1, providerName: 'Bus' };
  // A failure goes before a toast; undefined means that the user was told nothing.
  const told = () => useNotices.getState().failure ?? useNotices.getState().toasts[0]?.text;
  const tariff = (...transportCategories: object[]) => JSON.stringify({ return: { transportCategories } });
  // The price tells the offers apart, as the id is 7 unless a row gives another.
  const priced = (price: number, id: unknown = 7) => ({ tickets: [{ id, price }] });

  // Ticket 7 comes twice in both rows, at 1 and then at 2, and the later one holds. The empty
  // category and the ticket with id 8 must not disturb that.
  test.each([
    ['a later category', tariff(priced(1), priced(2))],
    ['a sub-category', tariff({ ...priced(1), categories: [{}, priced(2), priced(3, 8)] })],
  ])('a renewal takes the offer of %s', async (_, answer) => {
    answerAll(200, answer);
    expect((await onRenewPublicTransportPress({ ...provider, ticketId: 7 }))?.ticket.price).toBe(2);
  });

  // In the first row the id is the text '7', which is not the number 7 that is looked for. A 400
  // means there is no such offer and gets the same message, while a 500 counts as no answer.
  test.each([
    [200, tariff(priced(1, '7')), 'public_transport__renew_error'],
    [400, '{}', 'public_transport__renew_error'],
    [500, '{}', 'check_connection_to_the_internet'],
  ] as const)('a renewal that gets %d %s says %s', async (status, answer, key) => {
    answerAll(status, answer);
    expect(await onRenewPublicTransportPress({ ...provider, ticketId: 7 })).toBeUndefined();
    expect(told()).toContain(t(key));
  });

  // Text and null both count as no lock. 61 seconds are rounded up to 2 minutes, so the user isn't
  // sent back too early.
  test.each([
    [200, { secondsLeft: 0 }, true, undefined],
    [200, { secondsLeft: '0' }, true, undefined],
    [200, { secondsLeft: null }, true, undefined],
    [200, { secondsLeft: 61 }, false, expect.stringMatching(/Bus.* 2 min/)],
    [500, {}, false, expect.any(String)],
  ])('a provider that answers %d %j sells: %j', async (status, answer, sells, notice) => {
    answerAll(status, JSON.stringify({ return: answer }));
    expect(await checkProvider(provider)).toBe(sells);
    expect(told()).toEqual(notice);
  });
});

describe("a ticket's card", () => {
  // A code is given by default because the picture, whose opacity is checked, is left out without
  // one. With no `is_qr_svg` it is drawn as a PNG.
  const show = (ticket: BoughtTicket) =>
    render(<TicketCard item={{ type: 'public_transport', ticket: { qr_code: 'AAAA', ...ticket } }} />);
  const expectShown = (status: string, opacity: number) => {
    expect(screen.getByText(status)).toBeOnTheScreen();
    expect(screen.getByRole('img')).toHaveStyle({ opacity });
  };

  // Waiting for validation goes before the end time. The end itself no longer counts as valid, and
  // an end given as text works like a number. The last row has no end: its status is 'Historia',
  // yet its code is not faint.
  test.each([
    [1, NOW + 1, 'Do skasowania', 0.2],
    [0, String(NOW + 1), 'Skasowany i aktywny', 1],
    [0, NOW, 'Historia', 0.2],
    [0, null, 'Historia', 1],
  ])('not validated %j and valid to %j is %j', async (not_validated, valid_to_timestamp, status, opacity) => {
    await show({ not_validated, valid_to_timestamp });
    expectShown(status, opacity);
  });

  test('ends on the screen, also after a month', async () => {
    await show({ not_validated: 0, valid_to_timestamp: NOW + 30 * DAY });
    // The card waits at most a day per timer, and the next timer is set in an effect after a
    // render. Passing one day per `act` lets that happen. 29 days, then a day less 1 ms, then 1 ms
    // make exactly 30 days.
    for (let day = 0; day < 29; day++) await pass(DAY);
    await pass(DAY - 1);
    expectShown('Skasowany i aktywny', 1);
    await pass(1);
    expectShown('Historia', 0.2);
  });

  // A missing size falls back to 375, "90px" gives 90, and attributes that are already there are
  // kept. What has no svg tag gives undefined, which `drawn &&` passes on without encoding it.
  test.each([
    ['<svg><g/></svg>', '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 375"><g/></svg>'],
    [
      '<svg xmlns="x" width="90px" height="90"/>',
      '<svg viewBox="0 0 90 90" xmlns="x" width="90px" height="90"/>',
    ],
    ['<svg xmlns="x" viewBox="0 0 9 9"/>', '<svg xmlns="x" viewBox="0 0 9 9"/>'],
    ['<script>alert(1)</script>', undefined],
  ])('draws %s as %s', (markup, drawn) => expect(scalableSvg(btoa(markup))).toBe(drawn && btoa(drawn)));
});

describe('the countdown', () => {
  const shown = () => screen.getAllByText(/\d\d:\d\d/).map((text) => text.props.children);

  test('ends once, a second after it has shown zero', async () => {
    const onTimeEnd = jest.fn();
    await render(<CountdownTimer valueRemaining={3} onTimeEnd={onTimeEnd} />);
    await pass(3_000);
    expect(shown()).toEqual(['00:00:00']);
    expect(await settingsStorage.read('buyTimerToLeft')).toEqual({ secondsRemaming: 0, valueRemaining: 3 });
    await pass(999);
    expect(onTimeEnd).not.toHaveBeenCalled();
    // Brings the total to 9 seconds, well past the end at 4, to show that the callback isn't
    // called again.
    await pass(5_001);
    expect(onTimeEnd).toHaveBeenCalledTimes(1);
  });

  test('loses no time while the phone sleeps, starts anew with another value, and leaves no timer', async () => {
    const running = clock.running();
    await render(<CountdownTimer valueRemaining={120} valueFrom={30} showValueFrom />);
    // Moves the date without firing timers, as when the phone sleeps. With the second that
    // follows, 60 of the 120 seconds are gone, which leaves 1:00, and 1:30 with the 30 of
    // `valueFrom` added.
    jest.setSystemTime(NOW + 59_000);
    await pass(1_000);
    expect(shown()).toEqual(['00:01:00', '00:01:30']);
    // 90,000 seconds are 25 hours, and the display starts again after 24, so one hour is shown.
    // With -1 the second time is gone.
    await screen.rerender(<CountdownTimer valueRemaining={90_000} valueFrom={-1} showValueFrom />);
    expect(shown()).toEqual(['01:00:00']);
    await screen.unmount();
    expect(clock.running()).toBe(running);
  });

  // 90.2 seconds are rounded up to 91. A time without a zone is read as Polish time, an hour ahead
  // of UTC on this day, so 13:15 is 900 seconds away. A moment that has passed gives 0.
  test.each([
    [NOW + 90_200, 91],
    ['2026-03-09 13:15:00', 900],
    ['2026-03-09T11:00:00Z', 0],
  ])('until %j takes %d seconds', (moment, seconds) => expect(secondsUntil(moment)).toBe(seconds));

  // A full day would show as 00:00:00, so `secondsLeft` stops at 23:59:59, also when three minutes
  // more than a day remain.
  test.each([
    ['is whole', 0, '23:59:59'],
    ['has begun', DAY - 60_000, '00:01:00'],
    ['is still to come by a slow clock', -180_000, '23:59:59'],
  ])('of a ticket whose day %s', async (_, passed, time) => {
    await render(<CountdownTimer valueRemaining={secondsLeft(NOW + DAY - passed)} />);
    expect(shown()).toEqual([time]);
  });
});
