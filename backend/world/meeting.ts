import { ageOn } from '@/core/time/birthdays';
import type { Member } from './Member';
import type { World } from './World';

const MEN = 1;
const WOMEN = 2;

export const ageOf = ({ clock }: Pick<World, 'clock'>, { birthday }: Member): number | undefined =>
  birthday ? ageOn(new Date(clock.now()), new Date(birthday)) : undefined;

/** Whether one may meet the other: somebody with a complete profile, and neither has blocked the other. */
export const mayMeet = (world: World, me: Member, member: Member): boolean =>
  member !== me &&
  member.name !== undefined &&
  isReachable(world, me, member) &&
  !world.relations.has('block', me, member);

/** Whether a member still has an account, and has not blocked the one who turns to them. */
export const isReachable = ({ members, relations }: World, by: Member, member: Member): boolean =>
  members.all.includes(member) && !relations.has('block', member, by);

/** Whether chance may bring the two together: after a report it does not. */
export const mayMatch = ({ relations }: World, one: Member, other: Member): boolean =>
  !relations.has('report', one, other) && !relations.has('report', other, one);

export function visibleTo({ members, relations }: World, me: Member): Member[] {
  const barred = new Set([...relations.from('block', me), ...relations.to('block', me), me]);
  return members.all.filter((member) => member.name !== undefined && !barred.has(member));
}

/** Whom somebody looks for. */
export type Wishes = Pick<
  Member,
  'orientation' | 'favor_age_min' | 'favor_age_max' | 'favor_languages'
>;

export const fits = (world: World, member: Member, wishes: Wishes): boolean => {
  const { orientation, favor_age_min, favor_age_max, favor_languages } = wishes;
  const age = ageOf(world, member) ?? favor_age_min;
  return (
    !(orientation === MEN && !member.gender) &&
    !(orientation === WOMEN && member.gender) &&
    age >= favor_age_min &&
    age <= favor_age_max &&
    (favor_languages.length === 0 || member.languages.some((id) => favor_languages.includes(id)))
  );
};
