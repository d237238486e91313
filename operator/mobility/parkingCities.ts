/*
 * Lists the cities with their parking zones, prices a stay and presents both for the app. A zone
 * takes the usual mode and the daytime hours unless its row says otherwise. The price list shown
 * and the purchase go through the same `isSold` and `priceOf`, so the two agree.
 */
import type { Cents } from '../shared/ledger';

export interface Zone {
  id: number;
  name: string;
  /** A city charges by one of its modes at a time. */
  pricingMode: string;
  perHour: Cents;
  /** When it opens and closes; absent where one pays around the clock. */
  hours?: [from: string, to: string];
  /** In minutes. */
  longest?: number;
}

export interface City {
  id: number;
  name: string;
  tariffId: number;
  pricingMode: string;
  /** Added to every ticket. */
  fee?: Cents;
  zones: Zone[];
}

const USUAL = 'STANDARD';
const SUMMER = 'SUMMER';
const SHORTEST = 15;
const WHOLE_DAY = 24 * 60;
/** Nobody pays for more hours in a day. */
const MOST_HOURS = 8;
const LISTED = [15, 30, 60, 120, 180];

const DAYTIME: Zone['hours'] = ['08:00', '20:00'];

type Row = [name: string, perHour: Cents, more?: Partial<Zone>];

/**
 * City 3 gets tariff 103 and zones from 3001 in the order of its rows, so a zone put in the middle
 * would shift the ids after it. `more` is spread last: `hours: undefined` thus takes the daytime
 * hours away and means around the clock.
 */
const city = (id: number, name: string, zones: Row[], fee?: Cents): City => ({
  id,
  name,
  tariffId: 100 + id,
  pricingMode: USUAL,
  fee,
  zones: zones.map(([zone, perHour, more], index) => ({
    id: id * 1000 + index + 1,
    name: zone,
    pricingMode: USUAL,
    perHour,
    hours: DAYTIME,
    ...more,
  })),
});

export const CITIES: City[] = [
  city(1, 'Gdańsk', [
    ['Główne Miasto', 7_60],
    ['Wrzeszcz', 5_60, { hours: ['09:00', '17:00'] }],
    ['Brzeźno, przy plaży', 6_00, { pricingMode: SUMMER }],
  ]),
  city(2, 'Katowice', [
    ['Śródmieście', 6_00],
    ['Dworzec, postój krótki', 8_00, { hours: undefined, longest: 120 }],
  ]),
  city(
    3,
    'Kraków',
    [
      ['Podstrefa A', 9_00],
      ['Podstrefa B', 8_00],
      ['Podstrefa C', 7_00],
    ],
    50,
  ),
  city(4, 'Łódź', [
    ['Strefa A', 6_80],
    ['Strefa B', 5_00, { hours: ['08:00', '18:00'] }],
  ]),
  city(5, 'Poznań', [
    ['Centrum', 9_60],
    ['Jeżyce', 7_60],
  ]),
  city(6, 'Warszawa', [
    ['Śródmieście', 4_80],
    ['Praga', 4_00],
    ['Lotnisko', 12_00, { hours: undefined }],
  ]),
];

export const isSold = (zone: Zone, minutes: number) =>
  minutes >= SHORTEST && minutes <= (zone.longest ?? WHOLE_DAY);

/**
 * Rounded up to a whole cent: 20 minutes at 7_60 make 253.3, so 254. Ten hours at 4_80 cost as
 * much as eight, 38_40.
 */
export const priceOf = ({ perHour }: Zone, minutes: number): Cents =>
  Math.ceil((perHour * Math.min(minutes, MOST_HOURS * 60)) / 60);

/**
 * Without `longest`, the maximum duration stays absent, yet the maximum price is still that of a
 * whole day.
 */
const showZone = (zone: Zone) => ({
  id: zone.id,
  name: zone.name,
  pricingMode: zone.pricingMode,
  priceList: LISTED.filter((minutes) => isSold(zone, minutes)).map((minutes) => ({
    minutes,
    price: priceOf(zone, minutes),
  })),
  allDay: !zone.hours,
  startTime: zone.hours?.[0],
  endTime: zone.hours?.[1],
  minimumDuration: SHORTEST,
  maximumDuration: zone.longest,
  minimumPrice: priceOf(zone, SHORTEST),
  maximumPrice: priceOf(zone, zone.longest ?? WHOLE_DAY),
});

export const showCity = ({ id, name, tariffId, pricingMode, zones }: City) => ({
  city: { locations: { id, name } },
  parkingTariff: { id: tariffId, currentPricingMode: pricingMode, parkingSubareas: zones.map(showZone) },
});
