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
    /** The messaging channel has failed, and the configuration wants members to be told. */
    AgoraRTMDisconnect: 'join' | 'message';
  }
}

/** The transports for messages that a live room can use. */
export const RTMType = { Pubnub: 'pubnub', Agora: 'agora', Firebase: 'firebase' } as const;

function createManager() {
  /** The room whose messages are received; empty outside of rooms. */
  let channelId = '';
  let enabledSenders: string[] = [];
  let enabledListeners: string[] = [];
  /** Aborted at logout: later results for the previous member are ignored. */
  let visit = new AbortController();
  let signingIn: Promise<void> | undefined;
  let isSignedIn = false;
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

  /** Tells the member about a failure if the configuration wants it, then passes it on. */
  const reporting = async (step: 'join' | 'message', action: Promise<void>) => {
    try {
      await action;
    } catch (error) {
      if (session.config?.rtm_action_config?.show_alert) EventBus.emit('AgoraRTMDisconnect', step);
      throw error;
    }
  };

  /** Some channels send the member's own messages back. */
  function receive(message?: RealTimeMessage) {
    const { room_id, user } = message ?? {};
    const isNews =
      enabledListeners.includes(RTMType.Agora) &&
      sameId(room_id, channelId) &&
      Boolean(user) &&
      !sameId(user?.id, session.user?.id);
    if (message && isNews)
      EventBus.emit('SetRadioManagerMessages', { ...message, fromService: false });
  }

  async function renewAgoraRTMToken(): Promise<void> {
    const { token } = (await ApiClient.sharedInstance().fetchLiveRTMToken()) ?? {};
    if (token) await roomMessaging.renewToken({ token });
  }

  async function signIn(userId: Id, { signal }: AbortController): Promise<void> {
    onExpiry ??= onDeviceEvent('AgoraRTMTokenExpired', () => {
      renewAgoraRTMToken().catch(() => {});
    });
    const { token, projectId } = (await ApiClient.sharedInstance().fetchLiveRTMToken()) ?? {};
    if (!token || !projectId || signal.aborted) return;
    await roomMessaging.createInstance(projectId);
    if (signal.aborted) return;
    await roomMessaging.login({ token, userId: String(userId) });
    if (!signal.aborted) isSignedIn = true;
  }

  /** Signs in to the messages of live rooms. If it fails, they still come through the database. */
  async function start(userId: Id): Promise<void> {
    signingIn ??= signIn(userId, visit).catch(() => {});
    const own = signingIn;
    await own;
    if (signingIn === own) signingIn = undefined;
  }

  /** Signs in again if the phone was offline at first, or has been since. */
  async function beReady(): Promise<void> {
    const id = session.user?.id;
    if (!isSignedIn && id !== undefined) await start(id);
    else if (session.config?.rtm_action_config?.refresh_before_join)
      await renewAgoraRTMToken().catch(() => {});
  }

  async function logout(): Promise<void> {
    visit.abort();
    visit = new AbortController();
    signingIn = undefined;
    isSignedIn = false;
    onExpiry?.remove();
    onExpiry = undefined;
    reset();
    // Leaves the service in any state that it may be in.
    await roomMessaging.logout().catch(() => {});
    await roomMessaging.destroy().catch(() => {});
  }

  forgetAtLogout(logout);

  return {
    setRTMSendersAndListeners,
    start,
    logout,

    async joinChannel({ roomHistoryId }: { roomHistoryId: Id }): Promise<void> {
      leaveNative();
      const wanted = String(roomHistoryId);
      channelId = wanted;
      onMessage ??= onDeviceEvent('AgoraRTMChannelMessageReceived', (message) =>
        receive(message as RealTimeMessage | undefined),
      );
      await beReady();
      // The member may be in another room by now.
      if (channelId === wanted) await reporting('join', roomMessaging.joinChannel({ channelId }));
    },

    leaveChannel(): void {
      leaveNative();
      reset();
    },

    /** Also resolves when the room does not use this channel; rejects only when sending failed. */
    async sendMessage(message: RealTimeMessage): Promise<void> {
      if (!enabledSenders.includes(RTMType.Agora)) return;
      const options = { enableOfflineMessaging: true, enableHistoricalMessaging: true };
      await reporting('message', roomMessaging.sendMessage({ channelId, message, options }));
    },
  };
}

let instance: ReturnType<typeof createManager> | undefined;

/** The second channel for live-room messages, beside the database. */
export const RTMManager = {
  sharedInstance() {
    instance ??= createManager();
    return instance;
  },
};
