/*
 * Checks the calculations behind the level screens: parsing of VIP records, their sentences, the
 * choice of a page, and the progress of streamers and of experience. `load` imports the modules
 * after the English strings, and `levels` holds their exports for every test. Expected sentences
 * are written out, so a change of the English wording shows up here too.
 */
import { loadStrings } from '@/i18n/Strings';
import type { GLevelInfo } from '@/models/GLevelInfo';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import type { VIPBadgeInfo } from '@/models/VIPBadgeInfo';

/** The names of levels are read when their modules are loaded. */
async function load() {
  await loadStrings('en');
  // Dynamic imports are needed because static ones would be evaluated before the strings are
  // loaded.
  return {
    ...(await import('./VipInfoFetcher')),
    ...(await import('./state/vipWords')),
    ...(await import('./state/levelPages')),
    ...(await import('./state/streamerProgress')),
    ...(await import('./state/gLevelProgress')),
  };
}
/**
 * Filled by `beforeAll`, so it may be used inside test bodies but not in the tables, which are
 * evaluated earlier, while tests are being collected.
 */
let levels: Awaited<ReturnType<typeof load>>;
beforeAll(async () => {
  levels = await load();
});

const day = '2026-06-30';
const until = `Your level remains until ${day}(GMT+8), `;

// Each row holds a name, the record, the sentence on the next level, the validity and the share.
// Midnight of 1 July at +08:00 is 16:00 UTC on 30 June, hence the earlier day. Shares: (2500 -
// 2000) / (4000 - 2000) and (50 - 40) / (80 - 40) both give 0.25. Equal stages must give 0 and not
// a division by zero.
it.each<[string, VIPBadgeInfo, string, string | undefined, number]>([
  [
    'no level yet, and a record without stages',
    {},
    'For LV.1, send 1 likes.',
    'Send likes during live streaming to unlock noble privileges!',
    0,
  ],
  [
    'a level that can be kept, whose last day is told in UTC',
    {
      vipBadgeLevel: 4,
      expiresAt: '2026-07-01T00:00:00+08:00',
      preservable: true,
      startStage: 2000,
      currentStage: 2500,
      nextStage: 4000,
      levelThreshold: 1200,
    },
    'For Swordsman, send 4,000 likes.',
    `${until}1,200 more likes to extend the level.`,
    0.25,
  ],
  [
    'one that is kept already',
    {
      vipBadgeLevel: 7,
      expiresAt: day,
      preservable: true,
      levelThreshold: 0,
      startStage: 40,
      currentStage: 50,
      nextStage: 80,
    },
    'For Duke, send 80 likes.',
    `${until}30 more likes to level up.`,
    0.25,
  ],
  [
    'the highest, above which the service knows more',
    { vipBadgeLevel: 13, expiresAt: day, startStage: 600, currentStage: 700 },
    'Maximum Level reached!🎉',
    `Level will stay until ${day}(GMT+8).`,
    0,
  ],
  [
    'equal stages and a damaged date',
    { vipBadgeLevel: 2, expiresAt: 'soon', preservable: false, startStage: 9, nextStage: 9 },
    'For LV.3, send 9 likes.',
    undefined,
    0,
  ],
])('tells of a VIP level: %s', (_, record, next, validity, share) => {
  const info = levels.parseVipInfo(record);
  expect(levels.nextLevelText(info)).toBe(next);
  expect(levels.validityText(info)).toBe(validity);
  expect(info.levelProgress).toBe(share);
});

// Levels 0 to 4 share one page, and a level above the highest still finds the last page.
it.each([
  [0, 'V Level'],
  [4, 'V Level'],
  [5, 'Swordsman'],
  [11, 'Divine King'],
  [13, 'Divine King'],
])('shows a member of VIP level %i the page "%s"', (level, title) => {
  expect(levels.levelPages[levels.pageOf(level)]?.title).toBe(title);
});

/**
 * `from` is where the streamer's level begins and `to` where the next one does, both in likes.
 */
const streamer = (fields: StreamerLevelInfo, from: number, to: number): StreamerLevelInfo => ({
  ...fields,
  currentCondition: { streamer_likes: from },
  nextCondition: { streamer_likes: to },
});

// In the second row (12,345 - 2,345) / (15,555 - 2,345) is about 0.757. Shortened targets are cut,
// not rounded: 15,555 becomes 15.5K and 1,299,999 becomes 1.2M. Shares stay between 0 and 1 even
// when the likes lie outside the stage. At level 6 only a contracted streamer still has progress,
// and at level 8 there is none.
it.each<[StreamerLevelInfo, number | undefined, string | undefined]>([
  [{}, 0, '0/ 0'],
  [streamer({ streamerLevel: 5, streamerLikes: 12_345 }, 2345, 15_555), 0.757, '12,345/ 15.5K'],
  [streamer({ streamerLevel: 1, streamerLikes: 2000 }, 0, 1000), 1, '2,000/ 1K'],
  [streamer({ streamerLevel: 1, streamerLikes: 10 }, 999, 999), 0, '10/ 999'],
  [streamer({ streamerLevel: 6 }, 0, 1), undefined, undefined],
  [
    streamer({ streamerLevel: 6, isContracted: true, streamerLikes: 0 }, 5, 1_299_999),
    0,
    '0/ 1.2M',
  ],
  [streamer({ streamerLevel: 8, isContracted: true }, 0, 1), undefined, undefined],
])('leads a streamer on until the highest level: %j', (info, share, text) => {
  const progress = levels.streamerProgress(info);
  expect(progress?.text).toBe(text);
  // `&&` lets an undefined progress through to the comparison; rounding to three decimals avoids
  // comparing long fractions.
  expect(progress && Math.round(progress.share * 1000) / 1000).toBe(share);
});

// Of 1150 points 150 lie within the stage from 1000 to 1200, so the share is 0.75 and 50 are
// missing. Without a next stage the total is told instead, with a share of 0.
it.each<[GLevelInfo, number, string]>([
  [
    { gLevel: 1, currentStage: 0, lastStage: 0, nextStage: 100 },
    0,
    'You have 0 EXP. 100 more EXP to level up!',
  ],
  [
    { gLevel: 55, currentStage: 1150, lastStage: 1000, nextStage: 1200 },
    0.75,
    'You have 150 EXP. 50 more EXP to level up!',
  ],
  [{ gLevel: 99, currentStage: 12_000, lastStage: 12_000 }, 0, 'You have 12,000 EXP.'],
])('tells of experience: %j', (info, share, text) => {
  expect(levels.gLevelProgress(info)).toEqual({ share, text });
});
