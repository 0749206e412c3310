import { emitDeviceEvent } from '../deviceEvents';
import { createCapture } from './createCapture';
import { streams } from './streams';
import type { Calling } from './types';

interface Channels {
  /** The camera's picture, as soon as there is one and until it ends. */
  send(track?: MediaStreamTrack): void;
  /** Whether the others are to see it. */
  show(isShown: boolean): void;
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
>;

/** The member's own camera, for the member alone or for a channel. */
export function createVideo({ send, show }: Channels) {
  let isStreaming = false;
  let facingMode = 'user';
  const camera = createCapture((stream) => {
    send(stream?.getVideoTracks()[0]);
    streams.setOwn(stream);
    emitDeviceEvent(stream ? 'AgoraStartVideoCapture' : 'AgoraStopVideoCapture', undefined);
  });
  const open = () => camera.open({ video: { facingMode, width: 640, height: 480 } });

  async function stream(isOn: boolean): Promise<void> {
    isStreaming = isOn;
    show(isOn);
    if (!isOn) camera.close();
    else if (!camera.isOpen) await open();
  }

  async function turn(): Promise<void> {
    facingMode = facingMode === 'user' ? 'environment' : 'user';
    if (camera.isOpen) await open();
  }

  const operations: Operations = {
    switchEnabledVideoSDK: async ({ enabled }) => (enabled ? undefined : stream(false)),
    switchVideoStreaming: ({ enabled }) => stream(enabled),
    switchVideoCamera: turn,
    switchFaceFilterCamera: turn,
    async switchLocalVideo(isOn) {
      await stream(isOn);
      emitDeviceEvent('AgoraVideoSwitched', { value: isOn });
    },
    startPreviewFaceFilter: async () => (camera.isOpen ? undefined : open()),
    leavePreview: async () => (isStreaming ? undefined : camera.close()),
  };
  return { stream, operations };
}
