// Runs Jest and Playwright side by side: alone, each leaves cores idle while it starts and while it ends.
import { spawn } from 'node:child_process';
import { once } from 'node:events';

const jest = spawn('node', ['node_modules/jest/bin/jest.js', '--maxWorkers=40%']);
const playwright = spawn('node', ['node_modules/@playwright/test/cli.js', 'test'], { stdio: 'inherit' });

// One report after the other.
const report = [];
for (const stream of [jest.stdout, jest.stderr]) stream.on('data', (text) => report.push(text));

// Playwright takes its server and its browsers along only when it is interrupted.
for (const signal of ['SIGINT', 'SIGTERM'])
  process.on(signal, () => [jest, playwright].map((runner) => runner.kill('SIGINT')));

const ends = await Promise.all([jest, playwright].map((runner) => once(runner, 'close')));
const [ofJest, ofPlaywright] = ends.map(([code]) => (code === 0 ? 'passed' : 'FAILED'));
console.log(`\n${Buffer.concat(report)}\nJest ${ofJest}, Playwright ${ofPlaywright}.`);
process.exitCode = ends.every(([code]) => code === 0) ? 0 : 1;
