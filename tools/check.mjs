// npm run check: types, format, lint, and which way imports point.
import { run } from './run.mjs';
import { setUp } from './setup.mjs';

await setUp();
const codes = await Promise.all([
  run('tsc', ['-p', '.']),
  run('biome', ['check', '--error-on-warnings']),
]);
process.exit(Math.max(...codes));
