/*
 * Turns calls and tutorial steps into events for collectEvent(), with fields from the session's
 * user; `quietly` takes the sending, and nobody waits for it.
 */
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import type { RoomCall } from '@/models/RoomCall';

type CallCollection = 'no_answer_v2' | 'hangup_v2';
type TutorialCollection = 'voice_tutorial_pop' | 'voice_tutorial_skip' | 'voice_tutorial_start';

const post = (collection: CallCollection | TutorialCollection, event: Record<string, unknown>) =>
  quietly(() => ApiClient.sharedInstance().collectEvent(collection, event));

/** Reports unanswered calls, and the progress in the voice tutorial. */
export const CallTracker = {
  trackCall(collection: CallCollection, { call, mode }: RoomCall): void {
    const { user, config } = session;
    // Without a configuration or its switch nothing is sent; tutorial events have no such
    // condition.
    if (!config?.enable_keen_call_v2) return;
    post(collection, {
      room_history_id: call?.id,
      room_type: mode === 'professional' ? 'star' : 'friend',
      gender: user?.gender ? 'male' : 'female',
      variant: user?.hangupButtonVariant,
    });
  },

  trackVoiceTutorial(collection: TutorialCollection, fields: Record<string, unknown> = {}): void {
    const { id, voiceTutorialSetup } = session.user ?? {};
    // The extra fields come last, so one named user_id or variant would replace the value from the
    // session.
    post(collection, { user_id: id, variant: voiceTutorialSetup?.variant, ...fields });
  },
};
