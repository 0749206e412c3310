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

/** The camera of the room's host: sent by the host, seen by everybody. */
export function createVideo(room: LiveRoom) {
  const { isHost, host, entry } = room;
  const state = createSlice({
    /** Whose cameras the room is to show: at first the host's, where the list that led here knows of it. */
    senders: (!isHost && host.roomType === 'video' ? [Number(host.id)] : []) as readonly number[],
    /** Whose pictures arrive now. */
    arriving: [] as readonly number[],
    /** The member wants to see nothing but the picture and the controls. */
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
      // The room goes on with the voice alone, and nobody waits for a picture.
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

  /** The room's node also remembers what a host showed before the app was closed. */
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
    /** The member whose picture fills the room, 0 for the own camera. */
    useShown: () => state.usePart((video) => shownVideo(video, session.user)),
    /** Whether there is one to see, also while it is still on its way. */
    useIsSent: () =>
      state.usePart(({ senders }) => senders.length > 0) &&
      Boolean(session.user?.videoStreamingConfig?.enable_to_watch),
    /** Whether the member sees nothing but the picture and the controls. */
    useAlone: () =>
      state.usePart(
        (video) => video.showOnlyVideoView && shownVideo(video, session.user) !== undefined,
      ),
    setShowOnlyVideoView: (showOnlyVideoView: boolean) => state.change({ showOnlyVideoView }),
  };
}
