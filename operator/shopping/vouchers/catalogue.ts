/*
 * Plain data for the demo's voucher market: sellers, each with a short row of offers, typed
 * closely enough that a misplaced value in a row tends to fail at compile time. Nothing here runs
 * beyond building the constants. openShop in demo.ts walks the list, turns złoty into whole cents,
 * fills in the defaults and stores shops and offers in the state. Order and wording both count
 * there: a seller's position becomes its number, and the demo's purchases and favourites find
 * their offers by exact title, so titles that it uses must stay as they are and be unique across
 * sellers.
 */
import type { Motif } from '../../shared/pictures';
import { NEVER_EXPIRES, type Offer } from './records';

/** Prices are in złoty. */
interface Extras extends Partial<Pick<Offer, 'type' | 'months' | 'isHighlighted' | 'isEndless'>> {
  /** A lower price, and in how many days it ends, if ever. */
  now?: [price: number, days?: number];
  /** Dearer kinds of the same thing. */
  also?: number[];
}

/**
 * A seller's place in the list, counted from 1, goes into its phone number, its email, a chain's
 * web address and the age of its offers. Moving a seller therefore changes all of these, while
 * adding one at the end leaves the others alone. The category is copied to each of the seller's
 * offers and has to be an id in CATEGORIES, or the offers would turn up on no shelf. The name also
 * ends up in the description of its offers, and search looks through it.
 */
export interface Seller {
  name: string;
  about: string;
  category: number;
  /**
   * All four parts are strings, so that a zip code such as 00-950 keeps its zeros. The city must
   * be spelt as in CITIES in offers.ts: one that isn't listed there is infinitely far from the
   * others, and a search by radius would find its offers only under that very name. For a chain
   * the address stays on the shop's own record, but its offers get none, which is how the search
   * knows to show them for whichever city is asked for.
   */
  place: [street: string, house: string, zipCode: string, city: string];
  /** Its vouchers hold in the whole country. */
  isChain?: boolean;
  /**
   * Without extras an offer is of the default type, holds for 6 months and is endless; extras
   * replace these one by one. Prices may have a fraction: 42.5 is stored as 4250. With a price of
   * 95, now [80] and also [130], the variants become 9500 discounted to 8000, then 13000 with no
   * discount, so the main price is always the first variant and needn't be repeated. The first
   * row's motif makes the shop's logo, so the list can't be empty, and a highlighted offer borrows
   * the motifs of the second and third rows, so its seller needs at least three.
   */
  offers: [title: string, heading: string, motif: Motif, price: number, extras?: Extras][];
}

/**
 * Shared by the offers that need an appointment; the type picks the matching instructions in
 * demo.ts. A row with nothing else to say uses the object itself, and the others spread it and add
 * their own, as in { ...booked, months: 24 }. Sharing one object is harmless because openShop only
 * takes it apart and copies the rest into a new offer. In a spread, later keys win, so a type
 * written after it would replace this one.
 */
const booked: Extras = { type: 'reservation' };
/**
 * Takes the place of the usual 6 months. It has to be the constant from the records and not some
 * big number, since the months are passed on to the reader as they stand, in code_valid_months.
 * The book voucher spreads it next to its dearer variants, and the house plant uses it alone.
 */
const forGood: Extras = { months: NEVER_EXPIRES };

