// The bundler puts every module that two screens share into one file that the page loads at once, so the
// first screen would pay for all later ones. This cuts that file up by who needs it. The page itself needs none of it.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { COMMON, exchange, modulesOf, SCRIPTS, scriptTag, unknownForm } from './bundle.ts';

/** Modules with the same users stand in a file of their own from this size on (characters of script). */
const WORTH_A_FILE = 12_000;

/**
 * `steps` names the files that people load one step after the other, beginning with the first screen. Answers which
 * shared files each script needs, and which of them are needed `always`.
 */
export function splitShared(folder, steps) {
  const read = (name) => modulesOf(readFileSync(join(folder, SCRIPTS, name), 'utf8'));
  const names = readdirSync(join(folder, SCRIPTS)).filter((name) => name.endsWith('.js'));
  const common =
    names.find((name) => name.startsWith(COMMON)) ?? unknownForm('shared modules', names.join());

  const shared = read(common);
  const others = names.filter((name) => name !== common);
  const users = usersOf(shared, new Map(others.map((name) => [SCRIPTS + name, read(name)])));
  const [atStart, ...later] = groupsOf(shared, users, steps);

  const write = (modules) => {
    const code = modules.map((module) => module.code).join('\n');
    const name = `shared-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(folder, SCRIPTS, name), code);
    return SCRIPTS + name;
  };
  const filesFor = { always: [write(atStart)] };
  for (const modules of later) {
    const file = write(modules);
    for (const user of new Set(modules.flatMap(({ id }) => [...users.get(id)])))
      filesFor[user] = [...(filesFor[user] ?? []), file];
  }
  const page = join(folder, 'index.html');
  const told = `<script>filesFor=${JSON.stringify(filesFor)}</script>`;
  const html = exchange(readFileSync(page, 'utf8'), scriptTag, (tag, file) =>
    file === SCRIPTS + common ? told : tag,
  );
  writeFileSync(page, html);
  rmSync(join(folder, SCRIPTS, common));
  return filesFor;
}

/** Who needs each shared module: script files, and by their id shared modules that are loaded on demand. */
function usersOf(shared, others) {
  const byId = new Map(shared.map((module) => [module.id, module]));
  const users = new Map(shared.map(({ id }) => [id, new Set()]));
  const follow = (user, ids) => {
    const waiting = [...ids];
    for (let id = waiting.pop(); id !== undefined; id = waiting.pop()) {
      if (!byId.has(id) || users.get(id).has(user)) continue;
      users.get(id).add(user);
      waiting.push(...byId.get(id).needs);
    }
  };
  for (const [file, modules] of others)
    follow(
      file,
      modules.flatMap(({ needs }) => needs),
    );
  const all = [...shared, ...[...others.values()].flat()];
  for (const id of new Set(all.flatMap(({ onDemand }) => onDemand))) follow(String(id), [id]);
  return users;
}

/**
 * One group for the first step, one for each set of later steps with the same needs, and the rest by their users. Small
 * groups of the rest share a file.
 */
function groupsOf(shared, users, steps) {
  const [forSteps, others] = [new Map([[steps[0], []]]), new Map()];
  const add = (groups, key, module) => groups.set(key, [...(groups.get(key) ?? []), module]);
  for (const module of shared) {
    const names = [...users.get(module.id)].sort();
    const isUsedIn = (files) =>
      files.some((file) => names.some((user) => user.startsWith(`${SCRIPTS}${file}-`)));
    const [first, ...more] = steps.filter(isUsedIn);
    if (first) add(forSteps, first === steps[0] ? first : [first, ...more].join(), module);
    else add(others, names.join(), module);
  }
  const isSmall = (modules) => sizeOf(modules) < WORTH_A_FILE;
  const all = [...others.values()];
  const rest = [...all.filter((group) => !isSmall(group)), all.filter(isSmall).flat()];
  return [...forSteps.values(), ...rest].filter(({ length }) => length > 0);
}

const sizeOf = (modules) => modules.reduce((sum, { code }) => sum + code.length, 0);
