/**
 * What `import()` becomes. The files that hold the module and everything it needs are loaded side by side,
 * and only then the module runs. `filesFor` is written into the page by `splitShared.mjs`; on a phone, and
 * while developing, one file holds everything or the bundler names it.
 */
async function asyncRequire(id, paths) {
  await load(id, paths);
  return require.importAll(id);
}

function load(id, paths) {
  const file = paths?.[id];
  const shared = globalThis.filesFor?.[file ?? id] ?? [];
  return Promise.all((file ? [...shared, file] : shared).map(globalThis.__loadBundleAsync));
}

asyncRequire.prefetch = (id, paths) => void load(id, paths).catch(() => undefined);

module.exports = asyncRequire;
