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

// iPhones also report the current network at first, and Android each change of its strength.
addNetworkStateListener((next) => {
  const isOther = next.type !== last.type;
  const isOpened = next.isInternetReachable && !last.isInternetReachable;
  last = next;
  if (next.isConnected && (isOther || isOpened))
    for (const listener of [...listeners]) listener(isOther);
});

/** Calls the listener when the phone gets a network or changes it, and when the internet is reachable again. */
export function onNetworkReturn(listener: Listener): { remove(): void } {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}
