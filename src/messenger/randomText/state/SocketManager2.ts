import type { Socket } from 'socket.io-client';
import { EventBus } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import { type Id, session } from '@/core/session/state';
import { settings } from '@/core/settings';
import type { MemberJson } from '@/models/MemberJson';
import type { Picture } from '@/models/Picture';
import { stayConnected, withoutReturn } from '@/realtime/stayConnected';

/** A stranger to write with, until the time is up. */
export interface RandomTextMatch {
  roomId: Id;
  /** When the room closes, in milliseconds. */
  endTime: number;
  /** Names the stranger in this room alone. */
  matchedUserId: Id;
  matchedUser: {
    /** Masked. */
    name?: string;
    age?: number;
    gender?: boolean;
    /** Kilometres. */
    distance?: number;
    clear_picture?: Picture;
  };
}

declare module '@/core/EventBus' {
  interface Events {
    SocketManager2State: 'connect' | 'disconnect';
    matched: RandomTextMatch;
    text_message: { message?: string; user?: MemberJson; roomId?: Id };
    /** The stranger has gone. */
    text_leave: { roomId?: Id };
  }
}

function createManager() {
  let socket: Socket | undefined;
  let connection: ReturnType<typeof stayConnected> | undefined;
  /** Whether a connection is wanted; its code may still be loading. */
  let isWanted = false;
  const send = (event: string, payload: object) => void socket?.emit(event, payload, () => {});

  function destroy() {
    isWanted = false;
    connection?.end();
    connection = undefined;
    socket = undefined;
  }
  forgetAtLogout(destroy);

  return {
    /** Opens the connection, unless there is one. */
    async start(token = '', baseUrl = settings.SOCKET_DOMAIN_NEW): Promise<void> {
      if (isWanted) return;
      isWanted = true;
      const { io } = await import('socket.io-client');
      if (!isWanted || socket) return;
      socket = io(baseUrl, {
        query: { 'api-token': token },
        transports: ['websocket'],
        forceNew: true,
        ...withoutReturn,
      });
      connection = stayConnected(socket);
      socket.on('connect', () => EventBus.emit('SocketManager2State', 'connect'));
      socket.on('disconnect', () => EventBus.emit('SocketManager2State', 'disconnect'));
      socket.on('matched', (match) => EventBus.emit('matched', match));
      socket.on('message', (message) => EventBus.emit('text_message', message));
      socket.on('leave', (room) => EventBus.emit('text_leave', room ?? {}));
    },
    destroy,
    connect: () => connection?.connect(),
    disconnect: () => connection?.disconnect(),
    isConnected: () => Boolean(socket?.connected),

    randomTextChatJoinPoolEvent: (userId: Id) => send('join-pool', { userId }),
    randomTextChatLeavePoolEvent: (roomId: Id) =>
      send('leave', { userId: session.user?.id, roomId }),
  };
}

let instance: ReturnType<typeof createManager> | undefined;

/** The connection that matches strangers for a short chat. It lives as long as the chat's screens. */
export const SocketManager2 = {
  sharedInstance() {
    instance ??= createManager();
    return instance;
  },
};
