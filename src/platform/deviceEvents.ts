import { DeviceEventEmitter } from 'react-native';
import type { VoipNotification } from './callDisplay/types';
import type { CallingEvents } from './calling/types';

/** The events of the phone's side. Each facility adds its own here. */
export interface DeviceEvents extends CallingEvents {
  /** The member has opened a notification, whose data may be missing. */
  OnNotificationOpened: Readonly<Record<string, string>> | undefined;
  /** The same for a notification that arrives while the app is in view. */
  OnNotificationReceived: Readonly<Record<string, string>> | undefined;
  /** In a browser: a link to the app was opened within the app. */
  OnLinkOpened: string;
  /** The push service's id of this installation, and its token for notifications. */
  DeviceState: { userId: string; pushToken: string };
  /** The system's own call screen rings. */
  RingStarCall: VoipNotification;
  /** The member has answered or ended a call on the system's own call screen: `callDisplay` follows it. */
  JoinStarCall: undefined;
  LeaveStarCall: VoipNotification;
  /** The token for calls has changed. */
  VOIPToken: undefined;
  /** The protection from sensitive content in the iPhone's settings. */
  SettingBundleEvent: { enabled_NSFW_content_protection: boolean };
  /** A stream with this id has started or ended in the partner product. */
  LiveStart: { value: string };
  LiveStop: { value: string };
  /** A message from the live room whose channel is joined. */
  AgoraRTMChannelMessageReceived: Readonly<Record<string, unknown>> | undefined;
  AgoraRTMTokenExpired: undefined;
}

export type DeviceEventName = keyof DeviceEvents;

export const onDeviceEvent = <Name extends DeviceEventName>(
  name: Name,
  listener: (payload: DeviceEvents[Name]) => void,
): { remove(): void } => DeviceEventEmitter.addListener(name, listener);

export const emitDeviceEvent = <Name extends DeviceEventName>(
  name: Name,
  payload: DeviceEvents[Name],
): void => void DeviceEventEmitter.emit(name, payload);
