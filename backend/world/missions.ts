import type { Mission } from '@/api/routes/rewards';
import type { Member } from './Member';
import type { World } from './World';
import { wordsFor } from './words';

/** Pearls, and cans, for each day of a week. */
const PEARLS = [2, 4, 6, 8, 10, 12, 20];
export const LOGIN_REWARDS = [10, 10, 20, 20, 30, 30, 50];
/** The days in a row for which a newcomer's egg needs care. */
const HATCHING_DAYS = 14;
const HATCHED = 'hatching-chick';
/** What comes out of it, by the pictures on the badges. */
export const EGG_BADGES = ['egg', HATCHED, 'front-facing-baby-chick'] as const;

const words = {
  en: { pearls: 'Pearls', egg: 'Your Mystery Egg', hatched: 'Somebody has hatched!' },
  zh: { pearls: '顆珍珠', egg: '你的神祕蛋', hatched: '孵出來了！' },
  ko: { pearls: '진주', egg: '신비한 알', hatched: '알이 부화했어요!' },
};

const pearlsOn = (day: number) => PEARLS[(day - 1) % PEARLS.length] ?? 0;

/** The missions of each day. The egg is for those who have joined since this world began. */
export function missionsFor(world: World, me: Member): Mission[] {
  const said = wordsFor(me, words);
  const mission = (place: string, reward: (day: number) => object): Mission => {
    const { day, isDone } = world.streaks.today(me, place);
    const state = { accomplish: Number(isDone), require_count: 1, is_finished: isDone };
    return { rule_condition: place, ...state, rewards: [{ day, ...reward(day) }] };
  };
  const login = mission('app_login', (day) => ({
    day: ((day - 1) % PEARLS.length) + 1,
    reward_type: 'pearl',
    reward_info: { name: said.pearls, amount: pearlsOn(day) },
  }));
  if (!me.joined_at || me.badges.includes(HATCHED)) return [login];
  const visit = mission('stream_room_login', (day) => {
    const isReady = day >= HATCHING_DAYS;
    return {
      reward_title: isReady ? said.hatched : said.egg,
      // The egg itself comes with the app.
      ...(isReady && {
        reward_sample_url: world.files.address(`/pictures/emoji/${HATCHED}.webp`),
        reward_info: { reward_name: HATCHED },
      }),
    };
  });
  return [login, visit];
}

/** The cans of this day, for coming every day. */
export function loginStreak(world: World, me: Member) {
  const { day, isDone } = world.streaks.today(me, 'cans');
  const place = (day - 1) % LOGIN_REWARDS.length;
  return {
    status: isDone ? 'rewarded' : 'waiting',
    day: place + 1,
    coin: LOGIN_REWARDS[place] ?? 0,
  };
}

const visitOfToday = ({ days }: World, me: Member) => `visit ${days.today(me).name}`;

/** The member has come into a live room. */
export const rememberVisit = (world: World, me: Member) =>
  world.rewards.take(me, visitOfToday(world, me));

/** A visit from before midnight may still go on. */
const hasVisited = (world: World, me: Member): boolean =>
  world.rewards.taken(me, visitOfToday(world, me)) ||
  world.streams.onAir.some(({ audience }) => [...audience.values()].includes(me));

/** Each mission counts once a day. */
export function accomplish(world: World, me: Member, rule: string): boolean {
  const { day } = world.streaks.today(me, rule);
  if (rule === 'stream_room_login' && !hasVisited(world, me)) return false;
  if (!missionsFor(world, me).some(({ rule_condition }) => rule_condition === rule)) return false;
  if (!world.streaks.come(me, rule)) return false;
  if (rule === 'app_login') me.pearl += pearlsOn(day);
  else if (day >= HATCHING_DAYS) {
    me.badges.push(...EGG_BADGES);
    world.events.emit('badges', { member: me });
  }
  return true;
}
