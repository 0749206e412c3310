// npm test: the set-up, the unit tests, then the journeys in a real browser.
// Further words choose tests by name or file, for both kinds: npm test -- navigator
import { findChromium } from './chromium.mjs';
import { run } from './run.mjs';
import { setUp } from './setup.mjs';

const chosen = process.argv.slice(2);

await setUp({ webApp: 'tested' });
const browser = await findChromium();
const unit = await run('jest', ['--passWithNoTests', ...chosen]);
const journeys = await run(
  'playwright',
  ['test', '--config', 'e2e/playwright.config.ts', '--pass-with-no-tests', ...chosen],
  { env: { ORLEM_CHROMIUM: browser } },
);
process.exit(unit || journeys);
