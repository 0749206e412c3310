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
    /** The member has read a conversation and left it. It knows best which entry is its newest. */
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
    // A time of this device says nothing about the order.
    createdAt: id === undefined ? undefined : time,
  };
}

/** What the member has read of a conversation, and whether the service and the messages tab know of it. */
export function createReading(room: ChatRoom, messages: ChatHistory) {
  let isSeen = false;
  /** The newest entry of somebody else that the member has seen, and the one that the server knows to be read. */
  let seen: string | undefined;
  let told: string | undefined;
  let isTelling = false;

  const newestHeard = () => messages.get().rows.find(({ user }) => !equalMe({ id: user._id }))?._id;

  /** The server only takes all for read: what has come since the member has left must stay new. */
  function isOwed(): boolean {
    const newest = newestHeard();
    return newest !== undefined && newest === seen && newest !== told;
  }

  /** Whoever has waited in vain for the entries has read nothing. */
  function tellList(): void {
    const { status, rows } = messages.get();
    if (status !== 'ready') return;
    EventBus.emit('ConversationSeen', { roomId: room.id, latest: latestOf(rows) });
  }

  /** Also after the member has left. Answers whether the server knows all that they have read. */
  async function tell(): Promise<boolean> {
    if (isSeen) seen = newestHeard();
    if (isTelling) return true;
    isTelling = true;
    try {
      while (isOwed()) {
        const newest = seen;
        await callsOf(room).markRead(room.id).catch(unlessRefused);
        told = newest;
        // A list that was loaded meanwhile counts it still. What has come since the member has left is new.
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
    /** The member has the conversation before their eyes, or leaves it. */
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
