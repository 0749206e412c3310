/*
 * Populates the world with many invented members from two circles, and opens live rooms for some
 * of them. Everything that differs between members is calculated from their position in the list
 * of names, not drawn at random, so the same names in the same order give the same traits, apart
 * from dates, which follow the world's clock. Each member is added to the world first and gets a
 * face and a voice afterwards; rooms come last, since they need finished members as hosts and
 * listeners.
 */
import { HOUR } from '@/core/time/units';
import type { Member } from '../../world/Member';
import type { World } from '../../world/World';

/** Members who fill the lists: strangers of one language, all of them online. */
interface Circle {
  country: string;
  /** The mother tongue, and what some of them have learned. */
  languages: number[];
  /**
   * The middle of the area; settle scatters the members around it by less than a quarter of a
   * degree each way.
   */
  place: [lat: number, lon: number];
  /**
   * Split at single spaces, so a name cannot contain one, and a double space would create a member
   * without a name.
   */
  women: string;
  /**
   * Being in this list is what sets gender to true, so a name that stood in both lists would count
   * as a man twice.
   */
  men: string;
  /**
   * Chosen with pick, like the interests, so the number of entries should not be a multiple of 5.
   */
  intros: string[];
  interests: string[];
  rooms: string[];
}

const circles: Circle[] = [
  {
    country: 'US',
    languages: [1, 2],
    place: [34.052, -118.244],
    women:
      'Ada Amber Ava Bella Cleo Daisy Edie Ella Esme Faye Freya Gemma Hazel Heidi Holly Iris Isla Ivy Jade June Kate Lara Leah Lily Luna Maeve Maya Nina Nora Opal Pearl Piper Rosa Ruby Sadie Skye Stella Thea Vera Violet Willa Zara Zoe',
    men: 'Aaron Adam Asher Ben Blake Caleb Cole Dean Eli Ethan Finn Gabe Hugo Ian Jack Kai Leo Luke Miles Owen Reid Ryan Theodore Tom Will',
    intros: [
      'Night shift, quiet ward, good stories. Ask me anything before three.',
      'I collect old postcards and read them aloud. Yours could be next.',
      'Learning to cook without burning things. Tonight: soup.',
      'Half my day is spent in trains. The other half I talk about them.',
      'Tell me what you see from your window, and I will tell you mine.',
      'I hum while I work. People say it helps them, too.',
      'New in town. Where does one go on a rainy Sunday?',
      'I repair bicycles, and now and then a broken mood.',
    ],
    interests: [
      'Music',
      'Travel',
      'Cooking',
      'Films',
      'Running',
      'Cats',
      'Books',
      'Board games',
      'Photography',
    ],
    rooms: [
      'Songs for a slow evening',
      'Tell me your smallest win today',
      'Learning Mandarin out loud',
      'Rain sounds and quiet talk',
    ],
  },
  {
    country: 'TW',
    languages: [2, 1],
    place: [25.033, 121.565],
    women:
      '雅婷 怡君 詩涵 欣妤 宜蓁 筱涵 思穎 羽彤 芷晴 品妍 語彤 若晴 芸熙 采潔 心怡 靜宜 佩珊 曉彤 予安 可芯 沛恩 苡安 亭妤 雨桐 念慈 宥蓁',
    men: '柏翰 承恩 宇軒 冠宇 彥廷 俊傑 家豪 志明 子翔 睿恩 浩然 品睿 建宏 承翰 育誠 仲軒',
    intros: [
      '下班後的咖啡時間，聊聊今天最好笑的事吧。',
      '喜歡走沒走過的路，也喜歡聽沒聽過的故事。',
      '正在學吉他，先說好，不要笑我。',
      '夜貓子一枚，睡不著的時候來找我。',
      '養了兩隻貓，牠們比我會聊天。',
      '推薦我一部電影，我回你一首歌。',
      '週末想去海邊，有人推薦嗎？',
    ],
    interests: ['音樂', '旅行', '電影', '貓', '咖啡', '露營', '攝影', '甜點'],
    rooms: ['深夜點歌台', '今天辛苦了，來坐一下', '一起練英文', '聽海聊天'],
  },
];

