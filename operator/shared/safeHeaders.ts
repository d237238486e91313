import { secureHeaders } from 'hono/secure-headers';

type Policy = NonNullable<NonNullable<Parameters<typeof secureHeaders>[0]>['contentSecurityPolicy']>;

/** Nobody else's script runs in a page, and nobody else's page frames it. */
export const safeHeaders = (scriptSrc: Policy['scriptSrc']) =>
  secureHeaders({
    contentSecurityPolicy: { scriptSrc, baseUri: ["'none'"], frameAncestors: ["'self'"] },
    // With none at all, browsers hide a form's origin from its own server, and `npm start` refuses it.
    referrerPolicy: 'same-origin',
    // Pictures are shown in frames without an origin, and plain http serves the demo.
    crossOriginResourcePolicy: false,
    strictTransportSecurity: false,
  });
