import type { Payer } from './payers';

/** How a payment ended; "ask" when only the operator's service can tell. */
export type Result = 'success' | 'failure' | 'ask';

interface Sign {
  result: Result;
  /** Must stand in the host or the path: payment pages carry their ways back as parameters. */
  inPath: string;
  /** May stand anywhere. */
  anywhere?: string;
}

const endPages = (prefix = ''): Sign[] => [
  { result: 'success', inPath: `${prefix}/callback/success/` },
  { result: 'failure', inPath: `${prefix}/callback/reject/` },
];

/** An address with both words is a success only where its path says so. */
const callback: Sign[] = [
  { result: 'success', inPath: 'callback/success' },
  { result: 'failure', inPath: 'callback', anywhere: 'reject' },
  { result: 'success', inPath: 'callback', anywhere: 'success' },
];

/** The first one that fits counts. */
const signs: Record<Payer, Sign[]> = {
  dotpay: [{ result: 'ask', inPath: '/t2/result/' }, ...endPages()],
  dpay: endPages(),
  paymenterio: callback,
  paypal: callback,
  paysafecash: endPages('/paysafecash'),
};

/** What the address that an operator's page has moved on to says of the payment. */
export function resultAt(payer: Payer, address: string): Result | undefined {
  let place: string;
  try {
    const { host, pathname } = new URL(address);
    place = host + pathname;
  } catch {
    return undefined;
  }
  return signs[payer].find(
    ({ inPath, anywhere = '' }) => place.includes(inPath) && address.includes(anywhere),
  )?.result;
}

/**
 * Tells for one payment whether a result is news. Pages report an address several times. A payment that was
 * refused can still succeed, as its page stays open; after a success nothing more counts.
 */
export function newsOnly(): (result: Result) => boolean {
  const known = new Set<Result>();
  return (result) => {
    if (known.has('success') || known.has(result)) return false;
    known.add(result);
    return true;
  };
}
