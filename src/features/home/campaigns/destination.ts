import type { Banner } from '#/app/services/campaignCheck';
import { isRouteName, type Params, type RouteName } from '#/app/services/navigation';
import { webAddress } from '#/app/services/openAddress';

/** Where a press on a banner leads; nowhere when it names neither a screen that we have nor a web page. */
export function destinationOf({
  navigate_view: view,
  parameter,
  navigate_url: url,
}: Banner): [RouteName, Params?] | undefined {
  if (view === 'MainTalvek' && parameter) return ['VoucherNew', { uuid: parameter }];
  if (view && isRouteName(view)) return [view];
  return webAddress(url) ? ['Home_WebView', { url: url!.trim() }] : undefined;
}
