// The form in which Expo's bundler writes a web app. Whatever the build changes there, it finds by what stands here.

/** Where the scripts lie. Each one's name ends with the hash of what is in it. */
export const SCRIPTS = '/_expo/static/js/web/';
/** Begins the name of the file with all modules that others share. */
export const COMMON = '__common-';
/** Stands in the page for each file with which it starts. */
export const scriptTag = /<script src="([^"]+)" defer><\/script>/g;
/** Ends the last of them, and runs the app. */
export const start = /\n__r\((\d+)\);\s*$/;

/** A module is a function, an id, and the ids that it needs, with the files of those that it loads on demand. */
const definition =
  /^__d\((function[\s\S]*\})(,(\d+),(\[[\d,null]*\]|\{(?:"[^"]*":(?:\d+|null|\{[^{}]*\}),?)*\})\);(?:\n[\s\S]*)?)$/;
/** How it loads one on demand, by the place among the ids. */
const demand = /(\w+)\[(\d+)\],\1\.paths\b/g;

/** Ends the build: what is put together from an unknown form would be a broken app. */
export function unknownForm(what: string, found: string): never {
  throw new Error(
    `Expo's bundler writes ${what} in a form that the web build doesn't know, probably since an update. ` +
      `Describe the new form in tools/web/bundle.ts, and renew the sample in its test. It was met here:\n${found.slice(-300)}`,
  );
}

const isModule = (part: string) => part.startsWith('__d(');
const partsOf = (script: string) => script.split(/^(?=__d\()/m);
const takeApart = (part: string) => definition.exec(part) ?? unknownForm('modules', part);

export function modulesOf(script: string) {
  return partsOf(script)
    .filter(isModule)
    .map((part) => {
      const [, , , id, list = ''] = takeApart(part);
      const { paths = {}, ...places } = JSON.parse(list);
      const demanded = new Set([...part.matchAll(demand)].map(([, , place]) => place));
      if (Object.keys(paths).length > 0 && demanded.size === 0) unknownForm('import()', part);
      const ids = Object.entries<number | null>(places).filter(([, other]) => other !== null);
      const pick = (wanted: boolean) =>
        ids.filter(([place]) => demanded.has(place) === wanted).map(([, other]) => Number(other));
      return {
        id: Number(id),
        code: part.trimEnd(),
        needs: pick(false),
        /** Modules that it loads on demand and that stand in no file of their own. */
        onDemand: pick(true).filter((other) => !(other in paths)),
      };
    });
}

/** A function in brackets is compiled with the file that it stands in, one without when it is called. */
export function inBrackets(script: string): string {
  const parts = partsOf(script).map((part) => {
    if (!isModule(part)) return part;
    const [, run, rest] = takeApart(part);
    return `__d((${run})${rest}`;
  });
  return parts.join('');
}

/** Replaces a part of the page or of a script that has to be there. */
export function exchange(text: string, part: string | RegExp, by: (...found: string[]) => string) {
  const changed = text.replace(part, by);
  return changed === text ? unknownForm(`what matches ${part}`, text) : changed;
}
