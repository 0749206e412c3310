import { emitDeviceEvent } from '../deviceEvents';
import { createCapture } from './createCapture';
import { createChannels, type Presence } from './createChannels';
import { createEffects } from './createEffects';
import type { Outgoing } from './createLink';
import type { MakeSounds } from './Sounds';
import { streams } from './streams';
import { type Calling, ClientRole, type LiveChannel } from './types';

interface Visit {
  readonly channel: string;
  readonly memberId: number;
  readonly token?: string;
  readonly role: number;
  /** Live rooms come out of the loudspeaker, calls at the ear. */
  readonly isLive: boolean;
  readonly hasVideo?: boolean;
}

/** Calls over the voice relay. A phone and a browser differ only in their sounds. */
export function createCalling(makeSounds: MakeSounds): Calling {
  const outgoing: Outgoing = {};
  const presence: Presence = { memberId: 0, isMuted: false, showsVideo: false };
  /** The channel that the member has joined. A contest's other room is heard beside it. */
  let visit: Visit | undefined;
  let facingMode = 'user';

  let isSilent = false;
  let heard: readonly MediaStreamTrack[] = [];

  const { begin, end, setMicrophone, play, makePlayer, ...sounds } = makeSounds((voice) => {
    outgoing.voice = voice;
    channels.replaceTracks();
  });
  const channels = createChannels({
    outgoing,
    presence,
    play(tracks) {
      heard = tracks;
      silence();
      play(tracks);
    },
    onRemoved: (channel) => (channel === visit?.channel ? leave() : channels.leave(channel)),
  });
  const microphone = createCapture((stream) => setMicrophone(stream?.getAudioTracks()[0]));
  const camera = createCapture((stream) => {
    outgoing.camera = stream?.getVideoTracks()[0];
    streams.setOwn(stream);
    emitDeviceEvent(stream ? 'AgoraStartVideoCapture' : 'AgoraStopVideoCapture', undefined);
    channels.replaceTracks();
  });

  function silence() {
    for (const track of heard) track.enabled = !isSilent;
  }
  const fail = () => emitDeviceEvent('AgoraError', undefined);
  const openMicrophone = () => microphone.open({ audio: true });
  const openCamera = () => camera.open({ video: { facingMode, width: 640, height: 480 } });

  async function showVideo(isShown: boolean): Promise<void> {
    if (isShown && !camera.isOpen) await openCamera();
    if (!isShown) camera.close();
    presence.showsVideo = isShown;
    channels.tellPresence();
  }

  async function turnCamera(): Promise<void> {
    facingMode = facingMode === 'user' ? 'environment' : 'user';
    if (camera.isOpen) await openCamera();
  }

  async function leave(): Promise<void> {
    if (!visit) return;
    visit = undefined;
    presence.showsVideo = false;
    microphone.close();
    camera.close();
    channels.leaveAll();
    end();
    emitDeviceEvent('AgoraLeaveChannel', undefined);
  }

  async function enter(next: Visit): Promise<void> {
    await leave();
    visit = next;
    const { channel, memberId, token = '', role, isLive, hasVideo = false } = next;
    Object.assign(presence, { memberId, isMuted: false, showsVideo: hasVideo });
    microphone.enable(true);
    begin(isLive);
    // Without microphone or camera the member still hears and sees the others.
    if (role === ClientRole.Speaker) openMicrophone().catch(fail);
    if (hasVideo) openCamera().catch(fail);
    try {
      await channels.enter(channel, token, role);
    } catch (error) {
      if (visit === next) {
        fail();
        await leave();
      }
      throw error;
    }
    emitDeviceEvent('AgoraJoinChannel', undefined);
  }

  const joinChannel: Calling['joinChannel'] = (channel, memberId, _userCount, token) =>
    enter({ channel, memberId, token, role: ClientRole.Speaker, isLive: false });
  const joinLive = ({ channelName: channel, uid: memberId, token, isHost }: LiveChannel) =>
    enter({
      channel,
      memberId,
      token,
      role: isHost ? ClientRole.Speaker : ClientRole.Listener,
      isLive: true,
    });

  return {
    ...sounds,
    ...createEffects(makePlayer),
    playXmasEffect: async () => {},
    async setPlaybackSilent(next) {
      isSilent = next;
      silence();
    },

    // The first call needs the client of the socket, and nothing else takes time.
    start: async () => void (await import('socket.io-client')),
    isReady: async () => true,

    joinChannel,
    startAndJoinChannel: joinChannel,
    startAndJoinVideoChannel: (channel, memberId, _beauty, token) =>
      enter({
        channel,
        memberId,
        token,
        role: ClientRole.Speaker,
        isLive: true,
        hasVideo: true,
      }),
    leaveChannel: leave,
    leaveChannelAndDestroy: leave,
    joinLiveChannelAsHost: joinLive,
    joinLiveChannelAsAudience: joinLive,
    joinMultiChannel: ({ channelName, token }) =>
      channels.enter(channelName, token, ClientRole.Listener),
    leaveAgoraMultiChannel: async ({ channelName }) => channels.leave(channelName),
    async switchChannel(channel, token) {
      const before = visit;
      if (!before) throw new Error('No channel is joined');
      microphone.close();
      visit = { ...before, channel, token, role: ClientRole.Listener };
      // In this order the connection stands all the time.
      await channels.enter(channel, token, ClientRole.Listener);
      channels.leave(before.channel);
      emitDeviceEvent('AgoraJoinChannel', undefined);
    },
    renewToken: channels.renew,
    async switchClientRole(role) {
      if (!visit) return;
      await channels.changeRole(visit.channel, role);
      if (role === ClientRole.Speaker) await openMicrophone();
      else microphone.close();
      emitDeviceEvent('AgoraUserRoleChanged', { value: role });
    },

    async mute(isMuted) {
      presence.isMuted = isMuted;
      microphone.enable(!isMuted);
      channels.tellPresence();
    },

    async switchEnabledVideoSDK({ enabled }) {
      if (!enabled) await showVideo(false);
    },
    switchVideoStreaming: ({ enabled }) => showVideo(enabled),
    switchVideoCamera: turnCamera,
    switchFaceFilterCamera: turnCamera,
    async switchLocalVideo(isOn) {
      await showVideo(isOn);
      emitDeviceEvent('AgoraVideoSwitched', { value: isOn });
    },
    async startPreviewFaceFilter() {
      if (!camera.isOpen) await openCamera();
    },
    async leavePreview() {
      if (!presence.showsVideo) camera.close();
    },
  };
}
