// npm test: the unit tests, then the journeys in a real browser and on phones.
// Further words choose tests by name or file, for all kinds: npm test -- navigator
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { giveUp, read, root, run } from './run.mjs';
import { phoneScripts, setUp, webApps } from './setup.mjs';

const chosen = process.argv.slice(2);

// Whenever tests are run, they begin at noon on a Wednesday in the middle of May. What happens once a day would happen
// twice in a test that passes midnight, and some dates are special: a month's last, a Monday, one on which clocks change.
// To see how the app does on such a day, change the time here.
const atNoon = {
  ORLEM_AHEAD: Date.parse('2027-05-12T12:00Z') - Date.now(),
  NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --require "${join(root, 'tools/noon.cjs')}"`,
};

await setUp();
// Journeys in the browser take longest, so the build for them goes first. A unit test that fails ends everything.
const jest = ['-n', '5', 'jest', '--passWithNoTests', ...chosen];
const unitTests = run('nice', jest, { env: atNoon }).then(
  (code) => code === 0 || process.exit(code),
);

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

const runJourneys = (folder, projects, env) =>
  run(
    'playwright',
    [
      ...journeys,
      `--output=test-results/${folder}`,
      ...projects.map((name) => `--project=${name}`),
    ],
    // In a terminal, two reports at once would write over each other's lines.
    { env: { ...env, ...atNoon, PLAYWRIGHT_FORCE_TTY: '0' } },
  );

/** Both kinds begin when the unit tests have passed and the app that they need is built. */
async function journeysOnPhones() {
  if (!found.includes('[android]')) return 0;
  await unitTests;
  await setUp({ phones: true });
  return runJourneys('phones', ['android', 'ios'], { ORLEM_PHONE_SCRIPTS: keep(phoneScripts) });
}

async function journeysInBrowser() {
  if (!found.includes('[browser]')) return 0;
  const built = setUp({ webApp: 'tested' });
  const [ORLEM_CHROMIUM] = await Promise.all([findChromium(), built, unitTests]);
  const ORLEM_APP_FOLDER = keep(webApps.tested.folder);
  return runJourneys('browser', ['browser'], { ORLEM_CHROMIUM, ORLEM_APP_FOLDER });
}

const [phones, browser] = await Promise.all([journeysOnPhones(), journeysInBrowser(), unitTests]);
if (phones !== 0)
  giveUp('Journeys on phones have failed. Their report stands above, among those in the browser.');
process.exit(browser);
