// One command for a newcomer: the app and the stand-in operator, at one address.
import { spawn } from 'node:child_process';

const port = process.env.PORT ?? '8080';
const address = `http://localhost:${port}`;
const expo = spawn('node', ['node_modules/expo/bin/cli', 'start', '--port', port], {
  stdio: 'inherit',
  env: { EXPO_PUBLIC_KIT: '1', EXPO_OFFLINE: '1', ...process.env },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => expo.kill(signal));
expo.on('exit', (code) => process.exit(code ?? 0));

// The first page is built while the user reads the address.
for (let tries = 0; tries < 120; tries++) {
  await new Promise((done) => setTimeout(done, 500));
  const isUp = await fetch(address).then(
    (answer) => answer.ok,
    () => false,
  );
  if (!isUp) continue;
  console.log(`\n  Zelvora is ready:  ${address}\n`);
  break;
}
