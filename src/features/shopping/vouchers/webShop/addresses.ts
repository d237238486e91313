import type { FeatureConfigs } from '#/app/services/featureConfigs';
import { webAddress } from '#/app/services/openAddress';

/** The shop's site, where the operator wants it shown in place of the app's own list. */
export const webShopOf = (config: FeatureConfigs['TalvekConfig']): string | undefined =>
  String(config?.webViewMode) === '1' ? webAddress(config?.webViewUrl) : undefined;

export function startAddress(
  site: string,
  visitor: { lang: string; email: string; user_uuid: string },
): string {
  const query = Object.entries({ gp: 'zelvoraApp', ...visitor }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${site}${site.includes('?') ? '&' : '?'}${query.join('&')}`;
}

const MARKS = ['platnosc', 'gateway_payment_type=zelvoraApp', 'status=waitingForPayment'];

const decoded = (text: string) => decodeURIComponent(text.replace(/\+/g, ' '));

/** The uuid of the order for whose payment a page of the shop waits. Nobody else's page asks for money. */
export function waitingOrder(
  site: string,
  { url, loading }: { url: string; loading: boolean },
): string | undefined {
  if (loading || !url.includes('?') || !MARKS.every((mark) => url.includes(mark))) return undefined;
  try {
    if (new URL(url).origin !== new URL(site).origin) return undefined;
    // The shop may have packed its query into a parameter, so it is unpacked first.
    const [, uuid = ''] = /[?&]uuid(?:=([^&#]*)|&|#|$)/.exec(decoded(url.slice(url.indexOf('?')))) ?? [];
    return decoded(uuid) || undefined;
  } catch {
    return undefined;
  }
}
