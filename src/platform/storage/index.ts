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

/** During a call the phone may be locked, and a new token needed. */
const always = { keychainAccessible: AFTER_FIRST_UNLOCK };

const keyStore: KeyValueStore = {
  get: (key) => getItemAsync(key),
  set: (key, value) => setItemAsync(key, value, always),
  remove: (key) => deleteItemAsync(key),
};

/** For the two sign-in tokens, which earlier versions of the app kept in the plain storage. */
export const secureStorage = remembering(moving(storage, keyStore));
