/*
 * Three changes to a member's own record: joining with a code, being matched with a resident, and
 * claiming cans. Each leaves its mark on the member, and the later calls go by it: findPromDate
 * returns nothing until joinProm has set prom_enroll, and a second compensate finds the key that
 * the first one left.
 */
import type { Member } from './Member';
import { visibleTo } from './meeting';
import { Refusal } from './Refusal';
import { unknownCode } from './refusals';
import type { World } from './World';
import { say, wordsFor } from './words';

export const PROM_CODE = 'PROM27';
const OWED_CANS = 100;

const thanks = say(
  `${OWED_CANS} cans are yours. Thank you for your patience.`,
  `${OWED_CANS} 個罐頭送給你，謝謝你的耐心等候。`,
  `${OWED_CANS}캔을 드렸어요. 기다려 주셔서 고마워요.`,
);

export function joinProm(me: Member, code: string): void {
  if (code !== PROM_CODE) throw unknownCode();
  me.prom_enroll = true;
}

/** Matches a participant with one resident, who then is among their friends. */
export function findPromDate(world: World, me: Member): { mate_id?: number } {
  const { members, residents, rooms } = world;
  if (!me.prom_enroll) return {};
  const known = members.withId(me.prom_date);
  const date =
    known ??
    visibleTo(world, me).find(
      (one) => residents.has(one) && one.gender === !me.gender && !rooms.between(me, one),
    );
  // A match that still exists is kept, so asking again gives the same mate_id and befriends nobody
  // twice.
  if (!date) return {};
  if (!known) rooms.befriend(me, date);
  me.prom_date = date.id;
  return { mate_id: date.id };
}

/** Pays what a member is owed, once. */
export function compensate(me: Member) {
  if (!me.has_season || 'android_compensation' in me)
    throw new Refusal({
      en: 'There is nothing left to claim.',
      zh: '已經沒有可以領取的獎勵了。',
      ko: '받을 수 있는 보상이 없어요.',
    });
  me.coin += OWED_CANS;
  // The presence of this key alone bars a second payment; its content is not looked at.
  Object.assign(me, { android_compensation: { enabled: false } });
  return { coin: me.coin, message: wordsFor(me, thanks) };
}
