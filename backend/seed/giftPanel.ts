/*
 * Turns the world's presents into the gift panel's configuration. `giftPanel` drops the free
 * presents once, then makes a gift list and a list of named tabs for each region, in that region's
 * words, calling `giftRecord` for every present sold. Dates are counted from the moment of the
 * call, so a stored result grows old.
 */
import { DAY } from '@/core/time/units';
import { sceneSeconds } from '../../assets/giftScenes';
import { type Present, presents } from '../world/presents';
import { type Reader, readerIn, say, wordsFor } from '../world/words';

/**
 * `as const` keeps each row a pair of category and words; without it, both would have the same
 * mixed type when taken apart below.
 */
const tabs = [
  ['normal', say('Popular', '熱門', '인기')],
  ['special', say('Special', '特別', '스페셜')],
  ['noble', say('Noble', '貴族', '귀족')],
  ['pearl', say('Pearls', '珍珠', '진주')],
  ['gashapon', say('Gacha', '扭蛋', '뽑기')],
  ['upgrade', say('Growing', '成長', '성장')],
  ['my_presents', say('Yours', '專屬', '내 선물')],
] as const;

/**
 * Negative days lie in the past: `inDays(-1)` is this time yesterday.
 */
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** A present as the gift panel's configuration has it, with the files that fill the stage. */
export function giftRecord(present: Present, address: (path: string) => string, reader: Reader) {
  const { name, title, coin, emoji, category, scene, sound, allowsCombo } = present;
  const { contents, times, days, isLoud } = present;
  // Spreading a false or missing value adds nothing, so optional keys are absent rather than
  // empty, and `days` or `times` of 0 count as not set. Order matters for `label`: a present with
  // both a scene and contents ends up as 'random', not 'full'. A scene of 3 seconds gets a
  // duration of 3000.
  return {
    name,
    gift_name: wordsFor(reader, title),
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
  const sold = presents.filter(({ category }) => category !== 'free');
  return Object.fromEntries([
    ['normal_gift_tab', tabs.map(([category]) => category)],
    ['admin_gift_tab', tabs.map(([category]) => category)],
    ...regions.flatMap((region) => {
      // The ending stands before `_v2`: 'tw' gives `radio_gifts_v2`, while a region 'kr' would
      // give `radio_gifts_kr_v2` and `radio_gift_tabs_kr`.
      const ending = region === 'tw' ? '' : `_${region}`;
      const reader = readerIn(region);
      const named = tabs.map(([category, words]) => ({
        category,
        event_name: category,
        version: 1,
        text: wordsFor(reader, words),
      }));
      // `flatMap` removes only the outer array, so these two stay key and value pairs for
      // `Object.fromEntries`.
      return [
        [`radio_gifts${ending}_v2`, sold.map((present) => giftRecord(present, address, reader))],
        [`radio_gift_tabs${ending}`, named],
      ];
    }),
  ]);
}
