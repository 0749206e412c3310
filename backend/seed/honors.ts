/*
 * Makes the list of badges shown for a member from two sources: a fixed table of awards, and the
 * badges stored on the member. `honorsOf` joins them, awards first, and `badgesOf` can also be
 * used alone for the second part. Both translate names and descriptions for the reader and take
 * their pictures from `medal`. Nothing is written to the world; the list is made anew on each
 * call.
 */
import { entryOf } from '@/core/entryOf';
import type { Member } from '../world/Member';
import type { EGG_BADGES } from '../world/missions';
import type { World } from '../world/World';
import { type Reader, say, type Words, wordsFor } from '../world/words';

export const firstBroadcast = say('First broadcast', '首次開播', '첫 방송');

/** Awards of the past, and what for. */
const awards: readonly [thing: string, name: Words, description: Words][] = [
  [
    'microphone',
    firstBroadcast,
    say('Went on air for the first time', '第一次開播', '처음으로 방송을 시작했어요'),
  ],
  [
    'night-with-stars',
    say('Night owl', '夜貓子', '올빼미'),
    say('Talked until sunrise ten times', '十次聊到天亮', '열 번이나 새벽까지 이야기했어요'),
  ],
  [
    'handshake',
    say('Good company', '好夥伴', '좋은 친구'),
    say('Fifty calls with a happy end', '五十通愉快的通話', '기분 좋은 통화 50번'),
  ],
  [
    'musical-notes',
    say('Golden voice', '金嗓子', '황금 목소리'),
    say('Won the spring song contest', '春季歌唱賽冠軍', '봄 노래 대회 우승'),
  ],
  [
    'books',
    say('Storyteller', '說書人', '이야기꾼'),
    say(
      'Told a hundred bedtime stories',
      '說了一百個睡前故事',
      '자기 전 이야기를 100편 들려줬어요',
    ),
  ],
  [
    'rainbow',
    say('After the rain', '雨過天晴', '비 온 뒤 맑음'),
    say('Cheered somebody up', '讓人破涕為笑', '누군가를 다시 웃게 했어요'),
  ],
  [
    'trophy',
    say('Hour of fame', '榮耀時刻', '영광의 한 시간'),
    say('First in the hourly ranking', '小時榜第一名', '시간별 랭킹 1위'),
  ],
  [
    'wrapped-gift',
    say('Open hand', '出手大方', '큰손'),
    say('Gave a hundred presents', '送出一百份禮物', '선물 100개를 보냈어요'),
  ],
  [
    'guitar',
    say('Campfire', '營火晚會', '모닥불'),
    say('Played at the summer party', '在夏日派對上表演', '여름 파티에서 연주했어요'),
  ],
  [
    'four-leaf-clover',
    say('Lucky one', '幸運兒', '행운아'),
    say('Found the hidden clover', '找到隱藏的幸運草', '숨은 클로버를 찾았어요'),
  ],
  [
    'party-popper',
    say('One year on air', '開播一週年', '방송 1주년'),
    say('A year of evenings together', '一起度過一年的夜晚', '1년의 밤을 함께했어요'),
  ],
  [
    'butterfly',
    say('Fresh start', '重新出發', '새 출발'),
    say('Came back after a long break', '休息之後再次回來', '긴 휴식 뒤에 돌아왔어요'),
  ],
  [
    'camera',
    say('Picture of the week', '本週最佳照片', '이번 주의 사진'),
    say('Chosen by everybody', '由大家票選', '모두가 뽑았어요'),
  ],
  [
    'comet',
    say('Shooting star', '流星', '별똥별'),
    say('A thousand followers in a week', '一週內一千位追蹤者', '일주일 만에 팔로워 1,000명'),
  ],
  [
    'lion',
    say('Lionheart', '大心臟', '강심장'),
    say('Sang in front of five hundred people', '在五百人面前唱歌', '500명 앞에서 노래했어요'),
  ],
  [
    'love-letter',
    say('Pen friend', '筆友', '펜팔'),
    say(
      'Wrote to a friend every day for a month',
      '連續一個月寫信給朋友',
      '한 달 동안 매일 친구에게 편지를 썼어요',
    ),
  ],
  [
    'gem-stone',
    say('Rare find', '稀有珍寶', '희귀한 보물'),
    say('Collected ten other badges', '收集了十枚徽章', '다른 배지 10개를 모았어요'),
  ],
];

/**
 * Compared exactly, including upper and lower case. A member without an email counts as an empty
 * string, which isn't in this list, and so isn't dressed.
 */
const ofAccounts = ['sam', 'wei', 'host', 'premium'].map((name) => `${name}@orlem.example`);

/** Members to try things out with, who own something of everything. */
export const isDressed = ({ email = '' }: Member) => ofAccounts.includes(email);

/**
 * `thing` goes into the file name unchanged, so each award and badge needs a picture of that very
 * name.
 */
export const medal = ({ files }: World, thing: string) =>
  files.address(`/pictures/decoration/medal-${thing}.webp`);

/**
 * Typed by `EGG_BADGES`, so a badge added there won't compile until it has a name here.
 */
const fromEgg: Record<(typeof EGG_BADGES)[number], Words> = {
  egg: say('Egg keeper', '護蛋達人', '알 지킴이'),
  'hatching-chick': say('First peep', '破殼而出', '첫 삐약'),
  'front-facing-baby-chick': say('Proud parent', '小雞家長', '병아리 부모'),
};
/**
 * The name for every stored badge that isn't listed above, whichever it is. Such badges differ
 * only in picture and id.
 */
const luckyFind = say('Lucky find', '幸運發現', '뜻밖의 행운');
const howHatched = say('Came out of the Mystery Egg', '從神祕蛋孵出來的', '신비한 알에서 나왔어요');
const howFound = say('Came with a bundle', '隨禮包附贈', '패키지와 함께 받았어요');

/** The badges that a member has won or bought here. */
export const badgesOf = (world: World, { badges }: Member, reader: Reader) =>
  badges.map((thing, index) => {
    // Undefined for a badge that isn't from the egg. This one result chooses both name and
    // description below, so the two can't contradict each other.
    const hatched = entryOf(fromEgg, thing);
    // Ids follow the position in the member's list, not the badge: the first is 950, the third
    // 952. If an earlier badge were removed, the later ones would move down by one.
    return {
      id: 950 + index,
      image: medal(world, thing),
      name: wordsFor(reader, hatched ?? luckyFind),
      description: wordsFor(reader, hatched ? howHatched : howFound),
    };
  });

/** The badges that a member holds. */
export function honorsOf(world: World, member: Member, reader: Reader) {
  // Being a streamer is tested first, so a streamer among the dressed accounts still gets the
  // whole table. Other dressed members get the first six, from 'microphone' to 'rainbow', and
  // everybody else gets none. The order of the table therefore decides what they own.
  const many = member.is_streamer ? awards.length : isDressed(member) ? 6 : 0;
  // The 17 awards take ids 900 to 916. More than 50 would run into the ids of `badgesOf`, which
  // begin at 950.
  return [
    ...awards.slice(0, many).map(([thing, name, description], index) => ({
      id: 900 + index,
      image: medal(world, thing),
      name: wordsFor(reader, name),
      description: wordsFor(reader, description),
    })),
    ...badgesOf(world, member, reader),
  ];
}
