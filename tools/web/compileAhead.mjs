// Browsers compile a function when it is first called, and the first chat that is opened waits for hundreds of them.
// Those of a file with this mark are compiled while it loads, beside the page's own thread.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { inBrackets } from './bundle.ts';
import { firstScreens, nextScreens } from './screens.mjs';
import { scriptsOf } from './scriptsOf.mjs';

const MARK = '//# allFunctionsCalledOnLoad\n';

/** `ownFiles` are those with which the page starts. */
export function compileAhead(folder, filesFor, ownFiles) {
  const change = (file, by) => {
    const path = join(folder, file);
    writeFileSync(path, by(readFileSync(path, 'utf8')));
  };
  // The first screens would wait for functions that they don't call, but all their modules run.
  const first = [...ownFiles, ...scriptsOf(folder, filesFor, Object.values(firstScreens).flat())];
  for (const file of first) change(file, inBrackets);
  for (const file of scriptsOf(folder, filesFor, nextScreens))
    if (!first.includes(file)) change(file, (script) => MARK + script);
}
