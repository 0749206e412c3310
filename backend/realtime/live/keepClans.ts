/*
 * Keeps one node per clan with its activity, both over all time and for this week. Every clan is
 * written once at the start and again whenever an event names it. Totals and member lists are
 * worked out afresh from the book each time, so nothing is added up here.
 */
import type { Clan } from '../../world/Clans';
import type { Sums } from '../../world/Sums';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';

/** Writes down what the members of each clan have done for it, the most active first. */
export function keepClans({ book, clans, events }: World, live: Database): void {
  // map makes a new array before sort, which works in place, so the order of the clan's own member
  // list stays as it is.
  const listed = (clan: Clan, sums: Sums) =>
    clan.room.members
      .map((member) => ({ member, activity: clans.activityOf(clan, member, sums) }))
      .sort((a, b) => b.activity - a.activity)
      .map(({ member, activity }) => ({
        id: member.id,
        name: member.name,
        activity,
        role: member === clan.president ? 'president' : 'normal',
        gender: Number(Boolean(member.gender)),
        profilePicture: member.profile_picture,
      }));
  const keep = (clan: Clan) =>
    live.set(`clan/${clan.id}`, {
      all_activity_amount: clans.activity(clan),
      all_activity: listed(clan, book.all),
      week_activity_amount: clans.activity(clan, clans.thisWeek),
      week_activity: listed(clan, clans.thisWeek),
    });
  clans.all.forEach(keep);
  events.on('clan', ({ clan }) => keep(clan));
}
