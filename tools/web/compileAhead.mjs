// Browsers compile a function when it is first called, and whoever opens their first chat waits for hundreds of them.
// Those of a file with this mark are compiled while it loads, beside the page's own thread.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { firstScreens } from './paintFirst.mjs';
import { scriptsOf } from './scriptsOf.mjs';

const MARK = '//# allFunctionsCalledOnLoad\n';

/** Where members go from the first screens. The code for them comes when the app has become calm. */
const nextScreens = ['ChatroomViewV2', 'ProfileView', 'AngelRadioView'];

export function compileAhead(folder, filesFor) {
  // The first screens would wait for functions that they don't call.
  const first = scriptsOf(folder, filesFor, Object.values(firstScreens).flat());
  for (const file of scriptsOf(folder, filesFor, nextScreens)) {
    const path = join(folder, file);
    if (!first.includes(file)) writeFileSync(path, MARK + readFileSync(path, 'utf8'));
  }
}
