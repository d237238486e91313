// Exports the app with the tests' pages in it and serves it with a stand-in that forgets everything.
import { execFileSync, spawn } from 'node:child_process';

/** Runs side by side need a folder each. */
const folder = process.env.ZELVORA_APP ?? 'dist-test';

const env = { ...process.env, EXPO_PUBLIC_KIT: '1' };
execFileSync('node', ['scripts/exportWeb.mjs', folder], { stdio: 'inherit', env });

const server = spawn('node', ['--import', 'tsx', 'operator/main.ts'], {
  stdio: 'inherit',
  env: { ...process.env, ZELVORA_APP: folder, ZELVORA_STATE: 'memory', ZELVORA_FAULTS: '1' },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
