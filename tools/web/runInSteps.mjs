// A module runs together with all that it needs, and a slow phone answers nothing meanwhile. So the start, and the screens
// to which members go first, run in steps: each is a task of its own, and they keep the order.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exchange, modulesOf, SCRIPTS, start, unknownForm } from './bundle.ts';
import { firstScreens, nextScreens } from './screens.mjs';

/** Characters of script. A slow phone runs so many before a finger notices. */
const STEP = 80_000;

/** `page` is the file with which the app starts. */
export function runInSteps(folder, page) {
  const modules = new Map();
  /** The module for which a file is loaded stands first in it. */
  const heads = new Map();
  for (const file of readdirSync(join(folder, SCRIPTS)).filter((name) => name.endsWith('.js'))) {
    const own = modulesOf(readFileSync(join(folder, SCRIPTS, file), 'utf8'));
    heads.set(file.split('-')[0], own[0]?.id);
    for (const module of own) modules.set(module.id, module);
  }

  const path = join(folder, page);
  const script = readFileSync(path, 'utf8');
  const first = Number(start.exec(script)?.[1]);
  if (!modules.has(first)) unknownForm('the start of the app', script);
  const hasRun = new Set();
  const steps = stepsOf(first, modules, hasRun);
  const names = [...Object.values(firstScreens).flat(), ...nextScreens];
  const stepsFor = Object.fromEntries(
    names.map((name) => [heads.get(name), stepsOf(heads.get(name), modules, hasRun)]),
  );
  const run = `${JSON.stringify(steps)}.forEach((step) => setTimeout(() => step.forEach(__r)));`;
  writeFileSync(
    path,
    exchange(script, start, () => `\n${run}`),
  );
  // A browser keeps the files, which are the same in the next build where their own code is.
  const html = join(folder, 'index.html');
  const told = `<script>stepsFor=${JSON.stringify(stepsFor)}</script>`;
  writeFileSync(
    html,
    exchange(readFileSync(html, 'utf8'), '</head>', (end) => told + end),
  );
}

/** The modules to run one after the other, so that `first` finds ready what it needs. `hasRun` are those of earlier steps. */
function stepsOf(first, modules, hasRun) {
  const steps = [];
  const running = new Set();
  let room = 0;
  function take(id) {
    const all = [...neededBy(id, modules, hasRun)];
    // Modules that need each other run together.
    if (all.length === 0 || all.some((needed) => running.has(needed))) return;
    let size = all.reduce((sum, needed) => sum + modules.get(needed).code.length, 0);
    if (size > STEP) {
      running.add(id);
      modules.get(id).needs.forEach(take);
      running.delete(id);
      size = modules.get(id).code.length;
    }
    if (size > room) {
      steps.push([]);
      room = STEP;
    }
    steps.at(-1).push(id);
    room -= size;
    for (const needed of all) hasRun.add(needed);
  }
  take(first);
  return steps;
}

/** The module and what it needs, as far as it has not run. */
function neededBy(first, modules, hasRun) {
  const found = new Set();
  const waiting = [first];
  for (let id = waiting.pop(); id !== undefined; id = waiting.pop()) {
    if (hasRun.has(id) || found.has(id) || !modules.has(id)) continue;
    found.add(id);
    waiting.push(...modules.get(id).needs);
  }
  return found;
}
