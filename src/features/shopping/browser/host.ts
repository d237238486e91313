import { webAddress } from '#/app/services/openAddress';

/** As many letters as the bar of a small phone has room for. */
const LONGEST = 30;

/** Whose page an address is. A long host loses its beginning, because only its end tells the owner. */
export function hostOf(address: string): string {
  const page = webAddress(address);
  if (!page) return address;
  const { host } = new URL(page);
  return host.length > LONGEST ? `…${host.slice(1 - LONGEST)}` : host;
}
