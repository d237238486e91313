/*
 * Deletes the state folder and all in it; a missing folder is no error.
 */
import { rmSync } from 'node:fs';
import { stateFolder } from './shared/keptState';

rmSync(stateFolder, { recursive: true, force: true });
console.log('The operator has forgotten everything: the demo accounts are as new at the next request.');
