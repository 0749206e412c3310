/*
 * Runs `createVideo` against a real `RoomCore` with the call engine, the service and the database
 * replaced. Tests drive it by changing the room's phase and by emitting events, then look at two
 * logs: what the camera was told, and what was announced to the database.
 */
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore, type RoomEntry } from '../room/Room';
import { createVideo } from './createVideo';
import { shownVideo } from './state/shownVideo';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with "mock". This one is read at the time of the call, so a test can replace
 * it.
 */
let mockCamera: (isOn: boolean) => Promise<void>;
const mockTold: unknown[] = [];
jest.mock('@/media/calling/CallEngine', () => ({
  CallEngine: { sharedInstance: () => ({ switchVideoStreaming: (on: boolean) => mockCamera(on) }) },
}));
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ toggleVideoChat: async () => ({}) }) },
}));
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    sharedInstance: () => ({ setVideoStreamingInfo: (info: unknown) => mockTold.push(info) }),
  },
}));
jest.mock('./faceFilter/settings', () => ({ syncFaceFilterSetting: async () => ({}) }));

/**
 * A timer fires after the pending promise steps, so the awaits in `begin` have passed when this
 * resolves, unless a mock holds one back.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve));
const SAM = 7;
const seen = { enabled: true, users: { [SAM]: true } };

/**
 * The video listens from here on, but the room counts as entered only when `enter` is called. This
 * lets a test emit events before that.
 */
function openRoom(entry: Partial<RoomEntry>) {
  const user = Object.assign(new User(), { id: SAM });
  const room = new RoomCore({ user, ...entry }, {} as Navigator) as LiveRoom;
  const video = createVideo(room);
  const enter = () => room.about.change({ phase: 'open' });
  return { room, video, enter };
}

beforeAll(() => loadStrings('en'));
let cameras: boolean[];
beforeEach(() => {
  cameras = [];
  mockTold.length = 0;
  mockCamera = async (isOn) => void cameras.push(isOn);
  session.user = Object.assign(new User(), {
    id: SAM,
    videoStreamingConfig: { enable_to_watch: true },
  });
});

test('a host with video is seen when the room is open, also in a room that goes on', async () => {
  for (const entry of [{ isVideoStreaming: true }, { isRestore: true }]) {
    const { room, enter } = openRoom({ isHost: true, ...entry });
    // The info comes before the room is open, so `take` has to put off the camera until `enter`.
    if (entry.isRestore) EventBus.emit('RadioVideoStreamingInfo', seen);
    expect(cameras).toEqual([]);
    enter();
    await turn();
    // A second report must not start the camera again: `begin` returns early while it is sending,
    // and the log still holds a single true.
    EventBus.emit('RadioVideoStreamingInfo', seen);
    // `splice(0)` also empties both logs, so the next entry starts with none.
    expect([cameras.splice(0), mockTold.splice(0)]).toEqual([[true], [seen]]);
    room.close();
  }
});

test('without a camera the room goes on with the voice, and the host knows why', async () => {
  mockCamera = async (isOn) => {
    if (isOn) throw new Error('no camera');
  };
  const { room, enter } = openRoom({ isHost: true, isVideoStreaming: true });
  enter();
  await turn();
  expect(mockTold).toEqual([{ enabled: false }]);
  expect(room.hint.get().shown?.text).toMatch('camera');
  room.close();
});

test('a room that was left while it got ready opens no camera', async () => {
  const { room, enter } = openRoom({ isHost: true, isVideoStreaming: true });
  enter();
  // Closes while `begin` still waits for the face filter settings, so its check of `room.isOpen`
  // stops it before the camera.
  room.close();
  await turn();
  expect(cameras).toEqual([]);
});

test('a video is not announced when the room was left before the camera was open', async () => {
  // Gets the promise's resolver once the camera is asked for, which lets the test close the room
  // in between.
  let open = () => {};
  mockCamera = () => new Promise((resolve) => (open = resolve));
  const { room, enter } = openRoom({ isHost: true, isVideoStreaming: true });
  enter();
  await turn();
  room.close();
  open();
  await turn();
  expect(mockTold).toEqual([]);
});

test('a picture fills the room when it has arrived, for those who may watch', () => {
  const { room, video } = openRoom({});
  const shown = (id = 9) => {
    const me = Object.assign(new User(), { ...session.user, id });
    return shownVideo(video.get(), me);
  };
  EventBus.emit('RadioVideoStreamingInfo', seen);
  // The sender is known, but no picture has arrived yet.
  expect(shown()).toBeUndefined();
  EventBus.emit('AgoraVideoRemoteStateDecoding', { value: SAM });
  // Sam doesn't get his own video back from the network. His picture appears as 0 once his camera
  // captures.
  expect([shown(), shown(SAM)]).toEqual([SAM, undefined]);
  EventBus.emit('AgoraStartVideoCapture');
  expect(shown(SAM)).toBe(0);
  EventBus.emit('AgoraVideoRemoteStateStopped', { value: SAM });
  expect(shown()).toBeUndefined();
  room.close();
});
