import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { FaceFilterChange } from './faceFilter/types';

/** A live room's channel, and how the member enters it. */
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

/** A channel that is joined beside the first one. */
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
  /** How often the sound is repeated; -1 without end. */
  loopCount: number;
  /** Others in the channel hear it as well. */
  publish: boolean;
  pitch: number;
  /** -1 is the left ear, 1 the right one. */
  pan: number;
  /** Loudness from 0 to 100. */
  gain: number;
  /** Milliseconds into the sound. */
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

/** The voice service has said no, which asking again does not change. */
export class Refused extends Error {}

/**
 * Voice and video. What happens in a channel comes as `CallingEvents`.
 * Every promise resolves when the step is done, and rejects when it failed.
 */
export interface Calling {
  /** Gets ready ahead of the first channel, so that a call connects at once. */
  start(): Promise<void>;
  /** While a call may begin at any moment its connection stands ready, without microphone and channel. */
  standBy(isExpected: boolean): void;

  /**
   * The token tells the service who comes; a no of the service is a `Refused`. The two phones' engines name the same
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
  /** Moves from the joined live channel to another one. Rejects also when the member has left meanwhile. */
  switchChannel(channel: string, token: string): Promise<void>;
  renewToken(token: string): Promise<void>;
  switchClientRole(role: number): Promise<void>;

  /** Closes the microphone for everybody in the channel. */
  mute(isMuted: boolean): Promise<void>;
  /** The loudspeaker, or the small one at the ear. */
  switchSpeaker(isLoud: boolean): Promise<void>;
  /** "isBuiltInSpeaker" for the phone's own loudspeaker. */
  getCurrentAudioRoute(): Promise<string>;
  /** Silences what comes from the channel, on this device only. */
  setPlaybackSilent(isSilent: boolean): Promise<void>;
  /** Lets members hear themselves in their headphones. */
  enableInEarMonitoring(isOn: boolean): Promise<void>;
  setInEarMonitoringVolume(volume: number): Promise<void>;
  /** Lets the member's voice sound as in a room: 0 is none, and from 1 to 4 it grows. */
  setLocalVoiceReverbPreset(preset: number): Promise<void>;

  playAudioEffect(effect: AudioEffect): Promise<void>;
  pauseEffectBySoundId(soundId: number): Promise<void>;
  resumeEffectBySoundId(soundId: number): Promise<void>;
  stopEffectBySoundId(soundId: number): Promise<void>;
  /** From 0 to 100, for all effects. */
  setEffectsVolume(volume: number): Promise<void>;
  stopAllEffects(): Promise<void>;

  switchEnabledVideoSDK(video: { enabled: boolean; beautyOptions: Beauty }): Promise<void>;
  /** Begins or ends to send the member's camera to the channel. */
  switchVideoStreaming(video: { enabled: boolean; enabledFaceFilterSDK: boolean }): Promise<void>;
  /** The other camera of the phone. */
  switchVideoCamera(): Promise<void>;
  switchFaceFilterCamera(): Promise<void>;
  /** The member's own camera in a call, on or off. */
  switchLocalVideo(isOn: boolean): Promise<void>;
  /** Opens the camera for the member alone. */
  startPreviewFaceFilter(): Promise<void>;
  leavePreview(): Promise<void>;
  /** Changes how the member looks in the preview and in live rooms, from now on. */
  updateFaceFilter(change: FaceFilterChange): void;

  /** Lets the member choose a sound of the device that the channel hears too, such as another app's. */
  showBroadcastPickerView(kind: number): Promise<void>;
  /** Its loudness from 0 to 100. */
  updateScreenCapture(volume: number): Promise<void>;
  stopScreenCapture(): Promise<void>;
}

interface OfMember {
  /** The member's id. */
  value: number;
}

/** What the engine tells by itself. */
export interface CallingEvents {
  /** This member has joined a channel, has left it, or has another `ClientRole` there. */
  AgoraJoinChannel: undefined;
  AgoraLeaveChannel: undefined;
  /** The service has taken this device out; perhaps since the member is in a live room on another one. */
  AgoraRemoved: { channel: string; isElsewhere: boolean };
  AgoraUserRoleChanged: { value: number };

  AgoraUserJoined: OfMember;
  AgoraUserOffline: OfMember;
  /** The other value is "true" or "false" as text. */
  AgoraUserMute: OfMember & { extra_value: string };
  /** The ids of all who speak now, each with a comma behind it; "0" is this member. */
  AgoraUserSpeaking: { value: string };

  /** How well the connection carries sound, from 0 to 4, the best. */
  AgoraQuality: { value: number };
  AgoraError: undefined;
  /** Nobody hears the member: the microphone was refused, or something else has it. */
  AgoraNoMicrophone: undefined;
  /** Sound of the other side begins to play. */
  AgoraAudioFrame: undefined;
  AgoraTokenPrivilegeWillExpire: undefined;
  AgoraAudioEffectFinish: undefined;

  /** The video of a member arrives, can be seen, or ends. */
  AgoraRemoteVideoStarting: OfMember;
  AgoraVideoRemoteStateDecoding: OfMember;
  AgoraVideoRemoteStateStopped: OfMember;
  AgoraVideoSwitched: { value: boolean };
  AgoraStartVideoCapture: undefined;
  AgoraStopVideoCapture: undefined;
  AgoraStartScreenCapture: undefined;
  AgoraStopScreenCapture: undefined;
}

/** What a device can do beside calling. What it can't, no member should be offered. */
export interface Abilities {
  filtersFaces: boolean;
  /** Lets the channel hear what else the device plays. */
  sharesSound: boolean;
  /** Members can hear themselves. */
  hearsSelf: boolean;
}

/** Draws the video of a member; `uid` 0 is the own camera. Of two channels, `channel` names the one that is meant. */
export type VideoView = ComponentType<{
  uid: number;
  channel?: string;
  style?: StyleProp<ViewStyle>;
}>;
