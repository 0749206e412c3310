import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { forgetAtLogout } from '@/core/session/forget';
import { type Id, session } from '@/core/session/state';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { roomMessaging } from '@/platform/roomMessaging';
import type { RealTimeMessage } from './RealTimeMessage';
import type { RtmConfig } from './room/RoomNode';

declare module '@/core/EventBus' {
  interface Events {
    /** The messaging channel has failed, and the configuration wants the member to know. */
    AgoraRTMDisconnect: 'join' | 'message';
  }
}

/** The transports that a live room can name for its messages. */
export const RTMType = { Pubnub: 'pubnub', Agora: 'agora', Firebase: 'firebase' } as const;

function createManager() {
  /** The room whose messages arrive; empty outside of rooms. */
  let channelId = '';
  let enabledSenders: string[] = [];
  let enabledListeners: string[] = [];
  let onExpiry: { remove(): void } | undefined;
  let onMessage: { remove(): void } | undefined;

  function reset() {
    onMessage?.remove();
    onMessage = undefined;
    channelId = '';
    setRTMSendersAndListeners();
  }

  function setRTMSendersAndListeners({ send = [], listen = [] }: RtmConfig = {}) {
    enabledSenders = send;
    enabledListeners = listen;
  }

  const leaveNative = () => channelId && roomMessaging.leaveChannel({ channelId }).catch(() => {});

  /** Lets a failure through after the member was told, if the configuration wants it. */
  const reporting = async (step: 'join' | 'message', action: Promise<void>) => {
    try {
      await action;
    } catch (error) {
      if (session.config?.rtm_action_config?.show_alert) EventBus.emit('AgoraRTMDisconnect', step);
      throw error;
    }
  };

  /** The member's own messages come back on some channels. */
  function receive(message?: RealTimeMessage) {
    const { room_id, user } = message ?? {};
    const isNews =
      enabledListeners.includes(RTMType.Agora) &&
      sameId(room_id, channelId) &&
      user !== undefined &&
      !sameId(user.id, session.user?.id);
    if (message && isNews)
      EventBus.emit('SetRadioManagerMessages', { ...message, fromService: false });
  }

  async function renewAgoraRTMToken(): Promise<void> {
    const { token } = (await ApiClient.sharedInstance().fetchLiveRTMToken()) ?? {};
    if (token) await roomMessaging.renewToken({ token });
  }

  async function logout(): Promise<void> {
    onExpiry?.remove();
    onExpiry = undefined;
    reset();
    // Whatever state the service is in, the member is out of it here.
    await roomMessaging.logout().catch(() => {});
    await roomMessaging.destroy().catch(() => {});
  }

  forgetAtLogout(logout);

  return {
    setRTMSendersAndListeners,
    renewAgoraRTMToken,
    logout,

    /** Signs the member in to the messages of live rooms. */
    async start(userId: Id): Promise<void> {
      onExpiry ??= onDeviceEvent('AgoraRTMTokenExpired', () => {
        renewAgoraRTMToken().catch(() => {});
      });
      const { token, projectId } = (await ApiClient.sharedInstance().fetchLiveRTMToken()) ?? {};
      if (!token || !projectId) return;
      await roomMessaging.createInstance(projectId);
      // Without it the room's messages still come through the database.
      await roomMessaging.login({ token, userId: String(userId) }).catch(() => {});
    },

    async joinChannel({ roomHistoryId }: { roomHistoryId: Id }): Promise<void> {
      leaveNative();
      channelId = String(roomHistoryId);
      onMessage ??= onDeviceEvent('AgoraRTMChannelMessageReceived', (message) =>
        receive(message as RealTimeMessage | undefined),
      );
      await reporting('join', roomMessaging.joinChannel({ channelId }));
    },

    leaveChannel(): void {
      leaveNative();
      reset();
    },

    /** Resolves also when the room does not use this channel, and rejects only when sending failed. */
    async sendMessage(message: RealTimeMessage): Promise<void> {
      if (!enabledSenders.includes(RTMType.Agora)) return;
      const options = { enableOfflineMessaging: true, enableHistoricalMessaging: true };
      await reporting('message', roomMessaging.sendMessage({ channelId, message, options }));
    },
  };
}

let instance: ReturnType<typeof createManager> | undefined;

/** The second way of live-room messages beside the database. */
export const RTMManager = {
  sharedInstance() {
    instance ??= createManager();
    return instance;
  },
};
