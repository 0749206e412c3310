// npm test: the set-up, the unit tests, then the journeys in a real browser.
// Further words choose tests by name or file, for both kinds: npm test -- navigator
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { root, run } from './run.mjs';
import { setUp, webApps } from './setup.mjs';

const chosen = process.argv.slice(2);

await setUp({ webApp: 'tested' });
// Another run may build the app anew: these journeys stay with the one that they began with.
const appFolder = mkdtempSync(join(tmpdir(), 'orlem-'));
process.on('exit', () => rmSync(appFolder, { recursive: true, force: true }));
cpSync(join(root, webApps.tested.folder), appFolder, { recursive: true });

const browser = await findChromium();
const unit = await run('jest', ['--passWithNoTests', ...chosen]);
const journeys = await run(
  'playwright',
  ['test', '--config', 'e2e/playwright.config.ts', '--pass-with-no-tests', ...chosen],
  { env: { ORLEM_CHROMIUM: browser, ORLEM_APP_FOLDER: appFolder } },
);
process.exit(unit || journeys);
