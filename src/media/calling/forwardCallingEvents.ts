import { EventBus, type EventName, removeAll } from '@/core/EventBus';
import type { CallingEvents } from '@/platform/calling/types';
import { onDeviceEvent } from '@/platform/deviceEvents';

type SameOnBus = Omit<CallingEvents, 'AgoraQuality'>;

declare module '@/core/EventBus' {
  interface Events extends SameOnBus {
    /** "connected" when the member has joined a channel, "agora_user_offline" when another one has left it. */
    ConnectionStateChange: 'connected' | 'agora_user_offline';
    /** From 0 to 4, the best. */
    AudioQuality: { value: number };
  }
}

/** The name of each event on the event bus. */
const busNames: Readonly<Record<keyof CallingEvents, EventName>> = {
  AgoraJoinChannel: 'AgoraJoinChannel',
  AgoraLeaveChannel: 'AgoraLeaveChannel',
  AgoraRemoved: 'AgoraRemoved',
  AgoraUserRoleChanged: 'AgoraUserRoleChanged',
  AgoraUserJoined: 'AgoraUserJoined',
  AgoraUserOffline: 'AgoraUserOffline',
  AgoraUserMute: 'AgoraUserMute',
  AgoraUserSpeaking: 'AgoraUserSpeaking',
  AgoraQuality: 'AudioQuality',
  AgoraError: 'AgoraError',
  AgoraNoMicrophone: 'AgoraNoMicrophone',
  AgoraAudioFrame: 'AgoraAudioFrame',
  AgoraTokenPrivilegeWillExpire: 'AgoraTokenPrivilegeWillExpire',
  AgoraAudioEffectFinish: 'AgoraAudioEffectFinish',
  AgoraRemoteVideoStarting: 'AgoraRemoteVideoStarting',
  AgoraVideoRemoteStateDecoding: 'AgoraVideoRemoteStateDecoding',
  AgoraVideoRemoteStateStopped: 'AgoraVideoRemoteStateStopped',
  AgoraVideoSwitched: 'AgoraVideoSwitched',
  AgoraStartVideoCapture: 'AgoraStartVideoCapture',
  AgoraStopVideoCapture: 'AgoraStopVideoCapture',
  AgoraStartScreenCapture: 'AgoraStartScreenCapture',
  AgoraStopScreenCapture: 'AgoraStopScreenCapture',
};

/** Forwards events of voice channels to the event bus. Returns a function that stops it. */
export function forwardCallingEvents(onJoined: () => void): () => void {
  const subscriptions = (Object.keys(busNames) as (keyof CallingEvents)[]).map((name) =>
    onDeviceEvent(name, (payload) => {
      if (name === 'AgoraJoinChannel') {
        onJoined();
        EventBus.emit('ConnectionStateChange', 'connected');
      }
      if (name === 'AgoraUserOffline') EventBus.emit('ConnectionStateChange', 'agora_user_offline');
      EventBus.forward(busNames[name], payload);
    }),
  );
  return () => removeAll(subscriptions);
}
