import { type Reader, wordsFor } from '../world/words';

/** The rewards for videos, each once a day. */
export const videoRewards = [
  { id: 1, reward_type: 'cans', amount: 5 },
  { id: 2, reward_type: 'cans', amount: 10 },
  { id: 3, reward_type: 'vip', amount: 1 },
] as const;

const words = {
  en: { lines: ['A first video', 'And one more', 'One day of VIP'], cta: 'Watch' },
  zh: { lines: ['看第一支影片', '再看一支', 'VIP 一日'], cta: '觀看' },
  ko: { lines: ['첫 번째 영상', '한 편 더', 'VIP 하루 이용'], cta: '보기' },
};

/** The rewards as the app lists them. */
export function videoRewardsFor(reader: Reader) {
  const { lines, cta } = wordsFor(reader, words);
  return videoRewards.map((reward, i) => ({ ...reward, action_type: 'ad', desc: lines[i], cta }));
}
