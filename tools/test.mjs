// npm test: the unit tests, then the journeys in a real browser and on phones.
// Further words choose tests by name or file, for all kinds: npm test -- navigator
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findChromium } from './chromium.mjs';
import { read, root, run } from './run.mjs';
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
const inBrowser = found.includes('[browser]');
const onPhones = found.includes('[android]');
if (!inBrowser && !onPhones) process.exit(await unitTests);

// Side by side, since a build can use only a few of the machine's cores.
const [unit, ORLEM_CHROMIUM] = await Promise.all([
  unitTests,
  inBrowser ? findChromium() : undefined,
  setUp({ webApp: 'tested', phones: onPhones }),
]);
if (unit !== 0) process.exit(unit);

// Another run may build the app anew: these journeys stay with the one that they began with.
const kept = mkdtempSync(join(tmpdir(), 'orlem-'));
process.on('exit', () => rmSync(kept, { recursive: true, force: true }));
const keep = (folder) => {
  const copy = join(kept, folder);
  // With the times, which tell what was compressed after its last change.
  cpSync(join(root, folder), copy, { recursive: true, preserveTimestamps: true });
  return copy;
};
const env = { ORLEM_CHROMIUM, ORLEM_APP_FOLDER: keep(webApps.tested.folder) };
if (onPhones) env.ORLEM_PHONE_SCRIPTS = keep(phoneScripts);
process.exit(await run('playwright', journeys, { env }));
