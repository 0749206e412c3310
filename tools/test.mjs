// npm test: the unit tests, then the journeys in a real browser and on phones.
// Further words choose tests by name or file, for all kinds: npm test -- navigator
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { giveUp, read, root, run } from './run.mjs';
import { phoneScripts, setUp, webApps } from './setup.mjs';

const chosen = process.argv.slice(2);

await setUp();
const unitTests = run('jest', ['--passWithNoTests', ...chosen]);

const journeys = [
  'test',
  '--config',
  'e2e/playwright.config.ts',
  '--pass-with-no-tests',
  ...chosen,
];
const found = await read('playwright', [...journeys, '--list', '--reporter', 'list']);

// Another run may build the app anew: these journeys stay with the one that they began with.
const kept = mkdtempSync(join(tmpdir(), 'orlem-'));
process.on('exit', () => rmSync(kept, { recursive: true, force: true }));
const keep = (folder) => {
  const copy = join(kept, folder);
  // With the times, which tell what was compressed after its last change.
  cpSync(join(root, folder), copy, { recursive: true, preserveTimestamps: true });
  return copy;
};

const travel = (place, projects, env) =>
  run(
    'playwright',
    [...journeys, `--output=test-results/${place}`, ...projects.map((name) => `--project=${name}`)],
    // In a terminal, two reports at once would write over each other's lines.
    { env: { ...env, PLAYWRIGHT_FORCE_TTY: '0' } },
  );

/** Journeys begin as soon as the unit tests have passed and the app that they need is built. */
async function travelOnPhones() {
  if (!found.includes('[android]')) return 0;
  const unit = await unitTests;
  if (unit !== 0) return unit;
  await setUp({ phones: true });
  return travel('phones', ['android', 'ios'], { ORLEM_PHONE_SCRIPTS: keep(phoneScripts) });
}

async function travelInBrowser() {
  if (!found.includes('[browser]')) return 0;
  const built = setUp({ webApp: 'tested' });
  const [unit, ORLEM_CHROMIUM] = await Promise.all([unitTests, findChromium(), built]);
  const ORLEM_APP_FOLDER = keep(webApps.tested.folder);
  return unit || travel('browser', ['browser'], { ORLEM_CHROMIUM, ORLEM_APP_FOLDER });
}

const [unit, phones, browser] = await Promise.all([unitTests, travelOnPhones(), travelInBrowser()]);
if (unit === 0 && phones !== 0)
  giveUp('Journeys on phones have failed. Their report stands above, among those in the browser.');
process.exit(unit || browser);
