import type { Socket } from 'socket.io-client';
import { rejectAfter } from '@/api/rejectAfter';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import { settings } from '@/core/settings';
import type { Challenge } from '@/models/Challenge';
import * as device from '@/platform/device';
import { languageTag } from '@/platform/lang';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import type { JoinAnswer, MatchStatus } from './match/events';
import { takeCall, takeWaitingCall } from './match/incomingCalls';
import { joinRequest } from './match/joinRequest';
import { listenToPushes } from './match/listenToPushes';
import { fetchMatchStatus, markMatchStatusAsRead } from './match/matchStatus';
import { stayConnected, withoutReturn } from './stayConnected';
import { tellMissedNews } from './tellMissedNews';

declare module '@/core/EventBus' {
  interface Events {
    SocketManagerState: 'connect' | 'disconnect';
    /** The member's state at the match server after a lost connection. */
    MatchRestore: MatchStatus;
  }
}

const PATIENCE_MS = 5_000;
const PAUSE_MS = 500;
const DECISIONS = 4;
/** By then the server has noticed the member's absence. */
const HANGUPS = 8;

type Done = (succeeded: boolean) => void;

function createManager() {
  let socket: Socket | undefined;
  let connection: ReturnType<typeof stayConnected> | undefined;
  let stopTelling = () => {};
  let server = { baseUrl: settings.SOCKET_DOMAIN, token: '' };
  /** Shows whether another start has come while one was loading. */
  let starts = 0;
  /** A connection that is opened in advance, and its member. */
  let ahead: { name: string; socket: Promise<Socket> } | undefined;
  /** Counts the messages about the member's search. */
  let searches = 0;

  const deviceData = {
    device_model: device.model(),
    device_system_name: device.systemName(),
    device_system_version: device.systemVersion(),
    app_version: device.appVersion(),
    build_number: device.buildNumber(),
    locale: languageTag().split('-', 1)[0],
  };

  const send = (event: string, payload: object = {}, answer: (reply: never) => void = () => {}) =>
    void socket?.emit(event, payload, answer);
  /** Passes an error to the callback after a timeout; later answers are dropped. */
  const ask = (event: string, payload: object, answer: (reply: unknown, more?: unknown) => void) =>
    void socket
      ?.timeout(PATIENCE_MS)
      .emit(event, payload, (late: Error | null, ...reply: unknown[]) =>
        late ? answer(late) : answer(...(reply as [unknown])),
      );
  /** For requests that the server confirms with an empty answer. */
  const askWhether = (event: string, payload: object, done: Done = () => {}) =>
    ask(event, payload, (failure) => done(!failure));
  /** Repeats a message that got lost, this many times at most. */
  function insist(attempts: number, tell: (done: Done) => void, failed = () => {}): void {
    tell((succeeded) => {
      if (succeeded) return;
      if (attempts > 1) setTimeout(insist, PAUSE_MS, attempts - 1, tell, failed);
      else failed();
    });
  }

  const isCurrent = (connected: Socket) => connected === socket && connected.connected;

  async function restoreMatch(connected: Socket, early?: Promise<MatchStatus | undefined>) {
    const asked = searches;
    let status = await early;
    // A member who was waiting then may have a partner by now.
    if (!status || status.status === 'waiting') status = await fetchMatchStatus(server);
    // The answer may be about an earlier search.
    if (status && asked === searches && isCurrent(connected)) EventBus.emit('MatchRestore', status);
  }

  async function onConnect(connected: Socket, early?: Promise<MatchStatus | undefined>) {
    send('has_call', {}, takeWaitingCall);
    // A slow answer must not delay a search.
    await rejectAfter(PATIENCE_MS / 1000, restoreMatch(connected, early)).catch(() => {});
    if (isCurrent(connected)) EventBus.emit('SocketManagerState', 'connect');
  }

  function destroy() {
    starts += 1;
    stopTelling();
    connection?.end();
    connection = undefined;
    socket = undefined;
  }

  function closeAhead() {
    const unused = ahead;
    ahead = undefined;
    if (unused) quietly(async () => (await unused.socket).disconnect());
  }

  forgetAtLogout(() => {
    destroy();
    closeAhead();
  });

  const nameOf = (token: string, baseUrl: string) => `${baseUrl} ${token}`;

  async function makeSocket(token: string, baseUrl: string): Promise<Socket> {
    const { io } = await untilLoaded(() => import('socket.io-client'));
    // Also sent with REST requests, so that only the member's other devices are told of changes.
    const query = { token, device_token: device.uniqueId() };
    const way = { transports: ['websocket'], forceNew: true, autoConnect: false };
    return io(baseUrl, { query, ...way, ...withoutReturn });
  }

  const manager = {
    destroy,
    /** Opens the connection in advance. The server counts the member as present only after the start. */
    prepare(token: string, baseUrl = settings.SOCKET_DOMAIN): void {
      closeAhead();
      const socket = makeSocket(token, baseUrl);
      ahead = { name: nameOf(token, baseUrl), socket };
      quietly(async () => (await socket).io.open());
    },
    connect: () => connection?.connect(),
    /** Lasts until the member returns to the app. */
    disconnect: () => connection?.disconnect(),
    isConnected: () => Boolean(socket?.connected),

    /** Connects the signed-in member to the match server, replacing an earlier connection. */
    async start(token: string, baseUrl = settings.SOCKET_DOMAIN): Promise<void> {
      destroy();
      const mine = starts;
      server = { baseUrl, token };
      if (ahead?.name !== nameOf(token, baseUrl)) closeAhead();
      const making = ahead?.socket ?? makeSocket(token, baseUrl);
      ahead = undefined;
      const opened = await making;
      if (mine !== starts) return;
      socket = opened;
      connection = stayConnected(opened);
      stopTelling = tellMissedNews(opened);
      // Requested in parallel, but only good for the first connection.
      let early: Promise<MatchStatus | undefined> | undefined = fetchMatchStatus(server);
      opened.on('connect', () => {
        void onConnect(opened, early);
        early = undefined;
      });
      opened.on('disconnect', (reason) => {
        EventBus.emit('SocketManagerState', 'disconnect');
        // The server may have closed it because of a logout elsewhere.
        if (reason === 'io server disconnect') quietly(renewUser);
      });
      opened.on('call', takeCall);
      listenToPushes((name, heard) => opened.on(name, heard as () => void));
      opened.connect();
    },

    /** Joins the queue. Without a position nothing is sent, and the callback gets an error. */
    async join(
      type: string | undefined,
      answer: (reply: JoinAnswer | Error) => void,
    ): Promise<void> {
      searches += 1;
      const mine = searches;
      try {
        const payload = { ...(await joinRequest(type)), ...deviceData };
        // The search has ended while the phone looked for its position.
        if (mine !== searches) return;
        ask('join', payload, (reply) => {
          // The answer may be lost although the member has joined.
          if (reply instanceof Error && mine === searches) manager.leave({ action: 'cancel' });
          answer(reply as JoinAnswer | Error);
        });
      } catch (error) {
        answer(error as Error);
      }
    },
    leave(payload: { action: string; reason?: string }): void {
      searches += 1;
      send('leave', payload);
    },
    fastLineup: (done: (reply?: { error?: unknown }) => void) => send('fast_lineup', {}, done),
    useBGWaiting: () => send('activate_bkg_waiting'),
    /** The service expects the answer in a nested field. */
    radar: (adjust_filter: boolean, answer: (reply: unknown) => void = () => {}) =>
      send('confirm_radar_dialog', { adjust_filter: { adjust_filter } }, answer),

    decide: (mate_id: Id, action: 'yes' | 'no', done?: Done) =>
      askWhether('decide', { mate_id, action }, done),
    decidePromise: (mateId: Id, action: 'yes' | 'no', failed: (succeeded: false) => void) =>
      insist(
        DECISIONS,
        (done) => manager.decide(mateId, action, done),
        () => failed(false),
      ),
    /** Repeats the yes until the service has answered, also after a reconnect. */
    agree: (mate_id: Id, heard: () => void) =>
      ask('decide', { mate_id, action: 'yes' }, (failure) => {
        if (failure instanceof Error) setTimeout(manager.agree, PAUSE_MS, mate_id, heard);
        else if (!failure) heard();
      }),
    checkOnline: (mate_id: Id, answer: (reply: { leave?: boolean; error?: unknown }) => void) =>
      send('check_online', { mate_id }, answer),
    joinRoomEvent: (mateId: Id) => send('join_room', { mateId }),
    stopConnecting: (mate_id: Id) => send('stop_connecting', { mate_id }),
    /** Repeated, since the partner would otherwise go on talking to nobody. */
    hangup: (payload: { type: string; mate_id: Id; to?: Id; reason: string }) =>
      insist(HANGUPS, (done) => askWhether('hangup', payload, done)),
    challenge: (challenge: Challenge) =>
      send('challenge', { challenge_id: challenge.id, answers: challenge.answers() }),
    markMatchStatusAsRead: (mateId: Id) => quietly(() => markMatchStatusAsRead(server, mateId)),

    joinAppEvent: () => send('join_app'),
  };
  return manager;
}

let instance: ReturnType<typeof createManager> | undefined;

/** The member's connection to the match server, for matches, messages and calls. */
export const SocketManager = {
  sharedInstance() {
    instance ??= createManager();
    return instance;
  },
};
