import type { ApiRequest } from '../http/ApiRequest';
import { ageOf, memberRecord } from '../records/member';
import type { Member } from '../world/Member';
import type { World } from '../world/World';

const MEN = 1;
const WOMEN = 2;

/** Whether one may meet the other: somebody with a complete profile, and neither has blocked the other. */
export const mayMeet = (world: World, me: Member, member: Member): boolean =>
  member !== me &&
  member.name !== undefined &&
  !world.relations.has('block', me, member) &&
  !world.relations.has('block', member, me);

export const visibleTo = (world: World, me: Member): Member[] =>
  world.members.all.filter((member) => mayMeet(world, me, member));

interface Filter {
  orientation: number;
  favor_age_min: number;
  favor_age_max: number;
  favor_languages: number[];
}

export const fits = (world: World, member: Member, filter: Filter): boolean => {
  const { orientation, favor_age_min, favor_age_max, favor_languages } = filter;
  const age = ageOf(world, member) ?? favor_age_min;
  return (
    !(orientation === MEN && !member.gender) &&
    !(orientation === WOMEN && member.gender) &&
    age >= favor_age_min &&
    age <= favor_age_max &&
    (favor_languages.length === 0 || member.languages.some((id) => favor_languages.includes(id)))
  );
};

/** Whom the member would like to meet; those who were here last come first. */
export const fitting = (world: World, me: Member, filter: Filter = me): Member[] =>
  visibleTo(world, me)
    .filter((member) => fits(world, member, filter))
    .sort((a, b) => world.lastActive(b) - world.lastActive(a));

/** The filter that a list request carries, else the member's own. */
export const filterOf = ({ me, has, number, numbers, flag }: ApiRequest): Filter => ({
  orientation: number('orientation') || me.orientation,
  favor_age_min: number('favor_age_min') || me.favor_age_min,
  favor_age_max: number('favor_age_max') || me.favor_age_max,
  favor_languages: has('favor_languages')
    ? numbers('favor_languages')
    : flag('use_favor_languages') || flag('use_party_filter')
      ? me.favor_languages
      : [],
});

export const records = ({ world, me, page }: ApiRequest, members: Member[]) =>
  page(members).map((member) => memberRecord(world, me, member));
