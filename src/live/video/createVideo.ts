import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { RoomNode } from '@/realtime/room/RoomNode';
import type { LiveRoom } from '../room/Room';
import { syncFaceFilterSetting } from './faceFilter/settings';
import { OWN_CAMERA, sendersIn, shownVideo } from './state/shownVideo';

declare module '../room/Room' {
  interface RoomParts {
    video: ReturnType<typeof createVideo>;
  }
}

const database = FirebaseManager.sharedInstance();
const engine = () => CallEngine.sharedInstance();

/** The host's camera in a room, on both sides. */
export function createVideo(room: LiveRoom) {
  const { isHost, host, entry } = room;
  const state = createSlice({
    /** The ids with a camera on, at first the host's, if the list has marked the room as video. */
    senders: (!isHost && host.roomType === 'video' ? [Number(host.id)] : []) as readonly number[],
    /** The ids whose video is arriving. */
    arriving: [] as readonly number[],
    /** The member has hidden everything but the video and the controls. */
    showOnlyVideoView: false,
  });
  const me = () => Number(session.user?.id);
  const arrive = (id: number, hasCome: boolean) =>
    state.change(({ arriving }) => {
      const others = arriving.filter((one) => one !== id);
      return { arriving: hasCome ? [...others, id] : others };
    });
  let isSending = false;

  async function begin(): Promise<void> {
    if (isSending) return;
    isSending = true;
    try {
      await syncFaceFilterSetting();
      if (!room.isOpen) return;
      await engine().switchVideoStreaming(true);
    } catch {
      end();
      if (!room.isOpen) return;
      // The room goes on without video, and guests stop waiting for it.
      database.setVideoStreamingInfo({ enabled: false });
      room.handleShowAppHint({ icon: 'icon_report', text: Strings.cameraMissing, timeout: 4_000 });
      return;
    }
    if (!room.isOpen) return;
    database.setVideoStreamingInfo({ enabled: true, users: { [me()]: true } });
    const { roomHistoryId = '' } = room.about.get();
    const told = { room_history_id: roomHistoryId, is_video_chat: true };
    quietly(() => ApiClient.sharedInstance().toggleVideoChat(told));
  }
  function end(): void {
    if (!isSending) return;
    isSending = false;
    quietly(() => engine().switchVideoStreaming(false));
  }

  /** After a restart the room's node still has the host's camera. */
  function take(info: RoomNode['video_streaming_info']) {
    const senders = sendersIn(info);
    state.change({ senders });
    if (!isHost) return;
    if (!senders.includes(me())) end();
    else if (room.about.get().phase === 'open') void begin();
    else room.whenOpen(() => void begin());
  }

  room.hear({
    RadioVideoStreamingInfo: take,
    AgoraVideoRemoteStateDecoding: ({ value }) => arrive(value, true),
    AgoraVideoRemoteStateStopped: ({ value }) => arrive(value, false),
    AgoraStartVideoCapture: () => arrive(OWN_CAMERA, true),
    AgoraStopVideoCapture: () => arrive(OWN_CAMERA, false),
  });
  room.whenOpen(() => {
    if (isHost && entry.isVideoStreaming) void begin();
  });

  return {
    ...state,
    /** The id of the video that fills the room, 0 for the own camera. */
    useShown: () => state.usePart((video) => shownVideo(video, session.user)),
    /** Whether there is a video, even if it is not here yet. */
    useIsSent: () =>
      state.usePart(({ senders }) => senders.length > 0) &&
      Boolean(session.user?.videoStreamingConfig?.enable_to_watch),
    /** Whether only the video and the controls are visible. */
    useAlone: () =>
      state.usePart(
        (video) => video.showOnlyVideoView && shownVideo(video, session.user) !== undefined,
      ),
    setShowOnlyVideoView: (showOnlyVideoView: boolean) => state.change({ showOnlyVideoView }),
  };
}
