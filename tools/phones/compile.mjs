// npm run phones: the script of each phone, compiled as it ships.
import { statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { root, run } from '../run.mjs';
import { phoneScripts, setUp } from '../setup.mjs';

await setUp({ phones: true });
const folders = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
const compilers = dirname(createRequire(import.meta.url).resolve('hermes-compiler/package.json'));
/**
 * The folder is looked up by `process.platform`: 'darwin' leads to hermesc/osx-bin/hermesc. A
 * platform that isn't among the three gives undefined, on which `join` throws before anything is
 * compiled.
 */
const compiler = join(compilers, 'hermesc', folders[process.platform], 'hermesc');

const codes = await Promise.all(
  ['android', 'ios'].map(async (phone) => {
    const compiled = join(root, phoneScripts, `${phone}.hbc`);
    const script = join(root, phoneScripts, `${phone}.js`);
    const code = await run(compiler, ['-w', '-emit-binary', '-out', compiled, script]);
    if (code === 0) console.log(`${(statSync(compiled).size / 1e6).toFixed(1)} MB  ${compiled}`);
    return code;
  }),
);
// The larger code becomes this process's own: 0 and 2 exit with 2, so one failed phone is enough
// to fail the command.
process.exit(Math.max(...codes));
