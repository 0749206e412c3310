import type { Member } from './Member';
import { unreadable } from './refusals';

const TICKETS = 5;

/** How many votes each member has cast, by what they were about. */
const cast = new WeakMap<Member, Map<string, number>>();

export const ticketsLeft = (member: Member, topic: string): number =>
  TICKETS - (cast.get(member)?.get(topic) ?? 0);

/** Takes a member's votes for the sides of a vote. */
export function castVotes(member: Member, topic: string, votes: readonly unknown[]): void {
  const tickets = ticketsLeft(member, topic);
  const counts = votes.map(Number);
  const sum = counts.reduce((all, count) => all + count, 0);
  if (!counts.every((count) => Number.isInteger(count) && count >= 0) || sum < 1 || sum > tickets)
    throw unreadable();
  const topics = cast.get(member) ?? new Map<string, number>();
  cast.set(member, topics.set(topic, TICKETS - tickets + sum));
}