/**
 * pick moves on by five entries per member. With 4 entries it goes through 2, 3, 0, 1 and reaches
 * each of them; with 5 it would give everybody the same one.
 */
const goals = ['new_friendship', 'long_term_partner', 'soul_companion', 'stimulating_adventure'];
const voices = ['sweet', 'comforting', 'mature', 'husky', 'unisex', 'cozy', 'witty', 'emotional'];
const prices = [10, 20, 30, 50];
const subjects = ['chat', 'music', 'late_night'];

/**
 * True for the last of each group of count: with 4 it holds for positions 3, 7 and 11, and not for
 * 0.
 */
const every = (count: number, i: number) => i % count === count - 1;
/** One of them, in an order in which neighbours differ. */
const pick = <T>(all: readonly T[], i: number): T => all[(i * 5 + 2) % all.length] as T;

function settle(world: World, circle: Circle, token: string, name: string, i: number): Member {
  const { country, interests, intros } = circle;
  // The first language is the mother tongue; one in four members also has the others.
  const languages = every(4, i) ? circle.languages : circle.languages.slice(0, 1);
  const [lat, lon] = circle.place;
  const now = world.clock.now();
  const gender = circle.men.split(' ').includes(name);
  const isHost = !gender && every(4, i);
  // The birthday keeps its two digits because months run from 01 to 09 and days from 10 to 19; the
  // year is 20 to 41 before the current one. Position 4 gives 26 years back, then 05-14.
  const member = world.members.add({
    token,
    name,
    gender,
    country,
    languages,
    favor_languages: languages.slice(0, 1),
    birthday: `${new Date(now).getUTCFullYear() - 20 - ((i * 7) % 22)}-0${1 + (i % 9)}-1${i % 10}`,
    created_at: world.clock.text(now - i * 31 * HOUR),
    lat: lat + (((i * 13) % 40) - 20) / 90,
    lon: lon + (((i * 29) % 40) - 20) / 90,
    intro: pick(intros, i),
    interests: [0, 1, 2].map((n) => ({ title: pick(interests, i + n) })),
    target_label: pick(goals, i),
    voice_type: pick(voices, i),
    g_level: 1 + ((i * 11) % 40),
    vip_badge_level: every(5, i) ? (i % 6) + 1 : 0,
    is_friendly: every(6, i),
    category: pick(subjects, i),
    ...(isHost && {
      is_angel: true,
      angel_category: pick(subjects, i),
      angel_price_per_min: pick(prices, i),
      angel_video_price_per_min: pick(prices, i) * 2,
      allow_video_call: every(8, i),
    }),
  });
  // A few have not shown their face yet.
  if (!every(10, i)) {
    // The picture is named after the id, which is read from the member that add returned, so this
    // cannot move into the fields above.
    const face = world.files.picture(`/pictures/face/${member.id}.webp`);
    Object.assign(member, { picture: face, profile_picture: face });
  }
  if (isHost) member.voice = world.files.hum(member, 1 + (i % 3));
  world.residents.add(member);
  return member;
}

export function gatherPassersby(world: World, tokenOf: (name: string) => string): void {
  for (const circle of circles) {
    // Women come first, and positions count across both lists. Adding a name in the middle shifts
    // the traits of everybody after it.
    const names = `${circle.women} ${circle.men}`.split(' ');
    const members = names.map((name, i) => settle(world, circle, tokenOf(name), name, i));
    // Paid hosts and members without a face do not open rooms.
    const streamers = members.filter(({ is_angel, picture }) => !is_angel && picture);
    for (const [i, title] of circle.rooms.entries()) {
      // Taking every third one leads to positions 0, 4, 8 and 13 of the members. They lie before
      // position 20, where the listeners begin, so no host listens to their own room.
      const host = streamers[i * 3];
      if (!host) continue;
      host.is_streamer = true;
      const room = world.streams.open(host, title);
      room.showsVideo = i === 0;
      // The audience grows from room to room: 4, 9, 14 and 19 listeners.
      for (const listener of members.slice(20, 24 + i * 5)) world.streams.join(room, listener);
    }
  }
}
