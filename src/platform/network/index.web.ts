export function onNetworkReturn(listener: () => void): { remove(): void } {
  addEventListener('online', listener);
  return { remove: () => removeEventListener('online', listener) };
}
