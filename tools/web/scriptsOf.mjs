import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { SCRIPTS } from './bundle.ts';

/** The script files that the named ones consist of, each once. `filesFor` tells which shared ones a script needs. */
export function scriptsOf(folder, filesFor, names) {
  const scripts = readdirSync(join(folder, SCRIPTS));
  const files = names.flatMap((name) => {
    const file = scripts.find((other) => other.startsWith(`${name}-`) && other.endsWith('.js'));
    if (!file) throw new Error(`There is no script named ${name}`);
    return [SCRIPTS + file, ...(filesFor[SCRIPTS + file] ?? [])];
  });
  return [...new Set([...filesFor.always, ...files])];
}
