import type { Member } from './Member';
import { beginOf, everyMonth } from './spans';
import type { World } from './World';

/** The experience for which a member rises by one level. */
export const EXPERIENCE = 200;

/** Gifts bring it, to both who give and who get them. */
export const experienceOf = ({ book }: World, member: Member): number =>
  member.earlier_experience + book.all.of(member).experience;

/** The likes given in live rooms at which each VIP level begins. They are counted anew each month. */
export const vipStages = [
  0, 500, 1000, 2000, 4000, 10_000, 20_000, 40_000, 80_000, 150_000, 300_000, 600_000,
];

export const likedThisMonth = ({ book, clock }: World, member: Member): number =>
  book.between(beginOf.month(clock.now())).of(member).liked;

/** Members rise as soon as they have what it takes. A VIP level that wasn't earned again in a month is lost with it. */
export function keepLevels(world: World): void {
  const { book, clock, events, members, residents } = world;
  const raise = (member: Member) => {
    const level = 1 + Math.floor(experienceOf(world, member) / EXPERIENCE);
    const vipLevel = vipStages.findLastIndex((stage) => stage <= likedThisMonth(world, member));
    member.g_level = Math.max(member.g_level, level);
    member.vip_badge_level = Math.max(member.vip_badge_level, vipLevel);
  };
  // Residents give all day long, and stay who they are.
  events.on('booked', ({ from, to }) => {
    for (const member of [from, to]) if (member && !residents.has(member)) raise(member);
  });
  everyMonth(clock, (month) => {
    const last = book.between(beginOf.month(month, -1), month);
    for (const member of members.all)
      if (
        !residents.has(member) &&
        last.of(member).liked < (vipStages[member.vip_badge_level] ?? 0)
      )
        member.vip_badge_level -= 1;
  });
}
