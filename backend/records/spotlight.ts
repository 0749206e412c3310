import type { Member } from '../world/Member';
import { SPOTLIGHT_MINUTES } from '../world/products';
import type { World } from '../world/World';
import { wallClock } from '../world/zones';

/** How things stand with the member's time in the spotlight. Once they have seen what it brought, it is forgotten. */
export function spotlightConfig(world: World, member: Member) {
  const run = world.spotlights.of(member);
  return {
    enabled: Boolean(world.spotlights.running(member)),
    end_at: run && !run.isRead ? world.clock.text(run.until) : '',
    is_enable_at_region: true,
    minutes: SPOTLIGHT_MINUTES,
  };
}

/** The result of the last time. */
export function spotlightReport(world: World, member: Member) {
  const run = world.spotlights.of(member);
  if (!run) return {};
  const zone = world.days.zoneOf(member);
  const hour = (time: number) => world.clock.text(wallClock(time, zone)).slice(11, 16);
  return {
    duration: `${hour(run.begin)} - ${hour(run.until)}`,
    message_count: run.messages,
    call_count: run.calls,
    view_count: run.visitors.size,
  };
}
