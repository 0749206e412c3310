import { CHINESE } from '@/core/session/regions';
import type { Member } from '../world/Member';
import type { World } from '../world/World';

type Texts = readonly [english: string, chinese: string];

/** Awards of the past, and what for. */
const awards: readonly [thing: string, name: Texts, description: Texts][] = [
  ['microphone', ['First broadcast', '首次開播'], ['Went on air for the first time', '第一次開播']],
  ['night-with-stars', ['Night owl', '夜貓子'], ['Talked until sunrise ten times', '十次聊到天亮']],
  ['handshake', ['Good company', '好夥伴'], ['Fifty calls with a happy end', '五十通愉快的通話']],
  ['musical-notes', ['Golden voice', '金嗓子'], ['Won the spring song contest', '春季歌唱賽冠軍']],
  ['books', ['Storyteller', '說書人'], ['Told a hundred bedtime stories', '說了一百個睡前故事']],
  ['rainbow', ['After the rain', '雨過天晴'], ['Cheered somebody up', '讓人破涕為笑']],
  ['trophy', ['Hour of fame', '榮耀時刻'], ['First in the hourly ranking', '小時榜第一名']],
  ['wrapped-gift', ['Open hand', '慷慨'], ['Gave a hundred presents', '送出一百份禮物']],
  ['guitar', ['Campfire', '營火晚會'], ['Played at the summer party', '在夏日派對上表演']],
  ['four-leaf-clover', ['Lucky one', '幸運兒'], ['Found the hidden clover', '找到隱藏的幸運草']],
  [
    'party-popper',
    ['One year on air', '開播一週年'],
    ['A year of evenings together', '一起度過一年的夜晚'],
  ],
  ['butterfly', ['Fresh start', '蛻變'], ['Came back after a long break', '休息之後再次回來']],
  ['camera', ['Picture of the week', '本週最佳照片'], ['Chosen by everybody', '由大家票選']],
  ['comet', ['Shooting star', '流星'], ['A thousand followers in a week', '一週內一千位追蹤者']],
  ['lion', ['Lionheart', '獅子心'], ['Sang in front of five hundred people', '在五百人面前唱歌']],
  [
    'love-letter',
    ['Pen friend', '筆友'],
    ['Wrote to a friend every day for a month', '連續一個月寫信給朋友'],
  ],
  ['gem-stone', ['Rare find', '稀有珍寶'], ['Collected ten other badges', '收集了十枚徽章']],
];

const ofAccounts = ['sam', 'wei', 'host', 'premium'].map((name) => `${name}@orlem.example`);

/** Members to try things out with, who own something of everything. */
export const isDressed = ({ email = '' }: Member) => ofAccounts.includes(email);

export const medal = ({ files }: World, thing: string) =>
  files.address(`/pictures/decoration/medal-${thing}.webp`);

/** The badges that a member holds, in the reader's language. */
export function honorsOf(world: World, member: Member, language = member.favor_languages[0]) {
  const place = language === CHINESE ? 1 : 0;
  const many = member.is_streamer ? awards.length : isDressed(member) ? 6 : 0;
  return [
    ...awards.slice(0, many).map(([thing, name, description], index) => ({
      id: 900 + index,
      image: medal(world, thing),
      name: name[place],
      description: description[place],
    })),
    ...member.badges.map((thing, index) => ({
      id: 950 + index,
      image: medal(world, thing),
      name: ['Lucky find', '幸運發現'][place],
      description: ['Came with a bundle', '隨禮包附贈'][place],
    })),
  ];
}
