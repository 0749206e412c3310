// node tools/phones/build.mjs <folder>: the script of each phone, and what the app's native side knows about the app.
import { readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { read, run } from '../run.mjs';

// The bundler ends with it.
process.on('SIGTERM', () => process.exit(1));
const [folder] = process.argv.slice(2);
const platforms = ['--platform', 'android', '--platform', 'ios'];
// `npm run phones` compiles it, as phones get it. The journeys on phones run it as it is.
const form = ['--no-bytecode', '--no-minify'];
const code = await run('expo', ['export', ...platforms, ...form, '--output-dir', folder]);
if (code !== 0) process.exit(code);

const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
for (const [phone, { bundle }] of Object.entries(fileMetadata))
  renameSync(join(folder, bundle), join(folder, `${phone}.js`));
const manifest = await read('expo', ['config', '--json', '--type', 'public']);
writeFileSync(join(folder, 'app.json'), manifest);
