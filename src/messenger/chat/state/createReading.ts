import { isRefusal } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import type { RoomHistory } from '@/models/RoomHistory';
import { type ChatRoom, callsOf } from '../ChatRoom';
import type { ChatHistory } from './createHistory';
import type { Messages } from './messages';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has left a conversation after reading it. `latest` is its newest entry. */
    ConversationSeen: { roomId: Id; latest?: Partial<RoomHistory> };
  }
}

function unlessRefused(error: unknown): void {
  if (!isRefusal(error)) throw error;
}

/** The newest entry as the list of conversations knows it. */
function latestOf(rows: Messages): Partial<RoomHistory> | undefined {
  const entry = rows.find(({ sending }) => !sending);
  if (!entry) return undefined;
  const { id, kind, text, createdAt, user } = entry;
  const time = createdAt?.toISOString();
  return {
    roomType: kind,
    message: kind === 'message' || kind === 'like' ? text : entry.message,
    userId: Number(user._id),
    updatedAt: time,
    // This device's clock says nothing about the order.
    createdAt: id === undefined ? undefined : time,
  };
}

/** How far the member has read, and whether the service and the messages tab know it. */
export function createReading(room: ChatRoom, messages: ChatHistory) {
  let isSeen = false;
  /** The newest entry of others that the member has seen, and the one that the server knows as read. */
  let seen: string | undefined;
  let told: string | undefined;
  let isTelling = false;

  const newestHeard = () => messages.get().rows.find(({ user }) => !equalMe({ id: user._id }))?._id;

  /** The server can only mark everything read: entries since the member left must stay unread. */
  function isOwed(): boolean {
    const newest = newestHeard();
    return newest !== undefined && newest === seen && newest !== told;
  }

  /** Without loaded entries nothing was read. */
  function tellList(): void {
    const { status, rows } = messages.get();
    if (status !== 'ready') return;
    EventBus.emit('ConversationSeen', { roomId: room.id, latest: latestOf(rows) });
  }

  /** Also runs after the member has left. Answers whether the server knows what was read. */
  async function tell(): Promise<boolean> {
    if (isSeen) seen = newestHeard();
    if (isTelling) return true;
    isTelling = true;
    try {
      while (isOwed()) {
        const newest = seen;
        await callsOf(room).markRead(room.id).catch(unlessRefused);
        told = newest;
        // A list loaded meanwhile still counts it as unread. Entries since the member left stay unread.
        if (!isSeen && newest === newestHeard()) tellList();
      }
      return true;
    } catch {
      return false;
    } finally {
      isTelling = false;
    }
  }

  return {
    isOwed,
    tell,
    see(isSeenNow: boolean): Promise<boolean> {
      const hasLeft = isSeen && !isSeenNow;
      if (hasLeft) seen = newestHeard();
      isSeen = isSeenNow;
      const isTold = tell();
      if (hasLeft) tellList();
      return isTold;
    },
  };
}
