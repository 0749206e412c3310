import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

type Listener = (isOther: boolean) => void;

const listeners = new Set<Listener>();
let last: NetworkState = {};
getNetworkStateAsync().then(
  (first) => {
    last = { ...first, ...last };
  },
  () => {},
);

// An iPhone also tells of the network that is there already, and Android whenever its strength changes.
addNetworkStateListener((next) => {
  const isOther = next.type !== last.type;
  const isOpened = next.isInternetReachable && !last.isInternetReachable;
  last = next;
  if (next.isConnected && (isOther || isOpened))
    for (const listener of [...listeners]) listener(isOther);
});

/** Calls the listener when the phone has a network again, or another one, and when the same one leads out again. */
export function onNetworkReturn(listener: Listener): { remove(): void } {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}
