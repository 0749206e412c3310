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
  /** Ends at logout. What still runs for the member by then counts for nobody. */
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

  /** Signs the member in to the messages of live rooms. Without it they still come through the database. */
  async function start(userId: Id): Promise<void> {
    signingIn ??= signIn(userId, visit).catch(() => {});
    const own = signingIn;
    await own;
    if (signingIn === own) signingIn = undefined;
  }

  /** The phone may have been without connection when the member came in, or since. */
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
    // Whatever state the service is in, the member is out of it here.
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
      // The member may have gone on to another room meanwhile.
      if (channelId === wanted) await reporting('join', roomMessaging.joinChannel({ channelId }));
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
