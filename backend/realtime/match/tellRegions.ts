/*
 * Answers each raffle in a live room with a broadcast to connected members whose first favourite
 * language is also the host's first. The host and those who may not meet the host are left out,
 * and nothing is kept for members who are away.
 */
import { memberRecord } from '../../records/member';
import { mayMeet } from '../../world/meeting';
import type { World } from '../../world/World';
import { say, wordsFor } from '../../world/words';
import type { Connections } from '../Connections';

/** Tells the members of a region of the cans that are raffled in one of its live rooms. */
export function tellRegions(world: World, connections: Connections): void {
  world.events.on('envelope', ({ stream: { host }, envelope: { cans } }) => {
    const [region_id] = host.favor_languages;
    const words = say(
      `${host.name}’s live room is raffling ${cans} cans!`,
      `${host.name} 的直播間正在發 ${cans} 個罐頭的紅包！`,
      `${host.name}님의 방송에서 ${cans}캔 복주머니를 나눠 드려요!`,
    );
    for (const member of world.members.all) {
      const isThere = member.favor_languages[0] === region_id && connections.has(member);
      if (member === host || !isThere || !mayMeet(world, member, host)) continue;
      // Built anew for each recipient, because the record depends on who looks at the host.
      const room_items = [memberRecord(world, member, host)];
      const message = wordsFor(member, words);
      connections.push(member, 'online_broadcast', { payload: { region_id, message, room_items } });
    }
  });
}
