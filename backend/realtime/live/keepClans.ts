import type { Clan } from '../../world/Clans';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';

/** Writes down what the members of each clan have done for it, the most active first. */
export function keepClans({ clans, events }: World, live: Database): void {
  const listed = ({ activity, president }: Clan, span: 'all' | 'week') =>
    [...activity]
      .sort(([, a], [, b]) => b[span] - a[span])
      .map(([member, done]) => ({
        id: member.id,
        name: member.name,
        activity: done[span],
        role: member === president ? 'president' : 'normal',
        gender: Number(Boolean(member.gender)),
        profilePicture: member.profile_picture,
      }));
  const keep = (clan: Clan) =>
    live.set(`clan/${clan.id}`, {
      all_activity_amount: clans.activity(clan),
      all_activity: listed(clan, 'all'),
      week_activity_amount: clans.activity(clan, 'week'),
      week_activity: listed(clan, 'week'),
    });
  clans.all.forEach(keep);
  events.on('clan', ({ clan }) => keep(clan));
}
