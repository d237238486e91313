/*
 * Opens the web page screen with an address that isn't of the web and expects the error text.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'an address that is no page': {
    route: 'Home_WebView',
    params: { url: 'javascript:alert(1)' },
    shows: 'Something went wrong',
  },
};
