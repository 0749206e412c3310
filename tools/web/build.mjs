// tsx tools/web/build.mjs <folder>: the web app as a browser loads it. Each screen loads only the modules that it needs, the
// start runs in short steps, and every file lies there compressed. `bundle` beside it describes the form that Expo's bundler
// writes: when an update changes that form, the build ends and says so.
import { compressFolder } from '../../backend/http/webFiles.ts';
import { run } from '../run.mjs';
import { compileAhead } from './compileAhead.mjs';
import { nameDrawings } from './nameDrawings.mjs';
import { paintFirst } from './paintFirst.mjs';
import { runInSteps } from './runInSteps.mjs';
import { firstScreens } from './screens.mjs';
import { splitShared } from './splitShared.mjs';

// The bundler ends with it.
process.on('SIGTERM', () => process.exit(1));
const [folder] = process.argv.slice(2);
const code = await run('expo', ['export', '--platform', 'web', '--output-dir', folder]);
if (code !== 0) process.exit(code);
const filesFor = splitShared(folder, [
  ['AppStart', 'RegisterView'],
  ['SignInViewOld', 'EditView'],
  firstScreens.members,
]);
const first = paintFirst(folder, filesFor);
runInSteps(folder, first.at(-1));
compileAhead(folder, filesFor, first);
nameDrawings(folder);
// Last, because the backend sends these forms of the files.
await compressFolder(folder);
