import { CHINESE } from '@/core/session/regions';

/** The rewards for videos, each once a day. */
export const videoRewards = [
  { id: 1, reward_type: 'cans', amount: 5 },
  { id: 2, reward_type: 'cans', amount: 10 },
  { id: 3, reward_type: 'vip', amount: 1 },
] as const;

const english = { lines: ['A first video', 'And one more', 'One day of VIP'], cta: 'Watch' };
const chinese = { lines: ['看第一支影片', '再看一支', 'VIP 一日'], cta: '觀看' };

/** The same as the app lists it. */
export function videoRewardsIn(language?: number) {
  const { lines, cta } = language === CHINESE ? chinese : english;
  return videoRewards.map((reward, i) => ({ ...reward, action_type: 'ad', desc: lines[i], cta }));
}
