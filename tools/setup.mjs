import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { alone } from './alone.mjs';
import { giveUp, root, runQuietly } from './run.mjs';

const stamps = join(root, '.cache', 'setup');

/** What all builds need is looked after once in each command. */
let prepared;

/**
 * Prepares a fresh clone before anything runs. Each step runs again only when what it reads has changed. Of two
 * commands that begin together one waits, and finds the work done.
 */
export const setUp = ({ webApp, phones } = {}) =>
  alone(async () => {
    prepared ??= prepare();
    await prepared;
    if (webApp) await buildWebApp(webApps[webApp]);
    if (phones) await buildPhoneScripts();
  });

async function prepare() {
  await step('dependencies', ['package-lock.json'], 'node_modules', {
    says: 'Installing dependencies',
    // A finished installation is only brought up to date; one that was broken off begins anew.
    command: ['npm', [existsSync(stampOf('dependencies')) ? 'install' : 'ci', '--loglevel=error']],
    failure:
      'The dependencies could not be installed. Check the network connection and run the command again.',
  });
  await step('pictures', ['assets', 'tools/pictures', 'package-lock.json'], 'assets/drawn', {
    says: 'Drawing pictures',
    command: ['tsx', ['tools/pictures/draw.ts']],
    failure: 'The pictures could not be drawn; the lines above say why.',
  });
  await step(
    'sounds',
    ['assets/sounds.ts', 'tools/sounds', 'src/media/wavFile.ts'],
    'assets/drawn/sounds',
    {
      says: 'Ringing the bells',
      command: ['tsx', ['tools/sounds/make.ts']],
      failure: 'The sounds could not be made; the lines above say why.',
    },
  );
  await step('player', ['src/platform/vector', 'package-lock.json'], player, {
    says: 'Packing the player of animations',
    command: [
      'esbuild',
      [
        'src/platform/vector/worker.ts',
        '--bundle',
        '--minify',
        '--log-level=warning',
        `--outfile=${player}`,
      ],
    ],
    failure: 'The player could not be packed; the lines above say why.',
  });
}

const buildWebApp = ({ folder, env }) =>
  step(folder, [...sources, 'tools/web', ...compression], folder, {
    says: 'Building the web app',
    command: ['tsx', ['tools/web/build.mjs', folder]],
    env: { ...buildEnvironment, ...smallest, ...env },
    settings: givenSettings(),
    failure: 'The web app could not be built; the lines above say why.',
  });

const buildPhoneScripts = () =>
  step(phoneScripts, [...sources, 'tools/phones'], phoneScripts, {
    says: "Building the phones' scripts",
    command: ['node', ['tools/phones/build.mjs', phoneScripts]],
    env: buildEnvironment,
    settings: givenSettings(),
    failure: "The phones' scripts could not be built; the lines above say why.",
  });

/** A worker of the page, which knows nothing of the app's other scripts. */
const player = 'public/vector_player.js';

/** The sources of the app. */
const sources = [
  'src',
  'assets',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  '.env',
];

/** What the web app's files are compressed by. */
const compression = ['backend/http/webFiles.ts', 'backend/http/compression.ts'];

const givenSettings = () =>
  Object.entries(process.env).filter(([key]) => key.startsWith('ORLEM_SETTING_'));

/** Where the script of each phone lies, and the app's manifest beside them. */
export const phoneScripts = 'dist/phones';

/** What members get, and the same with the gallery of components in it for the journeys. */
export const webApps = {
  product: { folder: 'dist/web', env: {} },
  tested: { folder: 'dist/tested', env: { EXPO_PUBLIC_GALLERY: '1' } },
};

/** Expo builds without asking questions or the network. */
const buildEnvironment = { CI: '1', EXPO_OFFLINE: '1' };
/** A browser has to load the app first, so what no module uses is left out. */
const smallest = { EXPO_UNSTABLE_TREE_SHAKING: '1', EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1' };

const stampOf = (name) => join(stamps, name.replace('/', '-'));

async function step(name, inputs, output, { says, command, env, settings, failure }) {
  const stamp = stampOf(name);
  const state = digest(inputs, settings);
  if (existsSync(join(root, output)) && existsSync(stamp) && readFileSync(stamp, 'utf8') === state)
    return;
  console.log(`${says} …`);
  // What is broken off now is not taken for done when its inputs are as they were before.
  rmSync(stamp, { force: true });
  const began = Date.now();
  if ((await runQuietly(...command, { env })) !== 0) giveUp(failure);
  console.log(`${says} took ${((Date.now() - began) / 1000).toFixed(1)} s.`);
  mkdirSync(stamps, { recursive: true });
  writeFileSync(stamp, state);
}

/** One text for the contents of all inputs. */
function digest(inputs, settings = []) {
  const hash = createHash('sha256').update(process.version).update(JSON.stringify(settings.sort()));
  const add = (path) => {
    if (!existsSync(path) || path === join(root, 'assets', 'drawn')) return;
    if (statSync(path).isDirectory())
      for (const entry of readdirSync(path).sort()) add(join(path, entry));
    else if (!path.includes('.test.'))
      hash.update(path.slice(root.length)).update(readFileSync(path));
  };
  for (const input of inputs) add(join(root, input));
  return hash.digest('hex');
}
