import { readFileSync } from 'node:fs';
import { put } from './files';

const [command, code, file] = process.argv.slice(2);
if (command === 'put') console.log(`${put(code, readFileSync(file, 'utf8'))} texts put into ${code}`);
