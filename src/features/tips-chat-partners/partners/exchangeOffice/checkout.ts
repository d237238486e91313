import { isAmount } from '#/app/services/money';

/** The order that the address of the partner's checkout carries. */
export interface OrvaneCheckoutData {
  transactionUuid: string;
  amount: number | string;
  currency: string;
  operationName: string;
  recipientsName: string;
  externalId: string | number;
}

/** The configured address comes with a stray blank. */
export const siteAddress = (url = '') => url.replace(' ', '');

function isSameOrigin(one: string, other: string): boolean {
  try {
    return new URL(one).origin === new URL(other).origin;
  } catch {
    return false;
  }
}

const decoded = (text: string) => decodeURIComponent(text.replace(/\+/g, ' '));

function textOfBase64(base64: string): string {
  // A "+" that wasn't encoded twice has become a blank.
  const letters = atob(base64.replace(/ /g, '+').replace(/=+$/, ''));
  return new TextDecoder().decode(Uint8Array.from(letters, (letter) => letter.charCodeAt(0)));
}

const isFilled = (value: unknown) => typeof value === 'number' || (typeof value === 'string' && value !== '');

function isOrder(record: any): record is OrvaneCheckoutData {
  const { transactionUuid, amount, currency, operationName, recipientsName, externalId } = record ?? {};
  return (
    [transactionUuid, amount, currency, operationName, recipientsName, externalId].every(isFilled) &&
    // It becomes part of the path of a signed request.
    /^[a-z\d-]+$/i.test(transactionUuid) &&
    isAmount(amount)
  );
}

/** The order that waits for its payment at this address; nothing at any other. Only the partner's `site` may ask for money. */
export function orderAt(site: string, address: string): OrvaneCheckoutData | 'empty' | 'invalid' | undefined {
  const isWaiting = address.includes('/checkout') && address.includes('result=waiting');
  if (!isWaiting || !isSameOrigin(site, address)) return undefined;
  try {
    const query = decoded(address.slice(Math.max(0, address.indexOf('?'))));
    const data = /[?&]data(?:=([^&#]*)|&|#|$)/.exec(query)?.[1];
    if (!data) return undefined;
    const text = textOfBase64(decoded(data));
    if (!text) return 'empty';
    const record: unknown = JSON.parse(text);
    return isOrder(record) ? record : 'invalid';
  } catch {
    return 'invalid';
  }
}
