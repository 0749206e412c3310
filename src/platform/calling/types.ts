import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { FaceFilterChange } from './faceFilter/types';

/** A live room's channel, with the data to enter it. */
export interface LiveChannel {
  channelName: string;
  /** The member's id. */
  uid: number;
  userCount: number;
  hostID: number;
  scenario: number;
  token: string;
  appID?: string;
  isHost: boolean;
  localVolume?: number;
}

/** A second channel, joined beside the first one. */
interface SecondChannel {
  channelName: string;
  uid: number;
  token: string;
  appID?: string;
}

export interface AudioEffect {
  soundId: number;
  /** The file or address of the sound. */
  filePath: string;
  /** The number of repetitions; -1 repeats without end. */
  loopCount: number;
  /** Others in the channel hear it, too. */
  publish: boolean;
  pitch: number;
  /** -1 is the left ear, 1 the right one. */
  pan: number;
  /** Loudness from 0 to 100. */
  gain: number;
  /** Where to start, in milliseconds. */
  startPos: number;
}

export interface Beauty {
  isBeauty: boolean;
  lighteningLevel: number;
  smoothnessLevel: number;
  rednessLevel: number;
}

/** In a channel a member speaks or listens. */
export const ClientRole = { Speaker: 1, Listener: 2 } as const;

/** The voice service has refused: retrying is useless. */
export class Refused extends Error {}

/**
 * Voice and video. Events in a channel come as `CallingEvents`. Promises resolve when a step is done, and reject when
 * it has failed.
 */
export interface Calling {
  /** Prepares the first channel, so that a call connects at once. */
  start(): Promise<void>;
  /** Keeps a connection open while a call may start at any moment, without microphone and channel. */
  standBy(isExpected: boolean): void;

  /**
   * The token identifies the member; a refusal by the service is a `Refused`. The two phones' engines name the same
   * steps differently.
   */
  joinChannel(channel: string, memberId: number, userCount: number, token?: string): Promise<void>;
  startAndJoinChannel: Calling['joinChannel'];
  startAndJoinVideoChannel(
    channel: string,
    memberId: number,
    beauty: Beauty,
    token?: string,
  ): Promise<void>;
  leaveChannel(hadVideo: boolean): Promise<void>;
  leaveChannelAndDestroy(): Promise<void>;

  joinLiveChannelAsHost(channel: LiveChannel): Promise<void>;
  joinLiveChannelAsAudience(channel: LiveChannel): Promise<void>;
  joinMultiChannel(channel: SecondChannel): Promise<void>;
  leaveAgoraMultiChannel(channel: Pick<SecondChannel, 'channelName' | 'uid'>): Promise<void>;
  /** Moves from the joined live channel to another one. Also rejects when the member has left meanwhile. */
  switchChannel(channel: string, token: string): Promise<void>;
  renewToken(token: string): Promise<void>;
  switchClientRole(role: number): Promise<void>;

  /** Mutes the microphone for everybody in the channel. */
  mute(isMuted: boolean): Promise<void>;
  /** The loudspeaker, or the one at the ear. */
  switchSpeaker(isLoud: boolean): Promise<void>;
  /** "isBuiltInSpeaker" for the phone's own loudspeaker. */
  getCurrentAudioRoute(): Promise<string>;
  /** Silences the channel on this device only. */
  setPlaybackSilent(isSilent: boolean): Promise<void>;
  /** Lets members hear themselves in their headphones. */
  enableInEarMonitoring(isOn: boolean): Promise<void>;
  setInEarMonitoringVolume(volume: number): Promise<void>;
  /** Adds the echo of a room to the member's voice: 0 is none, 1 to 4 are growing rooms. */
  setLocalVoiceReverbPreset(preset: number): Promise<void>;

  playAudioEffect(effect: AudioEffect): Promise<void>;
  pauseEffectBySoundId(soundId: number): Promise<void>;
  resumeEffectBySoundId(soundId: number): Promise<void>;
  stopEffectBySoundId(soundId: number): Promise<void>;
  /** For all effects, from 0 to 100. */
  setEffectsVolume(volume: number): Promise<void>;
  stopAllEffects(): Promise<void>;

  switchEnabledVideoSDK(video: { enabled: boolean; beautyOptions: Beauty }): Promise<void>;
  /** Starts or stops sending the member's camera to the channel. */
  switchVideoStreaming(video: { enabled: boolean; enabledFaceFilterSDK: boolean }): Promise<void>;
  /** Changes to the other camera. */
  switchVideoCamera(): Promise<void>;
  switchFaceFilterCamera(): Promise<void>;
  /** The member's own camera in a call, on or off. */
  switchLocalVideo(isOn: boolean): Promise<void>;
  /** Opens the camera as a preview. */
  startPreviewFaceFilter(): Promise<void>;
  leavePreview(): Promise<void>;
  /** Changes the filter in the preview and in live rooms. */
  updateFaceFilter(change: FaceFilterChange): void;

  /** Lets the member share the sound of another app or page with the channel. */
  showBroadcastPickerView(kind: number): Promise<void>;
  /** Its volume, from 0 to 100. */
  updateScreenCapture(volume: number): Promise<void>;
  stopScreenCapture(): Promise<void>;
}

interface OfMember {
  /** The member's id. */
  value: number;
}

/** The events of the engine. */
export interface CallingEvents {
  /** This member has joined or left a channel, or changed their `ClientRole` there. */
  AgoraJoinChannel: undefined;
  AgoraLeaveChannel: undefined;
  /** The service has removed this device, perhaps because the member is in a live room on another one. */
  AgoraRemoved: { channel: string; isElsewhere: boolean };
  AgoraUserRoleChanged: { value: number };

  AgoraUserJoined: OfMember;
  AgoraUserOffline: OfMember;
  /** `extra_value` is "true" or "false" as a text. */
  AgoraUserMute: OfMember & { extra_value: string };
  /** The ids of all current speakers, each followed by a comma; "0" is this member. */
  AgoraUserSpeaking: { value: string };

  /** The quality of the connection for sound, from 0 to 4, the best. */
  AgoraQuality: { value: number };
  AgoraError: undefined;
  /** Others can't hear the member: the microphone was refused or is in use. */
  AgoraNoMicrophone: undefined;
  /** The first sound from the other side. */
  AgoraAudioFrame: undefined;
  AgoraTokenPrivilegeWillExpire: undefined;
  AgoraAudioEffectFinish: undefined;

  /** A member's video arrives, becomes visible, or ends. */
  AgoraRemoteVideoStarting: OfMember;
  AgoraVideoRemoteStateDecoding: OfMember;
  AgoraVideoRemoteStateStopped: OfMember;
  AgoraVideoSwitched: { value: boolean };
  AgoraStartVideoCapture: undefined;
  AgoraStopVideoCapture: undefined;
  AgoraStartScreenCapture: undefined;
  AgoraStopScreenCapture: undefined;
}

/** The device's abilities beside calling. Members are offered no others. */
export interface Abilities {
  filtersFaces: boolean;
  /** The channel can hear other sounds of the device. */
  sharesSound: boolean;
  /** Members can hear themselves. */
  hearsSelf: boolean;
}

/** Shows a member's video; `uid` 0 is the own camera. `channel` is needed when two channels are joined. */
export type VideoView = ComponentType<{
  uid: number;
  channel?: string;
  style?: StyleProp<ViewStyle>;
}>;
