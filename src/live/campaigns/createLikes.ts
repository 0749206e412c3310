/*
 * Sends one free like at a time to the room's host, then pauses the button. `isSending` blocks
 * presses while a request is under way, and the slice's `isPaused` blocks them after a like that
 * succeeded. The first success also explains the button in a dialog, once per stored key.
 */
import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { setAsyncStorageItem } from '@/core/keep';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    likes: ReturnType<typeof createLikes>;
  }
}

const TUTORIAL_KEY = 'ShowRadioLikesButtonTutorial';
const PAUSE_MS = 5_000;
const RISE_MS = 1_000;

/** The guests' free likes for the host, one every five seconds. */
export function createLikes(room: LiveRoom) {
  const state = createSlice({ isPaused: false, isRising: false });
  let isSending = false;

  async function explainOnce(): Promise<void> {
    // A failed read counts as not yet explained.
    if (await storage.get(TUTORIAL_KEY).catch(() => null)) return;
    // Stored before the dialog loads, so a room that closes meanwhile has used up its showing.
    void setAsyncStorageItem(TUTORIAL_KEY, 'true');
    const dialogs = await catalog();
    if (room.isOpen) dialogs.showRadioLikesButtonTutorial(room.navigator);
  }
  async function like(): Promise<void> {
    const { roomHistoryId: room_history_id } = room.about.get();
    if (isSending || state.get().isPaused || room_history_id === undefined) return;
    isSending = true;
    const answer = await ApiClient.sharedInstance()
      .giveStreamRoomLikes(
        { other_user_id: room.host.id ?? '', room_history_id, is_free_like: true, amount: 1 },
        'free',
      )
      // A failure costs nothing: the member can press again.
      .catch(() => undefined);
    // On success no await separates this from the pause below, so no press slips in between.
    isSending = false;
    if (!answer?.success || !room.isOpen) return;
    state.change({ isPaused: true, isRising: true });
    // The rise ends after one second, the pause after five.
    room.after(RISE_MS, () => state.change({ isRising: false }));
    room.after(PAUSE_MS, () => state.change({ isPaused: false }));
    await explainOnce();
  }
  return { ...state, like };
}
