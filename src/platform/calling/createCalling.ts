import { emitDeviceEvent } from '../deviceEvents';
import { createBorrowed } from './createBorrowed';
import { createCapture } from './createCapture';
import { createChannels, type Presence } from './createChannels';
import { createEffects } from './createEffects';
import type { Outgoing } from './createLink';
import { createVideo } from './createVideo';
import type { FaceFilter } from './faceFilter/types';
import type { MakeSounds } from './Sounds';
import { type Calling, ClientRole, type LiveChannel } from './types';

interface Visit {
  readonly channel: string;
  readonly memberId: number;
  readonly token?: string;
  readonly role: number;
  /** Voices play through the loudspeaker, not at the ear. */
  readonly isLoud?: boolean;
  readonly hasVideo?: boolean;
}

const { Speaker, Listener } = ClientRole;

/** Calls over the voice relay. Phones and browsers have different sounds and camera filters. */
export function createCalling(makeSounds: MakeSounds, filter: FaceFilter): Calling {
  const outgoing: Outgoing = {};
  const presence: Presence = { memberId: 0, isMuted: false, showsVideo: false };
  /** The joined channel. During a contest the other room is heard as well. */
  let visit: Visit | undefined;
  let isSilent = false;
  let heard: readonly MediaStreamTrack[] = [];

  let isMuted = false;
  /** Shared music goes on while the microphone is muted; only the device can tell the two apart. */
  let isSharing = false;

  const { begin, end, setMicrophone, play, makePlayer, ...sounds } = makeSounds({
    send(voice) {
      outgoing.voice = voice;
      channels.replaceTracks();
    },
    share(next) {
      isSharing = next;
      tellMute();
    },
    lend(sound) {
      presence.sound = sound;
      channels.tellPresence();
    },
  });
  const effects = createEffects(makePlayer);
  const borrowed = createBorrowed(createEffects(makePlayer));
  const channels = createChannels({
    outgoing,
    presence,
    play(tracks) {
      heard = tracks;
      silence();
      play(tracks);
    },
    borrow: borrowed.set,
    onRemoved(channel, isElsewhere) {
      if (channel !== visit?.channel) return channels.leave(channel);
      leave();
      emitDeviceEvent('AgoraRemoved', { channel, isElsewhere });
    },
  });
  const video = createVideo({
    send(track) {
      outgoing.camera = track;
      channels.replaceTracks();
    },
    tell(isShown) {
      presence.showsVideo = isShown;
      channels.tellPresence();
    },
    filter,
  });
  const microphone = createCapture((stream) => setMicrophone(stream?.getAudioTracks()[0]));

  /** Without a microphone or camera the member can still hear and see the others. */
  const speak = () =>
    microphone.open({ audio: true }).catch(() => emitDeviceEvent('AgoraNoMicrophone', undefined));
  const show = () => video.stream(true).catch(() => emitDeviceEvent('AgoraError', undefined));

  function tellMute() {
    presence.isMuted = isMuted && !isSharing;
    channels.tellPresence();
  }

  function silence() {
    for (const track of heard) track.enabled = !isSilent;
    borrowed.silence(isSilent);
  }

  /** Reports the end even if there was nothing to leave, since somebody may be waiting for it. */
  async function leave(): Promise<void> {
    effects.stopAllEffects();
    borrowed.set([]);
    if (visit) end();
    visit = undefined;
    microphone.close();
    video.stream(false);
    channels.leaveAll();
    emitDeviceEvent('AgoraLeaveChannel', undefined);
  }

  async function enter(next: Visit): Promise<void> {
    if (visit) leave();
    visit = next;
    const { channel, memberId, token = '', role, isLoud = false, hasVideo = false } = next;
    // Whether the microphone is open here is said by `mute`, also beforehand.
    Object.assign(presence, { memberId, isMuted });
    begin(isLoud);
    if (role === Speaker) speak();
    if (hasVideo) show();
    try {
      await channels.enter(channel, token, role);
    } catch (error) {
      // Otherwise the member has left, perhaps for another channel.
      if (visit === next) {
        emitDeviceEvent('AgoraError', undefined);
        leave();
      }
      throw error;
    }
    emitDeviceEvent('AgoraJoinChannel', undefined);
  }

  const joinChannel: Calling['joinChannel'] = (channel, memberId, _userCount, token) =>
    enter({ channel, memberId, token, role: Speaker });
  const joinLive = ({ channelName, uid, token, isHost }: LiveChannel) =>
    enter({
      channel: channelName,
      memberId: uid,
      token,
      role: isHost ? Speaker : Listener,
      isLoud: true,
    });

  return {
    ...sounds,
    ...video.operations,
    ...effects,

    // Preloads the socket client for the first call; nothing else takes time.
    start: async () => void (await import('socket.io-client')),
    standBy: channels.standBy,

    joinChannel,
    startAndJoinChannel: joinChannel,
    startAndJoinVideoChannel: (channel, memberId, _beauty, token) =>
      enter({ channel, memberId, token, role: Speaker, isLoud: true, hasVideo: true }),
    leaveChannel: leave,
    leaveChannelAndDestroy: leave,
    joinLiveChannelAsHost: joinLive,
    joinLiveChannelAsAudience: joinLive,
    joinMultiChannel: ({ channelName, token }) => channels.enter(channelName, token, Listener),
    leaveAgoraMultiChannel: async ({ channelName }) => channels.leave(channelName),
    async switchChannel(channel, token) {
      const before = visit;
      if (!before) throw new Error('No channel is joined');
      const next = { ...before, channel, token, role: Listener };
      visit = next;
      try {
        // Entering before leaving keeps the connection open.
        await channels.enter(channel, token, Listener);
      } catch (error) {
        if (visit === next) visit = before;
        throw error;
      } finally {
        if (visit?.channel !== before.channel) channels.leave(before.channel);
      }
      // The member may be elsewhere by now.
      if (visit !== next) return;
      microphone.close();
      emitDeviceEvent('AgoraJoinChannel', undefined);
    },
    renewToken: channels.renew,
    async switchClientRole(role) {
      const here = visit;
      if (!here) return;
      // A listener is muted at once, even if the relay does not answer.
      if (role !== Speaker) microphone.close();
      await channels.changeRole(here.channel, role);
      if (visit !== here) return;
      if (role === Speaker) await speak();
      emitDeviceEvent('AgoraUserRoleChanged', { value: role });
    },

    async mute(next) {
      isMuted = next;
      microphone.enable(!isMuted);
      tellMute();
    },
    async setPlaybackSilent(next) {
      isSilent = next;
      silence();
    },
  };
}
