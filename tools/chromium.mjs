import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { giveUp, runQuietly } from './run.mjs';

/** Draws pages without a window around them: the others do so even where nobody sees it. Debian has it as a package. */
const windowless = 'chromium-headless-shell';
const names = [
  windowless,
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
/** What members write and the app's own typefaces do not have. */
const fonts = ['fonts-liberation', 'fonts-noto-core', 'fonts-noto-cjk'];

function onThisMachine() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...paths, ...elsewhere].find((path) => existsSync(path));
}

const succeeds = (command, args) => {
  try {
    execFileSync(command, args, { stdio: 'ignore' });
    return true;
  } catch {
    return false;
  }
};

const isDebian = () => succeeds('apt-get', ['--version']);
const debianPackage = () => (succeeds('apt-cache', ['show', windowless]) ? windowless : 'chromium');

async function install() {
  console.log('Installing Chromium …');
  await runQuietly('apt-get', ['update', '-qq']);
  // Another command may be installing something, too.
  const options = ['-y', '-qq', '--no-install-recommends', '-o', 'DPkg::Lock::Timeout=600'];
  await runQuietly('apt-get', ['install', ...options, debianPackage(), ...fonts]);
}

/**
 * The browser for the journeys: the setting ORLEM_CHROMIUM, else Debian's without a window, installed now if need be,
 * else one on this machine.
 */
export async function findChromium() {
  const given = process.env.ORLEM_CHROMIUM;
  if (given) {
    if (existsSync(given)) return given;
    giveUp(`ORLEM_CHROMIUM names ${given}, and no such file exists.`);
  }
  const found = onThisMachine();
  if (found?.endsWith(windowless)) return found;
  const isBetter = () => !found || debianPackage() === windowless;
  if (process.getuid?.() === 0 && isDebian() && isBetter()) await install();
  return (
    onThisMachine() ??
    giveUp(
      isDebian()
        ? `The journeys need Chromium. Install it with: sudo apt-get install ${debianPackage()}`
        : 'The journeys need Chromium or Chrome. Install one, or name it in the variable ORLEM_CHROMIUM.',
    )
  );
}
