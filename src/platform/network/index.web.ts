/**
 * Passes `true` each time, since the browser's `online` event does not tell whether the network is
 * another one.
 */
export function onNetworkReturn(listener: (isOther: boolean) => void): { remove(): void } {
  const tell = () => listener(true);
  addEventListener('online', tell);
  return { remove: () => removeEventListener('online', tell) };
}
