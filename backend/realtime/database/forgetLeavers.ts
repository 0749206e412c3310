import { LangReward } from '@/core/session/regions';
import type { World } from '../../world/World';
import { nodeOf } from '../live/rooms';
import type { Database } from './Database';
import type { InstanceName } from './rules';

/** The lists of live rooms that hold something of each member, by their ids. */
const lists = [
  'radio_room_users',
  'radio_background',
  'radio_comment_blacklist_by_streamer',
  ...Object.values(LangReward).flatMap((region) => [
    `radio_rewards/${region}`,
    `radio_user_custom_reward/${region}`,
  ]),
];
/** What was said in a room. */
const talks = ['messages', 'messages_v2', 'message_history', 'broadcast_messages'];

/** With an account goes what the databases hold of its member. */
export function forgetLeavers(
  { events, streams }: World,
  { member: own, live }: Readonly<Record<InstanceName, Database>>,
): void {
  events.on('left', ({ member: { id } }) => {
    own.set(`users/${id}`, null);
    const places = lists.map((list) => `${list}/${id}`);
    for (const talk of streams.onAir.flatMap((room) =>
      talks.map((list) => `${nodeOf(room)}/${list}`),
    ))
      for (const [key, line] of Object.entries(Object(live.read(talk))))
        if (Number(Object(Object(line).user).id) === id) places.push(`${talk}/${key}`);
    live.update(Object.fromEntries(places.map((place) => [place, null])));
  });
}
