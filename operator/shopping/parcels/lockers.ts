/**
 * Turns a hand-written table of streets into the lockers that the map draws and that parcel orders
 * are checked against. Each tuple becomes a point with a name, an address and opening hours, built
 * once when the module loads. Later look-ups go by that name, so it serves as the locker's key.
 */
type Place = [street: string, zipCode: string, x: number, y: number, hours?: string];

/** Made-up lockers. `x` and `y` are their places on the drawn map, in per cent. */
const PLACES: { city: string; code: string; at: [latitude: number, longitude: number]; places: Place[] }[] = [
  {
    city: 'Gdańsk',
    code: 'GDA',
    at: [54.35, 18.65],
    places: [
      ['Bursztynowa 4', '80-180', 24, 20],
      ['Mewia 12', '80-244', 73, 26],
      ['Żaglowa 31', '80-560', 30, 46, '06:00-22:00'],
      ['Portowa 7', '80-863', 76, 58],
      ['Sosnowa 18', '80-297', 38, 80],
    ],
  },
  {
    city: 'Warszawa',
    code: 'WAW',
    at: [52.23, 21.01],
    places: [
      ['Syrenia 9', '00-950', 27, 25],
      ['Klonowa 22', '02-591', 75, 21, '07:00-21:00'],
      ['Wiślana 3', '00-317', 56, 47],
      ['Lipowa 40', '03-733', 23, 63],
      ['Targowa 15', '03-728', 72, 82],
    ],
  },
  {
    city: 'Kraków',
    code: 'KRA',
    at: [50.06, 19.94],
    places: [
      ['Smocza 2', '31-069', 35, 21],
      ['Hejnałowa 11', '31-042', 76, 38],
      ['Solna 26', '30-527', 25, 53, '06:00-23:00'],
      ['Kopcowa 8', '30-204', 64, 76],
    ],
  },
  {
    city: 'Poznań',
    code: 'POZ',
    at: [52.41, 16.93],
    places: [
      ['Koziołkowa 5', '61-772', 70, 22],
      ['Rogalowa 14', '61-806', 26, 36],
      ['Maltańska 20', '61-131', 68, 56],
      ['Ogrodowa 33', '60-821', 30, 78, '06:00-22:00'],
    ],
  },
];

/**
 * The name joins the city's code and the position in its list, so the second Gdańsk entry is
 * GDA02M. Parcels store these names: reordering a list would send old parcels elsewhere.
 */
export const CITIES = PLACES.map(({ city, code, at, places }) => ({
  city,
  at,
  lockers: places.map(([street, zipCode, x, y, hours = '24/7'], place) => ({
    x,
    y,
    point: {
      name: `${code}0${place + 1}M`,
      address: { line1: street, line2: `${zipCode} ${city}` },
      opening_hours: hours,
    },
  })),
}));

/**
 * Needs the exact name, case included, and gives undefined for an unknown one, which order
 * validation relies on.
 */
export const lockerNamed = (wanted: string) =>
  CITIES.flatMap(({ lockers }) => lockers).find(({ point }) => point.name === wanted)?.point;
