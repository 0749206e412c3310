// npm run bench: how fast the app is, as a table of figures. Nothing passes or fails here.
// `npm run bench -- 10` measures for ten seconds in place of sixty, `npm run bench -- 10 tap` only what has that name.
import { findChromium } from './chromium.mjs';
import { run } from './run.mjs';
import { setUp, webApps } from './setup.mjs';

await setUp({ webApp: 'tested' });
const env = {
  ORLEM_CHROMIUM: await findChromium(),
  ORLEM_APP_FOLDER: process.env.ORLEM_APP_FOLDER ?? webApps.tested.folder,
};
process.exit(await run('tsx', ['tools/bench/bench.ts', ...process.argv.slice(2)], { env }));
