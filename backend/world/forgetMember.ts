import { settleBonus } from './levelBonus';
import type { Member } from './Member';
import type { World } from './World';

/**
 * Deletes an account, with all that the member has left here: pictures, recordings, posts and words. Others keep what is
 * theirs, such as their earnings, but nothing says any more from whom it came.
 */
export function forgetMember(world: World, member: Member): void {
  const { accounts, clans, files, payouts, residents, rooms, streams } = world;
  const { calls, forum, friendRequests, games, knights, relations } = world;
  const own = files.picturesOf(member);
  for (const clan of clans.all) if (own.has(clan.picture?.id ?? 0)) clan.picture = undefined;
  // A call ends before the host is paid for it.
  for (const part of [calls, streams]) part.forget(member);
  settleBonus(world, member);
  payouts.settle(member);
  for (const part of [rooms, clans, files, forum]) part.forget(member);
  for (const part of [friendRequests, games, knights, relations]) part.forget(member);
  residents.delete(member);
  accounts.remove(member);
  world.events.emit('left', { member });
}
