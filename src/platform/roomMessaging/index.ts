import { nativeModule } from '../native';
import { createHub } from './createHub';
import type { RoomMessaging } from './types';

const native = nativeModule<RoomMessaging>('AgoraRTMManager');

export const roomMessaging: RoomMessaging = { ...createHub(), ...native };
