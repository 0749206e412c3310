import { addNetworkStateListener } from 'expo-network';

/** Calls the listener when the phone has a network again, or another one. */
export const onNetworkReturn = (listener: () => void): { remove(): void } =>
  addNetworkStateListener(({ isConnected }) => {
    if (isConnected) listener();
  });
