import { DeviceEventEmitter } from 'react-native';
import type { VoipNotification } from './callDisplay/types';
import type { CallingEvents } from './calling/types';

/** What the phone's side tells the app by itself. A facility that tells more adds its events here. */
export interface DeviceEvents extends CallingEvents {
  /** The member opened a notification; its own data, which may be missing. */
  OnNotificationOpened: Readonly<Record<string, string>> | undefined;
  /** The same of one that has just come while the app is in view. */
  OnNotificationReceived: Readonly<Record<string, string>> | undefined;
  /** In a browser: something in the app has opened one of the app's own links. */
  OnLinkOpened: string;
  /** The push service's id of this installation, and the token under which notifications reach it. */
  DeviceState: { userId: string; pushToken: string };
  /** The system's own call screen rings. */
  RingStarCall: VoipNotification;
  /** On the system's own call screen the member has answered a call of the app, or ended it: `callDisplay` follows it. */
  JoinStarCall: undefined;
  LeaveStarCall: VoipNotification;
  /** Another token leads to this phone from now on. */
  VOIPToken: undefined;
  /** The protection from sensitive content, which iPhones have among the system's settings. */
  SettingBundleEvent: { enabled_NSFW_content_protection: boolean };
  /** The partner product has begun or ended the stream of this id. */
  LiveStart: { value: string };
  LiveStop: { value: string };
  /** A message of the live room whose channel this device has joined. */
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
