import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { giveUp, run } from './run.mjs';

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function onThisMachine() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...paths, ...elsewhere].find((path) => existsSync(path));
}

const hasDebianPackages = () => {
  try {
    execFileSync('apt-get', ['--version'], { stdio: 'ignore' });
    return true;
  } catch {
    return false;
  }
};

/** The browser for the journeys: the setting ORLEM_CHROMIUM, else one on this machine, else Debian's, installed now. */
export async function findChromium() {
  const given = process.env.ORLEM_CHROMIUM;
  if (given) {
    if (existsSync(given)) return given;
    giveUp(`ORLEM_CHROMIUM names ${given}, and no such file exists.`);
  }
  const found = onThisMachine();
  if (found) return found;
  if (hasDebianPackages() && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    await run('apt-get', ['update', '-qq']);
    await run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-core', 'fonts-noto-cjk']);
    const installed = onThisMachine();
    if (installed) return installed;
  }
  return giveUp(
    hasDebianPackages()
      ? 'The journeys need Chromium. Install it with: sudo apt-get install chromium'
      : 'The journeys need Chromium or Chrome. Install one, or name it in the variable ORLEM_CHROMIUM.',
  );
}
