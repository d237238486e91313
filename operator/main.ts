import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { operator } from './index';
import { safeHeaders } from './shared/safeHeaders';

/** The production way: the exported app and the operator on one port. ZELVORA_APP names another export. */
const dist = join(__dirname, '..', process.env.ZELVORA_APP ?? 'dist');
const port = Number(process.env.PORT ?? 8080);

const page = readFileSync(join(dist, 'index.html'), 'utf8');
/** The scripts that stand in the page itself, as a browser's policy names them. */
const ownScripts = Array.from(
  page.matchAll(/<script>([^]*?)<\/script>/g),
  ([, code]) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
);

const app = new Hono();
app.route('/', operator);
app.use(safeHeaders(["'self'", ...ownScripts]));
app.use(
  '*',
  serveStatic({
    root: dist,
    precompressed: true,
    // Names of built files change with their content.
    onFound: (path, context) => {
      if (/\/(_expo\/static|fonts)\//.test(path))
        context.header('Cache-Control', 'public, max-age=31536000, immutable');
    },
  }),
);
// Any other address belongs to the app itself.
app.get('*', (context) =>
  /\.\w+$|^\/(operator|[\w-]+\/api)(\/|$)/.test(context.req.path) ? context.notFound() : context.html(page),
);

// By a slow network, photos take longer than the five minutes that Node would allow.
const serverOptions = { requestTimeout: 0 };
const server = serve({ fetch: app.fetch, port, serverOptions }, () =>
  console.log(`Zelvora runs at http://localhost:${port}`),
);
server.on('error', ({ message }) => {
  console.error(`${message}. PORT names another port.`);
  process.exit(1);
});

// Ends by the usual way, which writes what the operator still has to remember.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
