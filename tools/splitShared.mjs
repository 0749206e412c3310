// The bundler puts every module that two screens share into one file that the page loads at once, so the
// first screen would pay for all later ones. This cuts that file up by who needs it.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const scripts = '/_expo/static/js/web/';
/** The end of a module's definition: its id, then the ids it needs and the files of those loaded on demand. */
const tail = /,(\d+),(\[[\d,null]*\]|\{(?:"[^"]*":(?:\d+|null|\{[^{}]*\}),?)*\})\);\s*$/;

/** Modules with the same users stand in a file of their own from this size on (characters of script). */
const WORTH_A_FILE = 12_000;

/** `first` names the files that the first screen consists of. */
export function splitShared(folder, first) {
  const read = (name) => readFileSync(join(folder, scripts, name), 'utf8');
  const names = readdirSync(join(folder, scripts)).filter((name) => name.endsWith('.js'));
  const common = names.find((name) => name.startsWith('__common-'));
  if (!common) return;

  const shared = new Map(modulesOf(read(common)).map((module) => [module.id, module]));
  const users = new Map([...shared.keys()].map((id) => [id, new Set()]));
  for (const name of names.filter((other) => other !== common)) {
    const waiting = modulesOf(read(name)).flatMap(({ needs }) => needs);
    for (let id = waiting.pop(); id !== undefined; id = waiting.pop()) {
      if (!shared.has(id) || users.get(id).has(name)) continue;
      users.get(id).add(name);
      waiting.push(...shared.get(id).needs);
    }
  }

  const isFirst = (name) => first.some((start) => name.startsWith(`${start}-`));
  const atStart = [];
  const groups = new Map();
  for (const module of shared.values()) {
    const all = [...users.get(module.id)].sort();
    const group = all.some(isFirst) ? atStart : (groups.get(all.join()) ?? []);
    group.push(module);
    if (group !== atStart) groups.set(all.join(), group);
  }
  const small = [];
  const files = [];
  for (const modules of groups.values())
    (sizeOf(modules) < WORTH_A_FILE ? small : files).push(modules);
  files.push(small.flat());

  const write = (modules) => {
    const code = modules.map((module) => module.code).join('\n');
    const name = `shared-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(folder, scripts, name), code);
    return scripts + name;
  };
  /** For each file the shared ones that must be there before it. */
  const before = {};
  for (const modules of files.filter(({ length }) => length > 0)) {
    const file = write(modules);
    for (const name of new Set(modules.flatMap(({ id }) => [...users.get(id)])))
      before[scripts + name] = [...(before[scripts + name] ?? []), file];
  }
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8')
    .replace(scripts + common, write(atStart))
    .replace('<script src=', () => `<script>${loader(before)}</script><script src=`);
  writeFileSync(page, html);
  rmSync(join(folder, scripts, common));
}

const sizeOf = (modules) => modules.reduce((sum, { code }) => sum + code.length, 0);

function modulesOf(script) {
  const definitions = script.split(/^(?=__d\()/m).filter((code) => code.startsWith('__d('));
  return definitions.map((code) => {
    const [, id, dependencies] = tail.exec(code.replace(/\n(?:__r\(|\/\/# )[\s\S]*$/, '')) ?? [];
    if (!id)
      throw new Error(`The bundler writes modules in another form now: …${code.slice(-200)}`);
    const { paths = {}, ...needs } = JSON.parse(dependencies);
    return {
      id: Number(id),
      code: code.trimEnd(),
      needs: Object.values(needs).filter((need) => need !== null && !(need in paths)),
    };
  });
}

/** Stands around the bundler's own loading of a file: what the file shares with others comes first. */
function loader(before) {
  return `(() => {
    const before = ${JSON.stringify(before)};
    let load;
    Object.defineProperty(globalThis, '__loadBundleAsync', {
      get: () => load,
      set: (one) => {
        load = (file) => Promise.all((before[file] ?? []).map(one)).then(() => one(file));
      },
    });
  })()`.replace(/\n\s*/g, '');
}
