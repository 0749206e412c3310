/*
 * Keeps the member's wishes in a store, backed by storage. `loadWishes` fills the store on first
 * use, and `changeWishes` replaces the wishes, saves them and clears the cached lists. Logging out
 * empties the store, so the next load reads storage again.
 */
import type { VoiceTypeId } from '@/auth/onboarding/VoiceTypeTags';
import type { WantTargetId } from '@/auth/onboarding/WantTargetLabel';
import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { forgetAtLogout } from '@/core/session/forget';
import { clearStarCache } from '@/core/session/starLists';
import { storage } from '@/platform/storage';

/** The member's wishes, which filter the lists of members and hosts. */
interface Wishes {
  wantTarget: WantTargetId;
  /** Empty for any voice. */
  voiceTypes: readonly VoiceTypeId[];
}

/** The maximum number of chosen voices. */
export const MOST_VOICES = 3;

const { WANT_TARGET_KEY, VOICE_TYPE_KEY } = Constants;
export const anybody: Wishes = { wantTarget: 'all', voiceTypes: [] };
const store = createStore<Wishes | undefined>(undefined);
forgetAtLogout(() => store.set(undefined));

/**
 * Gives `anybody` until something has filled the store; this hook doesn't load the wishes itself.
 */
export const useWishes = (): Wishes => store.use() ?? anybody;

async function stored(): Promise<Wishes> {
  // A failed read counts as nothing stored, so `stored` doesn't fail because of it.
  const read = (key: string) => storage.get(key).catch(() => null);
  const [wantTarget, voices] = await Promise.all([read(WANT_TARGET_KEY), read(VOICE_TYPE_KEY)]);
  try {
    const voiceTypes = JSON.parse(voices ?? '[]');
    return {
      wantTarget: (wantTarget as WantTargetId | null) ?? 'all',
      voiceTypes: Array.isArray(voiceTypes) ? voiceTypes : [],
    };
  } catch {
    // Unreadable voices cost only the voices; the target is kept.
    return { ...anybody, wantTarget: (wantTarget as WantTargetId | null) ?? 'all' };
  }
}

/** The stored wishes. */
export async function loadWishes(): Promise<Wishes> {
  if (!store.get()) {
    const found = await stored();
    // Checked again because `changeWishes` may have run during the read, and its newer wishes must
    // not be overwritten.
    if (!store.get()) store.set(found);
  }
  const wishes = store.get() ?? anybody;
  const mayChooseVoices = RemoteConfigManager.sharedInstance().isVoiceTypeFilterEnable();
  // With the voice filter switched off, the chosen voices are left out of the answer but stay in
  // the store.
  return mayChooseVoices ? wishes : { ...wishes, voiceTypes: [] };
}

/** Saves the wishes, and reloads all lists. */
export function changeWishes({ wantTarget, voiceTypes }: Wishes): void {
  const wishes = { wantTarget, voiceTypes: voiceTypes.slice(0, MOST_VOICES) };
  // Set before the lists are cleared, so that a reload already finds the new wishes.
  store.set(wishes);
  setAsyncStorageItem(WANT_TARGET_KEY, wishes.wantTarget);
  setAsyncStorageItem(VOICE_TYPE_KEY, wishes.voiceTypes);
  clearStarCache();
}
