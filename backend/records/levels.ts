import { EXPERIENCE, experienceOf, likedThisMonth, vipStages } from '../world/levels';
import type { Member } from '../world/Member';
import { beginOf } from '../world/spans';
import { streamerInfo } from '../world/streamerLevel';
import type { World } from '../world/World';

/** After the highest level there is no next stage. */
export function vipInfo(world: World, member: Member) {
  const { vip_badge_level } = member;
  const start_stage = vipStages[vip_badge_level] ?? 0;
  const current_stage = likedThisMonth(world, member);
  // Whoever has earned it this month keeps it for the next one, too.
  const months = current_stage < start_stage ? 1 : 2;
  return {
    vip_badge_level,
    expires_at: world.clock.text(beginOf.month(world.clock.now(), months)),
    current_stage,
    start_stage,
    next_stage: vipStages[vip_badge_level + 1],
    level_threshold: Math.max(0, start_stage - current_stage),
    preservable: vip_badge_level > 0,
  };
}

export function gLevelInfo(world: World, member: Member) {
  const last_stage = (member.g_level - 1) * EXPERIENCE;
  return {
    g_level: member.g_level,
    last_stage,
    current_stage: Math.max(last_stage, experienceOf(world, member)),
    next_stage: last_stage + EXPERIENCE,
  };
}

/** A host's level as their live room shows it. */
export function roomLevel(world: World, host: Member) {
  const info = streamerInfo(world, host);
  return {
    streamerLevel: info.streamer_level,
    streamerLikes: info.streamer_likes,
    isContracted: info.is_contracted,
    currentCondition: info.current_condition,
    nextCondition: info.next_condition,
  };
}
