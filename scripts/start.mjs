// One command for a newcomer: the app and the stand-in operator, at one address.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

/** The port, or the next one that nobody uses. */
async function freePort(port) {
  const isFree = await new Promise((tell) => {
    const server = createServer();
    server.once('error', () => tell(false));
    server.listen(port, () => server.close(() => tell(true)));
  });
  return isFree ? port : freePort(port + 1);
}

const wanted = Number(process.env.PORT ?? 8081);
const port = await freePort(wanted);
if (port !== wanted)
  console.log(`Port ${wanted} is taken. At ${port} the operator keeps accounts of its own.`);
const address = `http://localhost:${port}`;
const expo = spawn('node', ['node_modules/expo/bin/cli', 'start', '--port', String(port)], {
  stdio: 'inherit',
  env: { EXPO_PUBLIC_KIT: '1', EXPO_OFFLINE: '1', ...process.env },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => expo.kill(signal));
// Tests have started it, and are gone.
process.on('disconnect', () => expo.kill());
expo.on('exit', (code) => process.exit(code ?? 0));

for (let tries = 0; tries < 120; tries++) {
  await new Promise((done) => setTimeout(done, 500));
  const page = await fetch(address).then(
    (answer) => answer.ok && answer.text(),
    () => '',
  );
  if (!page) continue;
  console.log(`\n  Zelvora is ready:  ${address}\n`);
  // Asking for the app's script has it built while the user turns to the browser.
  const script = /<script src="([^"]+)"/.exec(page)?.[1];
  if (script)
    await fetch(address + script).then(
      (answer) => answer.text(),
      () => '',
    );
  break;
}
