/*
 * Checks how the member's camera is opened, reused, turned and closed, with an imitated
 * getUserMedia. The set open holds the cameras that were not released yet, and sent collects the
 * tracks passed on, where undefined means that the picture ended. Tests swap answer to refuse a
 * camera or to keep the request waiting.
 */
import { createVideo } from './createVideo';
import { plainCamera } from './faceFilter/types';

/** The open cameras, and the behaviour of the next one. */
const open = new Set<object>();
let answer: (wanted: MediaTrackConstraints) => Promise<void>;
const getUserMedia = jest.fn(async ({ video }: { video: MediaTrackConstraints }) => {
  await answer(video);
  const track = { enabled: true, stop() {} };
  open.add(track);
  // Phones keep a camera until it is released.
  const release = () => open.delete(track);
  return { getTracks: () => [track], getVideoTracks: () => [track], release };
});
Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia } });

const sent: unknown[] = [];
const make = () =>
  createVideo({ send: (track) => void sent.push(track), tell() {}, filter: plainCamera });
/**
 * Filtered like the preview, since a camera is reused only when this setting stays the same.
 */
const streaming = (enabled: boolean) => ({ enabled, enabledFaceFilterSDK: true });

beforeEach(() => {
  open.clear();
  sent.length = 0;
  getUserMedia.mockClear();
  answer = async () => {};
});

test('the camera of the preview goes on into the room, and closes with it', async () => {
  const { stream, operations } = make();
  await operations.startPreviewFaceFilter();
  await operations.switchVideoStreaming(streaming(true));
  await operations.leavePreview();
  // Asked for once and still open: leaving the preview must not close a camera that is streaming.
  expect([getUserMedia.mock.calls.length, open.size]).toEqual([1, 1]);
  await stream(false);
  expect([open.size, sent.at(-1)]).toEqual([0, undefined]);
});

test('a preview that is left while the member is asked opens no camera', async () => {
  const { operations } = make();
  let allow = () => {};
  answer = () => new Promise((resolve) => (allow = resolve));
  const opening = operations.startPreviewFaceFilter();
  await operations.leavePreview();
  allow();
  await opening;
  // Not even undefined was sent, as no picture had begun.
  expect([open.size, sent]).toEqual([0, []]);
});

test('a phone whose other camera fails goes back to the first, and to none when it is left meanwhile', async () => {
  const { stream, operations } = make();
  await operations.switchVideoStreaming(streaming(true));
  answer = async ({ facingMode }) => {
    // Only the back camera fails, so that the front one can be opened again.
    if (facingMode === 'environment') throw new Error('in use');
  };
  await expect(operations.switchVideoCamera()).rejects.toThrow('in use');
  // The last track sent has to belong to the one open camera, not to the one released before
  // turning.
  expect([open.size, open.has(sent.at(-1) as object)]).toEqual([1, true]);

  let allow = () => {};
  answer = () => new Promise((resolve) => (allow = resolve));
  const turning = operations.switchVideoCamera();
  // Closes the camera while the request for the other one still waits.
  await stream(false);
  allow();
  await turning;
  expect([open.size, sent.at(-1)]).toEqual([0, undefined]);
});
