/*
 * Runs useSetting by pressing offers and saving, with the writes to Firebase, the alerts and the
 * navigator replaced by mocks. The session, the open room and localStorage are real, so the second
 * test also sees handOverSticker at work. Each step is awaited in act and reads result.current
 * anew, since it needs the state that the step before left.
 */
import { act, renderHook } from '@testing-library/react';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { useSetting } from './useSetting';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const firebase = FirebaseManager.sharedInstance();
jest.spyOn(firebase, 'listenToOwnDecorations').mockReturnValue(() => {});
const write = jest.spyOn(firebase, 'setFirebaseLiveCustomRewardSetting').mockResolvedValue();
const putOnRoom = jest.spyOn(firebase, 'setRadioRoomSticker').mockReturnValue();
const navigator = { close: jest.fn() } as unknown as jest.Mocked<Navigator>;
const night = { id: 5, url: 'night.png' };

beforeAll(() => loadStrings('en'));
// clearAllMocks forgets the calls but keeps the stubbed results, which are set just once above.
beforeEach(() => {
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { id: 7, favorLanguages: [1] });
});

it('saves the last effect that was pressed', async () => {
  const { result } = renderHook(() => useSetting({ type: 'user_join', navigator }));
  await act(async () => result.current.press({ id: 4 }));
  await act(async () => result.current.press({ id: 5, type: 'user_join_animation' }));
  await act(async () => result.current.save());
  // The still effect pressed first is left out, as a still and a moving one exclude each other.
  expect(write).toHaveBeenCalledWith({ user_join_animation: 5 });
});

it('puts a sticker on the room only with words on it, and only once it is saved', async () => {
  session.liveReward = { en: { 7: { streamer_sticker: [night] } } };
  session.config = { radio_room_sticker_defalut_text: { en: 'Hello' } };
  // Member 7 joins the room of host 7, their own, which handOverSticker requires before it touches
  // the room.
  takeRoomStep('join', 7);
  const updateSelectSticker = jest.fn();
  const props = { type: 'streamer_sticker', viewFrom: 'live', updateSelectSticker } as const;
  const { result } = renderHook(() => useSetting({ ...props, navigator }));
  const save = () => act(async () => result.current.save());

  await act(async () => result.current.press(night));
  await save();
  const [, blank, buttons] = jest.mocked(alert).mock.lastCall ?? [];
  expect(blank).toBe('Room sticker cannot be blank.');
  expect(write).not.toHaveBeenCalled();
  // The alert's first button fills in the default words from the config, so the next save has
  // 'Hello' to keep.
  await act(async () => buttons?.[0]?.onPress?.());

  // Fails one write only. The choice and the words survive it, so the same save works the second
  // time.
  write.mockRejectedValueOnce(new Error('permission_denied'));
  await save();
  expect(jest.mocked(alert).mock.lastCall?.[0]).toContain('could not be saved');
  expect(putOnRoom).not.toHaveBeenCalled();
  expect(navigator.close).not.toHaveBeenCalled();

  await save();
  const sticker = { ...night, hostText: 'Hello' };
  expect(write).toHaveBeenLastCalledWith({ streamer_sticker: 5 });
  expect(putOnRoom).toHaveBeenCalledWith(sticker);
  expect(updateSelectSticker).toHaveBeenCalledWith(sticker);
  expect(localStorage.getItem('LIVE_ROOM_STICKER_TEXT')).toBe('Hello');
  expect(navigator.close).toHaveBeenCalledTimes(1);

  // Without an offer the sticker is removed: the room gets undefined, the callback an empty object
  // from the spread, and the stored words stay as they were.
  await act(async () => result.current.press());
  await save();
  expect(putOnRoom).toHaveBeenLastCalledWith(undefined);
  expect(updateSelectSticker).toHaveBeenLastCalledWith({});
  expect(localStorage.getItem('LIVE_ROOM_STICKER_TEXT')).toBe('Hello');
});
