import type { Intake, LinkQuery } from '../services/screenProps';

/** What a link may ask for, anywhere in its address; each has a field of its own for the home screen. */
const KEYWORDS = {
  twirlo: 'twirloData',
  kinguin: 'kinguinData',
  feeders: 'feedersData',
  loan: 'loanData',
  talvek: 'talvekData',
  cards: 'cardsData',
  bills: 'billsData',
  budget: 'budgetData',
  parking: 'parkingData',
  games: 'gamesData',
  entertainment: 'entertainmentData',
  insurance: 'insuranceData',
  recommend: 'recommendData',
  fundraising: 'fundraisingData',
  transport: 'transportData',
  foundations: 'foundationsData',
  lbl: 'lblData',
  twirloMain: 'twirloMainData',
  currencyCalculation: 'currencyCalculationData',
  cashback: 'cashbackData',
  etoll: 'etollData',
  inpost: 'inpostData',
  chatai: 'chatAIData',
} as const;

/** Form text ("+" is a blank); what is damaged stays as it came. */
function decode(text: string): string {
  const spaced = text.replaceAll('+', ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}

/** Partners put a parameter of their own first: the first part's name holds the whole address before it. */
function parseQuery(address: string): LinkQuery {
  return Object.fromEntries(
    address.split('&').map((part) => {
      const [, name, value] = /^([^=]*)=?([^]*)$/.exec(part)!;
      return [decode(name), part.includes('=') ? decode(value) : null];
    }),
  );
}

/**
 * An id or token out of a path: networks hang parameters of their own to the links that people share. ".." is
 * none: no encoding keeps it from leading a request elsewhere.
 */
const cleanId = (text: string | undefined): string | null =>
  text?.split(/[?#&]/)[0].replace(/^\.+$/, '') || null;

/** The seven assistants; nothing else becomes the name of a screen. */
export const isAssistant = (id: unknown): boolean => /^[1-7]$/.test(String(id));

/** All fields, so that a link also puts away what an earlier one has left. */
export function parseLink(address: string): Omit<Intake, 'notificationData'> {
  const query = parseQuery(address);
  const pieces = address.split('/');
  const assistant = cleanId(pieces[5]);
  return {
    ...(Object.fromEntries(
      Object.entries(KEYWORDS).map(([keyword, field]) => [field, address.includes(keyword) ? query : null]),
    ) as Record<(typeof KEYWORDS)[keyof typeof KEYWORDS], LinkQuery | null>),
    moneyBoxId: cleanId(address.split('id-').slice(1).join('id-')),
    chatAIDataID: isAssistant(assistant) ? assistant : null,
    chatAIDataToken: cleanId(pieces[6]),
  };
}
