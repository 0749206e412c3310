import { randomUUID } from 'node:crypto';
import { createMemory } from '@/realtime/createMemory';
import type { MemberMessage, ServiceMessage } from '@/realtime/liveMessages';
import { type Member, shownFace } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import type { Change, Database } from '../database/Database';

/** Where the database keeps what everybody in a live room shares. */
export const nodeOf = ({ id }: Pick<Stream, 'id'>): string => `radio_room/${id}`;

/** A member as the messages of live rooms name their sender. */
export const senderOf = (member: Member) => ({
  id: member.id,
  name: member.name,
  gender: member.gender,
  avatar: shownFace(member),
  vipBadgeLevel: member.vip_badge_level,
  gLevel: member.g_level,
});

/** The same on a seat. */
export function seatOf(member: Member) {
  const { name: username, ...sender } = senderOf(member);
  return { ...sender, username };
}

export interface Message<T = MemberMessage> {
  readonly type: T;
  readonly [field: string]: unknown;
}

/** A message of a member's app. Any field may be missing. */
export interface Heard {
  readonly type?: string;
  readonly messageUUID?: string;
  readonly text?: string;
  readonly user?: { readonly id?: unknown; readonly name?: string };
  readonly gift?: { readonly name?: string };
}

/** Writes into a live room what a member says there, as the member's app would. `user` is added to who it is. */
export function sayIn(live: Database, stream: Stream, by: Member, message: Message): void {
  if (stream.endedAt) return;
  const time = live.now();
  live.set(`${nodeOf(stream)}/messages_v2/${time}-${by.id}`, {
    ...message,
    room_id: stream.id,
    messageUUID: `${by.id}-${time}`,
    user: { ...senderOf(by), ...Object(message.user) },
  });
}

/** Follows a part of a live room until the room ends, or until the result is called. */
export function follow(
  live: Database,
  stream: Stream,
  part: string,
  hear: (news: Change) => void,
): () => void {
  const stop = live.listen(`${nodeOf(stream)}/${part}`, hear);
  stream.ends.push(stop);
  return stop;
}

/** Hears everything that is said in a live room from now on, each message once. */
export function hearIn(live: Database, stream: Stream, hear: (message: Heard) => void): void {
  const isNew = createMemory();
  follow(live, stream, 'messages_v2', ({ a, b }) => {
    const news: Heard[] = a === 'm' ? Object.values(Object(b.d)) : [];
    for (const message of news) if (message && isNew(message.messageUUID)) hear(message);
  });
}

/** The service itself tells everybody in a live room something. */
export function announceIn(live: Database, stream: Stream, message: Message<ServiceMessage>): void {
  live.push(`${nodeOf(stream)}/broadcast_messages`, {
    messageUUID: randomUUID(),
    timestamp: live.now(),
    ...message,
  });
}