/** All made up. */
export const SELLERS: Seller[] = [
  {
    name: 'Kawiarnia Ziarenko',
    about: 'Sami palimy kawę i co rano pieczemy ciasta.',
    category: 1,
    place: ['Piwna', '12', '80-831', 'Gdańsk'],
    offers: [
      [
        'Kawa i ciastko',
        'Dowolna kawa z karty i kawałek ciasta dnia.',
        'mdiCoffee',
        24,
        { now: [19], isHighlighted: true, months: 3 },
      ],
      ['Śniadanie dla dwojga', 'Jajka, świeże pieczywo, twarożek i dzbanek kawy.', 'mdiEggFried', 79],
      ['Karnet na 10 kaw', 'Espresso, przelew albo cappuccino, także na wynos.', 'mdiCoffeeToGo', 110],
      ['Warsztaty baristy', 'Trzy godziny przy ekspresie w małej grupie.', 'mdiCoffeeMaker', 189, booked],
      [
        'Tort na zamówienie',
        'Dwanaście porcji w wybranym smaku.',
        'mdiCakeVariant',
        140,
        { also: [190, 260] },
      ],
    ],
  },
  {
    name: 'Bistro Pod Lipą',
    about: 'Sezonowa kuchnia z tego, co przywiozą okoliczni rolnicy.',
    category: 1,
    place: ['Lipowa', '7', '30-702', 'Kraków'],
    offers: [
      [
        'Kolacja degustacyjna',
        'Pięć dań szefa kuchni dla dwóch osób.',
        'mdiSilverwareForkKnife',
        320,
        { ...booked, now: [279, 40] },
      ],
      ['Pizza z pieca', 'Dowolna duża pizza i lemoniada.', 'mdiPizza', 42.5],
      ['Obiad dnia', 'Zupa i drugie danie od poniedziałku do piątku.', 'mdiPotSteam', 34, { months: 1 }],
      ['Lekcja lepienia pierogów', 'Lepisz, gotujesz i zabierasz do domu.', 'mdiChefHat', 129, booked],
      ['Deser lodowy', 'Trzy gałki, owoce i bita śmietana.', 'mdiIceCream', 21],
    ],
  },
  {
    name: 'Kino Iskra',
    about: 'Kameralne kina z wygodnymi fotelami w dwunastu miastach.',
    category: 2,
    place: ['Filmowa', '3', '00-950', 'Warszawa'],
    isChain: true,
    offers: [
      ['Bilet do kina', 'Dowolny seans 2D przez cały tydzień.', 'mdiMovieOpen', 25, { isHighlighted: true }],
      ['Wieczór we dwoje', 'Dwa bilety, duży popcorn i dwa napoje.', 'mdiPopcorn', 89, { now: [69, 30] }],
      ['Poranek dla dzieci', 'Niedzielna bajka dla dziecka z opiekunem.', 'mdiTeddyBear', 30],
      ['Nocny maraton filmowy', 'Cztery filmy i kawa bez ograniczeń.', 'mdiWeatherNight', 55],
      [
        'Premiera z twórcami',
        'Pokaz przedpremierowy i rozmowa po seansie.',
        'mdiStarShooting',
        60,
        { isEndless: false },
      ],
    ],
  },
  {
    name: 'Dom Zagadek Wytrych',
    about: 'Pokoje zagadek, kręgle i planszówki pod jednym dachem.',
    category: 2,
    place: ['Kluczowa', '21', '50-128', 'Wrocław'],
    offers: [
      ['Pokój zagadek', 'Godzina na ucieczkę dla najwyżej pięciu osób.', 'mdiKeyVariant', 160, booked],
      ['Godzina kręgli', 'Tor i buty dla sześciu graczy.', 'mdiBowling', 90, { also: [120] }],
      ['Wieczór planszówek', 'Stolik, herbata i trzysta gier do wyboru.', 'mdiDiceMultiple', 28],
      ['Wirtualna rzeczywistość', 'Pół godziny w goglach, z opieką instruktora.', 'mdiVirtualReality', 65],
      [
        'Sala karaoke',
        'Dwie godziny śpiewania we własnym gronie.',
        'mdiMicrophoneVariant',
        150,
        { now: [119] },
      ],
    ],
  },
  {
    name: 'Termy Bursztynowe',
    about: 'Ciepłe baseny i sauny dwieście kroków od plaży.',
    category: 3,
    place: ['Plażowa', '1', '81-777', 'Sopot'],
    offers: [
      [
        'Masaż relaksacyjny',
        'Godzina masażu ciepłymi olejkami.',
        'mdiSpa',
        180,
        { ...booked, isHighlighted: true },
      ],
      ['Dzień w termach', 'Baseny i sauny od otwarcia do zamknięcia.', 'mdiHotTub', 99, { now: [84.5, 60] }],
      ['Grota solna', 'Czterdzieści pięć minut ciszy i czystego powietrza.', 'mdiDiamondStone', 29],
      ['Rytuał dla dwojga', 'Peeling, masaż i kąpiel przy świecach.', 'mdiCandle', 460, booked],
      ['Joga o wschodzie słońca', 'Zajęcia na plaży, mata czeka na miejscu.', 'mdiMeditation', 40],
    ],
  },
  {
    name: 'Salon Loczek',
    about: 'Fryzjerzy i kosmetyczki, którzy najpierw słuchają.',
    category: 3,
    place: ['Grzebieniowa', '9', '61-772', 'Poznań'],
    offers: [
      [
        'Strzyżenie z modelowaniem',
        'Z myciem i poradą, jak dbać o włosy.',
        'mdiContentCut',
        95,
        { now: [80], also: [130] },
      ],
      ['Broda u barbera', 'Gorący ręcznik, brzytwa i olejek.', 'mdiMustache', 70],
      ['Manicure', 'Pielęgnacja dłoni i trwały kolor.', 'mdiHandBackRight', 110],
      ['Lekcja makijażu', 'Półtorej godziny sam na sam z wizażystką.', 'mdiLipstick', 199, booked],
      ['Zabieg na twarz', 'Oczyszczanie i maska dobrana do cery.', 'mdiFaceWomanShimmer', 165],
    ],
  },
  {
    name: 'Klub Krzepa',
    about: 'Siłownie i baseny otwarte od świtu do północy.',
    category: 4,
    place: ['Stalowa', '44', '40-007', 'Katowice'],
    isChain: true,
    offers: [
      [
        'Miesiąc na siłowni',
        'Wstęp bez limitu do wszystkich klubów.',
        'mdiDumbbell',
        139,
        { now: [99, 21], isHighlighted: true },
      ],
      ['Trening z trenerem', 'Godzina ćwiczeń i plan na kolejne tygodnie.', 'mdiWeightLifter', 120, booked],
      ['Pięć wejść na basen', 'Każde po godzinie, z sauną.', 'mdiSwim', 85],
      ['Ścianka wspinaczkowa', 'Pierwsze wejście z instruktorem i sprzętem.', 'mdiCarabiner', 75],
      ['Kort tenisowy', 'Godzina gry w hali, rakiety w cenie.', 'mdiTennis', 68, { months: 2 }],
    ],
  },
  {
    name: 'Przystań Szkwał',
    about: 'Uczymy pływać na wszystkim, co unosi się na wodzie.',
    category: 4,
    place: ['Żeglarska', '5', '81-345', 'Gdynia'],
    offers: [
      ['Rejs po zatoce', 'Dwie godziny pod żaglami ze sternikiem.', 'mdiSailBoat', 150, booked],
      ['Kajak na cały dzień', 'Dwuosobowy, z kapokami i mapą.', 'mdiKayaking', 80],
      ['Lekcja surfingu', 'Deska, pianka i cierpliwy instruktor.', 'mdiSurfing', 170, booked],
      ['Pierwsze nurkowanie', 'Szkolenie i pół godziny pod wodą.', 'mdiDivingScubaMask', 290, { now: [249] }],
      ['Rower na dobę', 'Na nadmorskie ścieżki, z kaskiem.', 'mdiBike', 49],
    ],
  },
  {
    name: 'Willa Pod Granią',
    about: 'Drewniany pensjonat z widokiem na góry.',
    category: 5,
    place: ['Halna', '18', '34-500', 'Zakopane'],
    offers: [
      [
        'Weekend w górach',
        'Dwie noce ze śniadaniami dla dwóch osób.',
        'mdiImageFilterHdr',
        890,
        { ...booked, now: [749, 45], isHighlighted: true, months: 12 },
      ],
      ['Dzień na stoku', 'Karnet na wyciągi i narty z wypożyczalni.', 'mdiSki', 210],
      ['Kulig z ogniskiem', 'Sanie, pochodnie i kiełbaski.', 'mdiCampfire', 95],
      ['Wycieczka z przewodnikiem', 'Szlak dobrany do Twojej kondycji.', 'mdiHiking', 130, booked],
      ['Noc pod namiotem', 'Wygodne łóżko, piecyk i gwiazdy.', 'mdiTent', 260, { also: [340] }],
    ],
  },
  {
    name: 'Biuro Podróży Włóczykij',
    about: 'Krótkie wyprawy po całym kraju.',
    category: 5,
    place: ['Dworcowa', '2', '00-801', 'Warszawa'],
    isChain: true,
    offers: [
      [
        'Lot balonem',
        'Godzina nad polami o świcie albo o zachodzie.',
        'mdiAirballoon',
        690,
        { ...booked, months: 24 },
      ],
      ['Nocleg w zamku', 'Komnata dla dwojga i zwiedzanie po zmroku.', 'mdiCastle', 520, booked],
      ['Podróż parowozem', 'Zabytkowy skład, tam i z powrotem.', 'mdiTrain', 72],
      [
        'Kamper na weekend',
        'Od piątku do poniedziałku, bez limitu kilometrów.',
        'mdiRvTruck',
        1190,
        { now: [990, 50] },
      ],
      ['Spacer po starówce', 'Dwie godziny z przewodnikiem w wybranym mieście.', 'mdiMapMarkerPath', 45],
    ],
  },
  {
    name: 'Księgarnia Zakładka',
    about: 'Książki, płyty i gry, które sami polecamy.',
    category: 6,
    place: ['Papiernicza', '6', '31-008', 'Kraków'],
    isChain: true,
    offers: [
      [
        'Bon na książki',
        'Do wydania w księgarniach i w internecie.',
        'mdiBookOpenPageVariant',
        50,
        { ...forGood, also: [100, 200], isHighlighted: true },
      ],
      [
        'Kwartał audiobooków',
        'Słuchaj, ile chcesz, przez trzy miesiące.',
        'mdiHeadphones',
        75,
        { now: [59] },
      ],
      ['Płyta winylowa', 'Jedna z półki naszych ulubionych.', 'mdiAlbum', 119],
      ['Puzzle z 1000 elementów', 'Wzór wybierzesz na miejscu.', 'mdiPuzzle', 54.9],
      ['Zestaw do rysowania', 'Szkicownik, ołówki i akwarele.', 'mdiPalette', 88],
    ],
  },
  {
    name: 'Kwiaciarnia Paproć',
    about: 'Kwiaty cięte, rośliny i wszystko, czego potrzebują.',
    category: 6,
    place: ['Ogrodowa', '30', '00-896', 'Warszawa'],
    offers: [
      ['Bukiet sezonowy', 'Ułożony przy Tobie z najświeższych kwiatów.', 'mdiFlowerTulip', 85],
      ['Roślina do domu', 'Z osłonką i instrukcją podlewania.', 'mdiSprout', 60, forGood],
      ['Las w słoiku', 'Warsztaty, z których wrócisz z własnym.', 'mdiForest', 145, booked],
      ['Kwiaty co tydzień', 'Cztery bukiety z dostawą pod drzwi.', 'mdiFlower', 280, { now: [239, 35] }],
      ['Kosz prezentowy', 'Miód, herbata, świeca i suszone kwiaty.', 'mdiBasket', 135],
    ],
  },
];
