// npm run check: types, format, lint, and which way imports point. With `-- --write` it mends what it can.
import { run } from './run.mjs';
import { setUp } from './setup.mjs';

await setUp();
const codes = await Promise.all([
  run('tsc', ['-p', '.']),
  run('biome', ['check', '--error-on-warnings', ...process.argv.slice(2)]),
]);
process.exit(Math.max(...codes));
