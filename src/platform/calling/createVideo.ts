/*
 * Runs the member's camera for the preview and for the channel, which share one capture. Each
 * stream that the capture delivers goes through show, which filters it if wanted, sends its track,
 * displays it and reports the start or the end. The flags isStreaming, isFiltered, facingMode and
 * isTurning carry the state between the operations, so most of them are set before the camera is
 * opened.
 */
import { emitDeviceEvent } from '../deviceEvents';
import { createCapture } from './createCapture';
import type { FaceFilter } from './faceFilter/types';
import { streams } from './streams';
import type { Calling } from './types';

interface Channels {
  /** The camera's track; undefined when it ends. */
  send(track?: MediaStreamTrack): void;
  /** Whether others should see it. */
  tell(isShown: boolean): void;
  filter: FaceFilter;
}

type Operations = Pick<
  Calling,
  | 'switchEnabledVideoSDK'
  | 'switchVideoStreaming'
  | 'switchVideoCamera'
  | 'switchFaceFilterCamera'
  | 'switchLocalVideo'
  | 'startPreviewFaceFilter'
  | 'leavePreview'
  | 'updateFaceFilter'
>;

/** The member's own camera, as a preview or in a channel. */
export function createVideo({ send, tell, filter }: Channels) {
  let isStreaming = false;
  let isFiltered = false;
  let facingMode = 'user';
  let isTurning = false;

  function show(stream?: MediaStream) {
    if (!stream) filter.end();
    const picture = stream && isFiltered ? filter.begin(stream) : stream;
    send(picture?.getVideoTracks()[0]);
    // The front camera is shown mirrored, the other one is not.
    streams.setOwn(picture, facingMode === 'user');
    emitDeviceEvent(stream ? 'AgoraStartVideoCapture' : 'AgoraStopVideoCapture', undefined);
  }
  // While the cameras change, the last picture stays.
  const camera = createCapture((stream) => (stream || !isTurning) && show(stream));
  const open = () => camera.open({ video: { facingMode, width: 640, height: 480 } });

  /** Reuses an open camera, such as that of the preview. */
  async function begin(filtered: boolean): Promise<void> {
    // Compared before isFiltered changes. A camera opened with the other setting has to be opened
    // again, because the filter is applied only in show.
    const isReady = camera.isOpen && isFiltered === filtered;
    isFiltered = filtered;
    // A reused camera doesn't pass through show, so its start is reported here.
    if (isReady) emitDeviceEvent('AgoraStartVideoCapture', undefined);
    else await open();
  }
  async function stream(isOn: boolean, filtered = false): Promise<void> {
    // Set before the camera opens, so that leaving the preview meanwhile doesn't close it.
    isStreaming = isOn;
    tell(isOn);
    if (isOn) await begin(filtered);
    else camera.close();
  }

  async function turn(): Promise<void> {
    const before = facingMode;
    facingMode = before === 'user' ? 'environment' : 'user';
    // With a closed camera only the direction changes, and the next opening uses it.
    if (!camera.isOpen) return;
    isTurning = true;
    try {
      await open();
    } catch (error) {
      facingMode = before;
      // If this fails as well, its error reaches the caller instead of the first one.
      await open();
      throw error;
    } finally {
      isTurning = false;
      // The end of the picture was held back during the turn. If no camera is open now, it has to
      // be told after all.
      if (!camera.isOpen) show(undefined);
    }
  }

  const operations: Operations = {
    switchEnabledVideoSDK: async ({ enabled }) => (enabled ? undefined : stream(false)),
    switchVideoStreaming: ({ enabled, enabledFaceFilterSDK }) =>
      stream(enabled, enabledFaceFilterSDK),
    switchVideoCamera: turn,
    switchFaceFilterCamera: turn,
    async switchLocalVideo(isOn) {
      // Without the filter, so a camera open for a filtered preview is opened anew.
      await stream(isOn);
      emitDeviceEvent('AgoraVideoSwitched', { value: isOn });
    },
    startPreviewFaceFilter: () => begin(true),
    leavePreview: async () => (isStreaming ? undefined : camera.close()),
    updateFaceFilter: filter.change,
  };
  return { stream, operations };
}
