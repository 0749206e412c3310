import type { World } from '../world/World';
import { wordsIn } from '../world/words';
import { eventEffects } from './eventEffects';
import { events } from './events';
import { giftPanel } from './giftPanel';
import { rankEvent } from './rankEvent';
import { onAirEmojis } from './seatEmojis';

/** The regions in which live rooms are listed, by the ending of their keys. */
const regions = ['en', 'tw', 'ja', 'ko', 'ar', 'th'];

const tabsPerRegion = (tabs: (region: string) => unknown) =>
  Object.fromEntries(regions.map((region) => [`tabs_${region}`, tabs(region)]));

const stickers = (address: (path: string) => string) => [
  { id: 1, text: '☕️', url: address('/pictures/decoration/sticker-coffee.webp') },
];

/** Subjects of hosts and live rooms. */
const subjects = {
  chat: { en: 'Talk', zh: '聊天', ko: '토크', ja: '雑談' },
  music: { en: 'Music', zh: '音樂', ko: '음악', ja: '音楽' },
  late_night: { en: 'Late night', zh: '深夜', ko: '심야', ja: '深夜' },
};

/** The subjects with their names in all languages, from which the app chooses. */
const categories = Object.entries(subjects).map(([category, { en, zh, ko, ja }]) => ({
  category,
  text: zh,
  text_ja: ja,
  text_ko: ko,
  text_en: en,
}));

const subjectTabs = (region: string) =>
  Object.entries(subjects).map(([category, words]) => ({
    default_text: wordsIn(region, words),
    category,
    version: 1,
  }));

const hostTabs = (region: string) => {
  const all = [
    {
      default_text: wordsIn(region, { en: 'All', zh: '全部', ja: 'すべて', ko: '전체' }),
      version: 1,
    },
    {
      default_text: wordsIn(region, { en: 'Fewer cans', zh: '省罐頭', ja: 'お得', ko: '캔 절약' }),
      api: 'cheap',
      version: 1,
    },
    {
      default_text: wordsIn(region, { en: 'Video', zh: '視訊', ja: 'ビデオ', ko: '영상' }),
      api: 'video_angels',
      version: 1,
    },
    ...subjectTabs(region),
  ];
  return { male_angel: all, female_angel: all };
};

const roomTabs = (region: string) => [
  {
    default_text: wordsIn(region, { en: 'Popular', zh: '熱門', ja: '人気', ko: '인기' }),
    api: 'hot_streamer_ranking',
    plan_id: 1,
    version: 1,
  },
  {
    default_text: wordsIn(region, { en: 'Global', zh: '全球', ja: '世界', ko: '글로벌' }),
    category: 'global',
    api: 'global_streamer_ranking',
    version: 1,
  },
  ...subjectTabs(region),
];

/** The ways into the game halls, each for those who speak its host's language. */
const gameHalls = (address: (path: string) => string, members: World['members']) =>
  members.all
    .filter(({ is_royal_room }) => is_royal_room)
    .map(({ id, name, favor_languages }) => ({
      enabled: true,
      filter_languages: favor_languages[0],
      user: { id, name },
      banner_url: address('/pictures/strip/games-zh.webp'),
    }));

/** The remote configuration. A feature whose key is missing is off. */
export const configuration = ({ files: { address }, members }: World) => ({
  radio_message_version: { send: 'v2', listen: 'v2' },
  rtm_action_config: { show_alert: false, refresh_before_join: false, send_firebase: true },
  send_firebase_rtm: true,
  enable_swipe_room: { ios: true, android: true },
  // The first residents are shown as players to those who meet games among people.
  show_fake_user: { game_everywhere: [101, 102, 103] },
  phone_verification: { ios: 'firebase', android: 'firebase', allow_phone_register: ['tw'] },
  line_vip_block_url: address('/members'),
  line_vip_block_url_jp: address('/members'),
  premium_chat_angel_call_mission: { hint: '', goal: 0 },
  radio_tab: {
    ...tabsPerRegion(roomTabs),
    tabs_v2: roomTabs('tw'),
  },
  premium_chat_tab: {
    ...tabsPerRegion(hostTabs),
    tabs_v4: hostTabs('tw'),
  },
  angel_category: categories,
  radio_category: categories,
  stream_setting_hint: {
    enabled: true,
    // biome-ignore lint/plugin: all languages stand in it
    text: `<p><a href="${address('/Web/tutorial/live/')}">Your first stream · 第一次開播 · 첫 방송</a></p>`,
  },
  ...giftPanel(regions, address),
  // Chinese members' stickers have no ending, and English ones have none.
  ...Object.fromEntries(
    ['', '_ja', '_ko', '_ar', '_th'].map((end) => [`radio_room_sticker${end}`, stickers(address)]),
  ),
  radio_room_sticker_defalut_text: {
    en: 'Good evening!',
    zh: '大家晚安！',
    ja: 'こんばんは！',
    ko: '좋은 저녁이에요!',
    ar: 'مساء الخير!',
    th: 'สวัสดีตอนเย็น!',
  },
  radio_onAir_emojis: onAirEmojis(address),
  // The hour's places are told in Chinese only.
  hourly_ranking_config: { regions: [2], hours: Array.from({ length: 24 }, (_, hour) => hour) },
  show_rank_level: rankEvent(address),
  ...eventEffects(address),
  ...events(address),
  royal_room_banner: gameHalls(address, members),
  play_music_config: { enabled: true, autoEnabled: false },
  register_topics: { JP: ['猫', '映画', '旅行', '音楽', 'カフェ巡り', 'ゲーム'] },
});
