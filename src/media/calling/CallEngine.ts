import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { watchCallState } from '@/core/session/callState';
import { forgetAtLogout } from '@/core/session/forget';
import { type Id, session } from '@/core/session/state';
import { playAppSound } from '@/media/playAppSound';
import { onAppState } from '@/platform/appState';
import { calling } from '@/platform/calling';
import { type AudioEffect, type Beauty, Refused } from '@/platform/calling/types';
import { isIOS } from '@/platform/os';
import { CallRecordStore } from './CallRecordStore';
import { callChannel, type StartedCall } from './callChannel';
import { forwardCallingEvents } from './forwardCallingEvents';
import { ownMute } from './ownMute';

const Status = {
  /** No channel is joined. */
  Initial: 1,
  /** The member has joined a channel, a live room's included. */
  Incall: 2,
} as const;

const EVERYBODY = 1_000_000;
const HOST_ID = 1;
const LIVE_SCENARIO = 3;
const HOST_VOLUME = 4000;
const EVERY_SOUND = 15;
const PAUSE_MS = 2_000;

const callBeauty: Beauty = {
  isBeauty: true,
  lighteningLevel: 0.1,
  smoothnessLevel: 0.4,
  rednessLevel: 0.1,
};
const liveBeauty: Beauty = {
  isBeauty: true,
  lighteningLevel: 1,
  smoothnessLevel: 1,
  rednessLevel: 0.8,
};

interface Room {
  roomName: string;
  token: string;
  appID?: string;
}

const memberId = () => Number(session.user?.id);

/** Calls with a new partner should connect at once. */
function standBy() {
  const { Seeking, Matching } = session.CallState;
  calling.standBy(session.callState === Seeking || session.callState === Matching);
}

