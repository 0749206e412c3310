/**
 * Takes the place of `import()`. The files that hold the module and everything it needs are loaded side by side,
 * and only then the module runs. `filesFor` is written into the page by `splitShared.mjs`, `stepsFor` by
 * `runInSteps.mjs`; on a phone, and while developing, one file holds everything or the bundler names it.
 */
async function asyncRequire(id, paths) {
  await load(id, paths);
  await Promise.all((globalThis.stepsFor?.[id] ?? []).map(inTask));
  return require.importAll(id);
}

/** A module that fails here fails again where it is imported. */
const inTask = (step) =>
  new Promise((done) => {
    setTimeout(() => {
      done();
      step.forEach(globalThis.__r);
    });
  });

function load(id, paths) {
  const file = paths?.[id];
  const { always = [], [file ?? id]: shared = [] } = globalThis.filesFor ?? {};
  const files = [...always, ...shared, ...(file ? [file] : [])];
  return Promise.all(files.map(globalThis.__loadBundleAsync));
}

asyncRequire.prefetch = (id, paths) => void load(id, paths).catch(() => undefined);

module.exports = asyncRequire;
