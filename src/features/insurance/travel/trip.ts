/*
 * Holds what the user enters about a trip and turns it into the request for offers. A trip starts
 * with `newTrip`, whose empty dates make `warningOf` return a text; once that returns undefined,
 * `offerRequestOf` can build the body, and `warningFor` explains some of the refusals that come
 * back. The caller passes the present time in, so the checks and the request can share one moment.
 */
import { dayText, polishTime } from '#/app/services/dates';
import type { RenewData } from '#/features/home';
import type { DayRange } from '../purchase/CalendarRangePicker';
import { addDays, calculateTimezone, withTimezone } from '../purchase/dates';
import type { OfferRequest } from '../requests';

/** The persons of a policy that is being renewed, in its order. */
export type InsuredData = RenewData['insuredData'];

export const ACTIVITIES = {
  SPWYS: 'Uprawianie sportów wysokiego ryzyka',
  SPEKS: 'Uprawianie sportów ekstremalnych',
  SPWYC: 'Wyczynowe uprawianie sportów',
  PRACA: 'Wykonywanie niebezpiecznej pracy fizycznej',
};

export interface Trip {
  departureDate: DayRange;
  /** One for each insured person: "YYYY-MM-DD", or empty. */
  birthDates: string[];
  /** All are in Poland, or still insured. */
  insuredsArePresent: boolean;
  activity: boolean;
  /**
   * The titles from `ACTIVITIES`, not its codes; `offerRequestOf` looks for them by exact text.
   */
  travelActivity: string[];
  carAssistance: boolean;
  healthCare: boolean;
  baggageInsurance: boolean;
  suitcases: number;
}

export interface TravelOfferRequest extends OfferRequest {
  insuranceAddons: { code: string; value: string }[];
  /**
   * The reverse of `insuredsArePresent`: 'T' unless that box is ticked.
   */
  insuranceAbroad: 'T' | 'N';
  insuranceConfiguredRisks?: { code: string }[];
}

/**
 * The result is as long as `persons`: known persons beyond that are dropped, and places without
 * one get an empty date.
 */
export const birthDatesOf = (persons: number, insuredData: InsuredData) =>
  Array.from({ length: persons }, (_, index) => insuredData[index]?.birthDate ?? '');

export const newTrip = (birthDates: string[]): Trip => ({
  departureDate: { start: '', end: '' },
  birthDates,
  insuredsArePresent: false,
  activity: false,
  travelActivity: [],
  carAssistance: false,
  healthCare: false,
  baggageInsurance: false,
  suitcases: 1,
});

const DAYS_OF_WAITING_ABROAD = 2;

/** Why no offers can be asked for yet. */
export function warningOf(
  { departureDate: { start, end }, birthDates, insuredsArePresent }: Trip,
  now: number,
) {
  // Texts of this form sort as dates do, so `<` compares days. This check comes first, so it wins
  // over a missing end or birth date.
  if (!insuredsArePresent && start && start < addDays(dayText(new Date(now)), DAYS_OF_WAITING_ABROAD))
    return 'Jeżeli ubezpieczony w chwili zawarcia umowy ubezpieczenia znajduje się poza granicami Polski, jego ubezpieczenie może rozpocząć się najwcześniej po upływie 2 dni. \nJeśli wszyscy ubezpieczeni są na terenie Polski, zaznacz checkbox powyżej.';
  return [start, end, ...birthDates].includes('') ? 'Uzupełnij wszystkie daty!' : undefined;
}

/** Those of the insurer's refusals that the user can do something about. */
export function warningFor(error: unknown): string | undefined {
  if (error === 'Invalid Attribute end date.date musi być datą późniejszą niż start date.date.')
    return 'Data wyjazdu musi być wcześniej, niż data powrotu.';
  // Matched in part, because the message goes on with a date that differs from day to day.
  if (String(error).includes('Invalid Attribute data.start date musi być datą równą lub późniejszą niż'))
    return 'Data wyjazdu musi być późniejsza, niż aktualna data.';
  return undefined;
}

/** A day that has begun in Poland is covered from now on, by Poland's clocks: the offset is theirs too. */
const startOf = (day: string, now: number) =>
  day === polishTime(now, 'YYYY-MM-DD')
    ? polishTime(now, 'YYYY-MM-DDTHH:mm:00') + calculateTimezone(now)
    : withTimezone(`${day}T00:00:00`);

const YOUNG_UP_TO = 25;
const GROUP_FROM = 10;

const flag = (code: string, isSet: boolean) => ({ code, value: isSet ? 'T' : 'N' });

/**
 * One young person is enough to send PRACA as 'N' for the whole trip, even with that work ticked,
 * and WIEK as 'T'.
 */
export function offerRequestOf(trip: Trip, now: number): TravelOfferRequest {
  const { departureDate, birthDates } = trip;
  const does = (code: keyof typeof ACTIVITIES) => trip.travelActivity.includes(ACTIVITIES[code]);
  // Counts by birth year alone: in 2026 anyone born in 2001 or later is young, whether or not the
  // birthday has passed. An empty date gives 0 and so isn't young.
  const isAnyYoung = birthDates.some(
    (day) => Number(day.slice(0, 4)) >= new Date(now).getFullYear() - YOUNG_UP_TO,
  );
  // Suitcases appear twice in the request: here as a bare code, and among the add-ons with their
  // number. Without any risk the key is left out, not sent as an empty list.
  const risks = [
    ...(trip.carAssistance ? ['CAR'] : []),
    ...(trip.healthCare ? ['L_WD', 'L_PS'] : []),
    ...(trip.baggageInsurance ? ['WALIZKA'] : []),
  ];
  return {
    insuranceStartDate: startOf(departureDate.start, now),
    insuranceEndDate: withTimezone(`${departureDate.end}T23:59:00`),
    insuranceAddons: [
      ...(trip.baggageInsurance ? [{ code: 'WALIZKA', value: String(trip.suitcases) }] : []),
      flag('PRACA', does('PRACA') && !isAnyYoung),
      flag('SPWYS', does('SPWYS')),
      flag('SPWYC', does('SPWYC')),
      flag('SPEKS', does('SPEKS')),
      flag('WIEK', isAnyYoung),
      flag('GRUPA', birthDates.length >= GROUP_FROM),
    ],
    insuranceAbroad: trip.insuredsArePresent ? 'N' : 'T',
    insuranceBirthDate: birthDates.map((birth_date) => ({ birth_date })),
    ...(risks.length > 0 && { insuranceConfiguredRisks: risks.map((code) => ({ code })) }),
  };
}