function createEngine() {
  let mode: 'NONE' | StartedCall[0] = 'NONE';
  let model: StartedCall[1] | undefined;
  let connectionType: string | undefined;
  let status: (typeof Status)[keyof typeof Status] = Status.Initial;
  /** The started call, until it is stopped. */
  let running: StartedCall[1] | undefined;
  let stopFollowing: (() => void) | undefined;

  function take(call: StartedCall) {
    // A restored match may come before the start, with its partner already waiting.
    if (!stopFollowing) engine.start();
    const channel = callChannel(call);
    [mode, model] = call;
    running = model;
    connectionType = channel.connection;
    ownMute.begin(channel.talk);
    // Other connection types belong to services that no longer exist.
    return connectionType === 'agora' && channel.roomname
      ? { ...channel, roomname: channel.roomname, token: channel.token ?? session.user?.token }
      : undefined;
  }

  const leaveAgoraRoom = (hadVideo = false): void =>
    quietly(() => (isIOS ? calling.leaveChannelAndDestroy() : calling.leaveChannel(hadVideo)));

  /** Keeps trying to enter on a slow network, until the call is over or the service refuses. */
  async function insist(enter: () => Promise<void>): Promise<void> {
    const mine = running;
    while (mine === running) {
      try {
        return await enter();
      } catch (error) {
        if (error instanceof Refused) return;
      }
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }

  const liveChannel = ({ roomName, token, appID }: Room) => ({
    channelName: roomName,
    uid: memberId(),
    userCount: EVERYBODY,
    hostID: HOST_ID,
    scenario: LIVE_SCENARIO,
    appID,
    token,
  });

  async function renewToken(roomHistoryId: Id): Promise<number | undefined> {
    const access = await ApiClient.sharedInstance().fetchLiveToken(roomHistoryId);
    if (!access?.token) throw new Error('The server gave no token for this room');
    await calling.renewToken(access.token);
    return access.role;
  }

  const engine = {
    get status() {
      return status;
    },
    /** The last started call. Both values stay after its end. */
    get mode() {
      return mode;
    },
    get model() {
      return model;
    },

    /** Forwards channel events to the event bus from the sign-in on. */
    start(): void {
      engine.stop();
      const stopForwarding = forwardCallingEvents(() => {
        status = Status.Incall;
      });
      const appState = onAppState((state) => state === 'background' && engine.enterBackground());
      const stopWatching = watchCallState(standBy);
      // A restored search may have begun already.
      standBy();
      stopFollowing = () => {
        stopForwarding();
        appState.remove();
        stopWatching();
        calling.standBy(false);
      };
      if (!isIOS) quietly(() => calling.start());
    },
    stop(): void {
      stopFollowing?.();
      stopFollowing = undefined;
    },

    /** Joins the voice channel of a call. `ConnectionStateChange` reports the result. */
    startCall(...call: StartedCall): void {
      const channel = take(call);
      if (!channel) return;
      const { roomname, userCount, token } = channel;
      const join = isIOS ? calling.joinChannel : calling.startAndJoinChannel;
      void insist(() => join(roomname, memberId(), userCount, token));
    },
    startVideoCall(...call: StartedCall): void {
      const channel = take(call);
      if (!channel) return;
      const { roomname, token } = channel;
      void insist(() => calling.startAndJoinVideoChannel(roomname, memberId(), callBeauty, token));
    },
    stopCall(hadVideo = false): void {
      status = Status.Initial;
      running = undefined;
      ownMute.end();
      if (connectionType === 'agora') leaveAgoraRoom(hadVideo);
    },
    /** Leaves whatever channel is joined. */
    leaveAgoraRoom,

    joinAgoraAsHost: (room: Room) =>
      calling.joinLiveChannelAsHost({
        ...liveChannel(room),
        isHost: true,
        localVolume: HOST_VOLUME,
      }),
    joinAgoraAsAudience: (room: Room & { hostId?: Id }) =>
      calling.joinLiveChannelAsAudience({ ...liveChannel(room), isHost: false }),
    /** Also plays the opponent's room during a contest. */
    joinAgoraMultiChannel: ({ roomName, token, appID }: Room) =>
      calling.joinMultiChannel({ channelName: roomName, uid: memberId(), token, appID }),
    leaveAgoraMultiChannel: ({ roomName }: Pick<Room, 'roomName'>) =>
      calling.leaveAgoraMultiChannel({ channelName: roomName, uid: memberId() }),
    switchChannel: ({ roomName, token }: Room) => calling.switchChannel(roomName, token),
    /** Resolves with the role of the new token. */
    renewToken,
    /** Makes the member speak or listen. */
    switchClientRole: calling.switchClientRole,

    mute: calling.mute,
    getCurrentAudioRoute: () => calling.getCurrentAudioRoute().catch(() => undefined),
    setPlaybackSilent: calling.setPlaybackSilent,
    enableInEarMonitoring: calling.enableInEarMonitoring,
    setInEarMonitoringVolume: calling.setInEarMonitoringVolume,
    setLocalVoiceReverbPreset: calling.setLocalVoiceReverbPreset,

    async playAudioEffect(
      effect: Pick<AudioEffect, 'soundId'> & Partial<AudioEffect>,
    ): Promise<void> {
      const { filePath } = effect;
      if (!filePath) return;
      await calling.playAudioEffect({
        loopCount: 0,
        publish: false,
        pitch: 1,
        pan: 0,
        gain: 100,
        startPos: 0,
        ...effect,
        filePath,
      });
    },
    pauseEffectBySoundId: async (id?: number) => id && calling.pauseEffectBySoundId(id),
    resumeEffectBySoundId: async (id?: number) => id && calling.resumeEffectBySoundId(id),
    stopEffectBySoundId: async (id?: number) => id && calling.stopEffectBySoundId(id),
    /** Sets the volume of all effects, in spite of its name. */
    setEffectVolumeBySoundId: calling.setEffectsVolume,
    stopAllEffects: calling.stopAllEffects,
    playXmasEffect: (): void => void playAppSound('xmas'),

    switchEnabledVideoSDK: (enabled: boolean) =>
      calling.switchEnabledVideoSDK({ enabled, beautyOptions: liveBeauty }),
    switchVideoStreaming: (enabled: boolean) =>
      calling.switchVideoStreaming({ enabled, enabledFaceFilterSDK: hasFaceFilter() }),
    switchVideoCamera: () =>
      hasFaceFilter() ? calling.switchFaceFilterCamera() : calling.switchVideoCamera(),
    switchLocalVideo: calling.switchLocalVideo,
    startPreviewFaceFilter: calling.startPreviewFaceFilter,
    leavePreview: calling.leavePreview,
    showBroadcastPickerView: () => calling.showBroadcastPickerView(EVERY_SOUND),
    updateScreenCapture: calling.updateScreenCapture,
    stopScreenCapture: calling.stopScreenCapture,

    /** Records matches that the member leaves for another app. */
    enterBackground(): void {
      if (mode === 'CALL') return;
      CallRecordStore.sharedInstance().recordMate(running?.id, 'flee_event');
    },
  };
  forgetAtLogout(() => {
    running = undefined;
    leaveAgoraRoom();
    engine.stop();
  });
  return engine;
}

const hasFaceFilter = () => Boolean(session.user?.getIsEnabledFaceFilter());

let instance: ReturnType<typeof createEngine> | undefined;

/**
 * The app's access to voice and video, for calls, matches and live rooms. A member is in a channel with one device, the one
 * that has entered last. Other sounds change how a phone plays by `platform/soundMode` alone, which leaves a call in peace.
 */
export const CallEngine = {
  Status,
  sharedInstance() {
    instance ??= createEngine();
    return instance;
  },
};
