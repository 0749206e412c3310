const NAME = 'orlem-window';

// Every window holds a share of it until it is closed or loaded anew.
void navigator.locks?.request(NAME, { mode: 'shared' }, () => new Promise(() => {}));

/** A browser that does not tell is taken to have no other window. */
export async function isOnlyWindow(): Promise<boolean> {
  const { held = [] } = (await navigator.locks?.query()) ?? {};
  return held.filter(({ name }) => name === NAME).length < 2;
}
