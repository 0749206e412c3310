/*
 * Checks that trackCall() sends only while enable_keen_call_v2 is set, and trackVoiceTutorial()
 * regardless.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { CallTracker } from './CallTracker';

it('counts calls where the configuration says so, and the lesson always', () => {
  const sent = jest.spyOn(ApiClient.sharedInstance(), 'collectEvent').mockResolvedValue({});
  session.user = Object.assign(new User(), { id: 5, gender: false, hangupButtonVariant: 1 });
  const call = Object.assign(new RoomHistory(), { id: 3 });
  const roomCall = Object.assign(new RoomCall(), { mode: 'professional', call });

  CallTracker.trackCall('hangup_v2', roomCall);
  expect(sent).not.toHaveBeenCalled();
  session.config = { enable_keen_call_v2: true };
  CallTracker.trackCall('hangup_v2', roomCall);
  // Emptied, to show that the lesson doesn't depend on the switch.
  session.config = {};
  CallTracker.trackVoiceTutorial('voice_tutorial_skip', { step: 2 });
  // Two entries for three calls, since the first was held back. 'professional' becomes 'star',
  // gender false 'female', and the lesson's variant is undefined because this user has no
  // voiceTutorialSetup.
  expect(sent.mock.calls).toEqual([
    ['hangup_v2', { room_history_id: 3, room_type: 'star', gender: 'female', variant: 1 }],
    ['voice_tutorial_skip', { user_id: 5, variant: undefined, step: 2 }],
  ]);
});
