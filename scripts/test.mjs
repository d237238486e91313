// Runs Jest and Playwright side by side: alone, each leaves cores idle while it starts and while it ends.
import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** A process each, without Jest's workers: it kills those that take over half a second to end, for whatever reason. */
const PROJECTS = [['android'], ['ios'], ['logic', 'components']];

function startJest(projects) {
  // With room for young objects, the walks spend less on collecting them.
  const jest = ['--max-semi-space-size=64', 'node_modules/jest/bin/jest.js', '--runInBand'];
  const child = spawn('node', [...jest, '--openHandlesTimeout=10000', '--selectProjects', ...projects]);
  const report = [];
  const note = (text) => {
    report.push(text);
    // A test has left a timer or a connection behind, which fails the run.
    if (text.includes('Jest did not exit')) child.kill();
  };
  for (const stream of [child.stdout, child.stderr]) stream.on('data', note);
  return { name: `Jest (${projects.join(', ')})`, child, report };
}

const runs = [
  ...PROJECTS.map(startJest),
  {
    name: 'Playwright',
    child: spawn('node', ['node_modules/@playwright/test/cli.js', 'test'], { stdio: 'inherit' }),
    report: [],
  },
];

// Playwright takes its server and its browsers along only when it is interrupted.
for (const signal of ['SIGINT', 'SIGTERM'])
  process.on(signal, () => runs.map(({ child }) => child.kill('SIGINT')));

const ends = await Promise.all(runs.map(({ child }) => once(child, 'close')));
// One report after the other.
console.log(`\n${Buffer.concat(runs.flatMap(({ report }) => report))}`);
for (const [at, { name }] of runs.entries())
  console.log(`${name} ${ends[at][0] === 0 ? 'passed' : 'FAILED'}.`);
process.exitCode = ends.every(([code]) => code === 0) ? 0 : 1;
