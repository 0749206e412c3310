// npm run phones: the script bundles for Android and iOS, as they ship.
import { run } from './run.mjs';
import { buildEnvironment, setUp } from './setup.mjs';

await setUp();
const platforms = ['--platform', 'android', '--platform', 'ios'];
process.exit(
  await run('expo', ['export', ...platforms, '--output-dir', 'dist/phones'], {
    env: buildEnvironment,
  }),
);
