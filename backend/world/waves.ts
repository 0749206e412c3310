import { DAY } from '@/core/time/units';
import type { Member } from './Member';
import type { World } from './World';

const DAILY_WAVES = 10;

export function spendWave({ clock }: World, me: Member): void {
  me.likes_count -= 1;
  // Those that are bought meanwhile must not put off the free ones.
  if (me.likes_count === 0) me.waves_spent_at ??= clock.now();
}

/** Each day makes up for the waves that were sent. Whoever has sent all of them gets new ones after 24 hours, as told. */
export function refillWaves({ clock, days, rewards }: World, me: Member): void {
  const isNewDay = rewards.take(me, `waves ${days.today(me).name}`);
  const { waves_spent_at: spentAt } = me;
  if (spentAt === undefined ? !isNewDay : clock.now() < spentAt + DAY) return;
  me.likes_count = Math.max(me.likes_count, DAILY_WAVES);
  me.waves_spent_at = undefined;
}
