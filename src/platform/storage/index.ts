import AsyncStorage from '@react-native-async-storage/async-storage';
import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { moving } from './moving';
import { remembering } from './remembering';
import type { KeyValueStore } from './types';

export const storage = remembering({
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
});

/** A call goes on while the phone is locked, and may need a new token. */
const always = { keychainAccessible: AFTER_FIRST_UNLOCK };

const keyStore: KeyValueStore = {
  get: (key) => getItemAsync(key),
  set: (key, value) => setItemAsync(key, value, always),
  remove: (key) => deleteItemAsync(key),
};

/** For the two sign-in tokens. Earlier versions of the app kept them in the plain storage. */
export const secureStorage = remembering(moving(storage, keyStore));
