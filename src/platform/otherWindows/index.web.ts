const NAME = 'orlem-window';

// Each window holds a shared lock until it is closed or reloaded.
void navigator.locks?.request(NAME, { mode: 'shared' }, () => new Promise(() => {}));

/** True in browsers without this information. */
export async function isOnlyWindow(): Promise<boolean> {
  const { held = [] } = (await navigator.locks?.query()) ?? {};
  return held.filter(({ name }) => name === NAME).length < 2;
}

/** In old browsers windows are not connected. */
export function joinWindows(name: string, hear: (news: string) => void): (news: string) => void {
  if (typeof BroadcastChannel === 'undefined') return () => {};
  const channel = new BroadcastChannel(`orlem-${name}`);
  channel.onmessage = ({ data }) => hear(data);
  return (news) => channel.postMessage(news);
}
