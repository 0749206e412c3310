import { CHINESE } from '@/core/session/regions';
import { DAY } from '@/core/time/units';
import { sceneSeconds } from '../../assets/giftScenes';
import { giftNameIn, type Present, presents } from '../world/presents';

const tabs = [
  ['normal', 'Popular', '熱門'],
  ['special', 'Special', '特別'],
  ['noble', 'Noble', '貴族'],
  ['pearl', 'Pearls', '珍珠'],
  ['gashapon', 'Gacha', '扭蛋'],
  ['upgrade', 'Growing', '成長'],
  ['my_presents', 'Yours', '專屬'],
] as const;

const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** A present as the gift panel's configuration has it, with the files that fill the stage. */
export function giftRecord(present: Present, address: (path: string) => string) {
  const { name, gift_name, coin, emoji, category, scene, sound, allowsCombo } = present;
  const { contents, times, days, isLoud } = present;
  return {
    name,
    gift_name,
    coin,
    category,
    version: 1,
    available: true,
    image: address(`/pictures/emoji/${emoji}.webp`),
    ...(scene && {
      file_url: address(`/gifts/${name}.json`),
      file_version: 1,
      patch_version: 1,
      label: 'full',
      animation: { duration: sceneSeconds[scene] * 1_000, allow_combo: Boolean(allowsCombo) },
    }),
    ...(sound && { audio_url: address(`/gifts/${name}.wav`), audio_version: 1 }),
    ...(contents && { is_random_gift_parent: true, label: 'random' }),
    ...(category === 'upgrade' && { update_level_name_id: 'garden' }),
    ...(days && { expires_at: inDays(days) }),
    ...(times && { times, times_starts_at: inDays(-1), times_expires_at: inDays(1) }),
    ...(isLoud && { broadcast: true }),
  };
}

/** The gift panel's offers in each region. Chinese members' lists have no ending. */
export function giftPanel(regions: readonly string[], address: (path: string) => string) {
  const gifts = presents
    .filter(({ category }) => category !== 'free')
    .map((present) => giftRecord(present, address));
  const chinese = gifts.map((gift) => ({
    ...gift,
    gift_name: giftNameIn(CHINESE, gift),
  }));
  return Object.fromEntries([
    ['normal_gift_tab', tabs.map(([category]) => category)],
    ['admin_gift_tab', tabs.map(([category]) => category)],
    ...regions.flatMap((region) => {
      const ending = region === 'tw' ? '' : `_${region}`;
      const named = tabs.map(([category, english, chinese]) => ({
        category,
        event_name: category,
        version: 1,
        text: region === 'tw' ? chinese : english,
      }));
      return [
        [`radio_gifts${ending}_v2`, region === 'tw' ? chinese : gifts],
        [`radio_gift_tabs${ending}`, named],
      ];
    }),
  ]);
}
