import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { newState } from '../seed';
import { systemClock } from './clock';
import { CONTENTS } from './files';
import { type State, VERSION } from './state';

export const stateFolder = join(__dirname, '..', '.state');

/** A state for each port, which Expo's server tells in a way of its own: two of them would overwrite each other's. */
const ownFolder = join(stateFolder, process.env.RCT_METRO_PORT ?? process.env.PORT ?? 'served');
const file = join(ownFolder, 'state.json');
const filesFolder = join(ownFolder, 'files');

/** Photos are too large to be written with the state after every request: each is written once. */
function writeContents(contents: Record<string, string>): void {
  mkdirSync(filesFolder, { recursive: true });
  const written = new Set(readdirSync(filesFolder));
  for (const [id, text] of Object.entries(contents))
    if (!written.delete(id)) writeFileSync(join(filesFolder, id), text, { encoding: 'base64', mode: 0o600 });
  for (const dropped of written) rmSync(join(filesFolder, dropped));
}

const readContents = () =>
  Object.fromEntries(
    (existsSync(filesFolder) ? readdirSync(filesFolder) : []).map((id) => [
      id,
      readFileSync(join(filesFolder, id), 'base64'),
    ]),
  );

interface Kept {
  state: State;
  waiting?: NodeJS.Timeout;
}

/** An edit of the operator's code loads this module anew; the state stays what it was. */
const memory = globalThis as { zelvoraOperator?: Kept };

/** The state of the running operator, written to a file shortly after each request. */
export function keptState() {
  const inMemoryOnly = process.env.ZELVORA_STATE === 'memory';
  const read = (): State => {
    if (!inMemoryOnly && existsSync(file)) {
      try {
        const state = JSON.parse(readFileSync(file, 'utf8'));
        if (state.version === VERSION)
          return { ...state, parts: { ...state.parts, [CONTENTS]: readContents() } };
      } catch {
        console.warn("The operator's state can't be read, so it starts anew.");
      }
    }
    return newState(systemClock);
  };

  const isFirst = !memory.zelvoraOperator;
  memory.zelvoraOperator ??= { state: read() };
  const kept = memory.zelvoraOperator;
  if (kept.state.version !== VERSION) kept.state = newState(systemClock);

  const write = () => {
    clearTimeout(kept.waiting);
    kept.waiting = undefined;
    const { [CONTENTS]: contents = {}, ...parts } = kept.state.parts;
    writeContents(contents as Record<string, string>);
    writeFileSync(`${file}.${process.pid}`, JSON.stringify({ ...kept.state, parts }), { mode: 0o600 });
    renameSync(`${file}.${process.pid}`, file);
  };

  const writeLater = () => {
    kept.waiting = undefined;
    try {
      // `npm run reset` may have removed the file meanwhile.
      if (existsSync(file)) write();
    } catch (error) {
      console.warn("The operator's state can't be written:", String(error));
    }
  };

  if (isFirst && !inMemoryOnly) {
    write();
    process.on('exit', () => kept.waiting && existsSync(file) && write());
  }

  return {
    current: (): State => {
      // `npm run reset` has removed the file.
      if (!inMemoryOnly && !existsSync(file)) {
        kept.state = newState(systemClock);
        write();
      }
      return kept.state;
    },
    save: (): void => {
      if (!inMemoryOnly) kept.waiting ??= setTimeout(writeLater, 300).unref();
    },
  };
}
