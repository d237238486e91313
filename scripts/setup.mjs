// Brings what a fresh clone lacks, says what it does, and is done in a moment when nothing is missing.
import { execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const run = (command) => execSync(command, { stdio: 'inherit' });

const mark = 'node_modules/.installed';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
if (!existsSync(mark) || readFileSync(mark, 'utf8') !== wanted) {
  console.log('Installing the packages (about half a minute) ...');
  run('npm ci --no-audit --no-fund');
  writeFileSync(mark, wanted);
}

if (process.argv.includes('--browser')) await provideBrowser();

async function provideBrowser() {
  // Only now: a fresh clone has just got what this needs.
  const { findBrowser } = await import('./browser.mjs');
  if (findBrowser()) return;
  console.log('The tests need a browser. Looking for Chromium ...');
  const ways = [
    process.getuid?.() === 0 && 'apt-get update -qq && apt-get install -y -qq chromium-headless-shell',
    'npx playwright install chromium',
  ];
  for (const way of ways.filter(Boolean)) {
    try {
      run(way);
      if (findBrowser()) return;
    } catch {
      // The next way may work.
    }
  }
  console.error('No Chromium found. Install it, or name its file in the variable CHROMIUM.');
  process.exit(1);
}
