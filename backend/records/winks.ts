import { DAY } from '@/core/time/units';
import { winksFor } from '../seed/winks';
import type { Member } from '../world/Member';
import type { World } from '../world/World';

/** From the second day on, men are offered a first hello; women have daily picks, and are asked about themselves. */
export function winks(world: World, member: Member) {
  const { email, gender, created_at, is_angel } = member;
  const isNew = world.clock.now() - Date.parse(created_at) < DAY;
  if (!email || isNew || is_angel) return {};
  const { hellos, question, answers } = winksFor(member);
  if (gender) {
    const topics = hellos.map((title, place) => ({ id: place + 1, title }));
    return { wink_hello_config: { enabled: true, show_after_profile: true, topics } };
  }
  return {
    enable_female_daily_picks: true,
    wink_female_config: {
      enabled: true,
      topic: { id: 1, title: question, answer_type: 'option', options: answers },
    },
  };
}
