const NAME = 'orlem-window';

// Every window holds a share of it until it is closed or loaded anew.
void navigator.locks?.request(NAME, { mode: 'shared' }, () => new Promise(() => {}));

/** A browser that does not tell is taken to have no other window. */
export async function isOnlyWindow(): Promise<boolean> {
  const { held = [] } = (await navigator.locks?.query()) ?? {};
  return held.filter(({ name }) => name === NAME).length < 2;
}

/** An old browser leaves each window on its own. */
export function joinWindows(name: string, hear: (news: string) => void): (news: string) => void {
  if (typeof BroadcastChannel === 'undefined') return () => {};
  const channel = new BroadcastChannel(`orlem-${name}`);
  channel.onmessage = ({ data }) => hear(data);
  return (news) => channel.postMessage(news);
}
