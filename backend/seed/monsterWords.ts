/*
 * Keeps every text of a monster fight in four languages and hands out one whole set. The choice
 * follows the language of the room, not of each reader: `monsterWords` makes up a reader who
 * favours only that language and lets `wordsFor` decide.
 */
import { readerOf, type Words, wordsFor } from '../world/words';

/** The words around monsters. */
interface MonsterWords {
  low_attack: string;
  high_attack: string;
  prepare: string;
  start: string;
  /**
   * A function rather than a text with a gap, because each language puts its own words around the
   * name.
   */
  bomb: (name: string) => string;
  lastHit: (name: string) => string;
  report: string;
  hunters: string;
  helpers: string;
  room: string;
}

/**
 * Each language here must bring the full set, or it doesn't compile.
 */
const words: Words<MonsterWords> = {
  en: {
    low_attack: 'Bullets',
    high_attack: 'Bomb',
    prepare: 'Something is rattling the cans … A monster is on its way!',
    start: 'The monster is here, and it is hungry. Everybody at it!',
    bomb: (name) => `${name} has thrown a bomb at the monster!`,
    lastHit: (name) => `${name} has brought the monster down!`,
    report: 'The monster has fallen!',
    hunters: 'Bravest hunters',
    helpers: 'With the help of',
    room: 'Room of the day',
  },
  zh: {
    low_attack: '子彈',
    high_attack: '炸彈',
    prepare: '罐頭堆裡有動靜……怪獸要來了！',
    start: '怪獸出現了，牠肚子很餓，大家一起上！',
    bomb: (name) => `${name} 向怪獸丟了炸彈！`,
    lastHit: (name) => `${name} 打倒了怪獸！`,
    report: '怪獸被打倒了！',
    hunters: '最勇敢的獵人',
    helpers: '並肩作戰的夥伴',
    room: '今日最強直播間',
  },
  ja: {
    low_attack: '弾',
    high_attack: '爆弾',
    prepare: '缶がガタガタ……モンスターが近づいています！',
    start: 'モンスターが現れました。みんなで攻撃しよう！',
    bomb: (name) => `${name} が爆弾を投げました！`,
    lastHit: (name) => `${name} がモンスターを倒しました！`,
    report: 'モンスターを倒しました！',
    hunters: '勇敢なハンター',
    helpers: '一緒に戦った仲間',
    room: '今日のルーム',
  },
  ko: {
    low_attack: '총알',
    high_attack: '폭탄',
    prepare: '캔이 덜컹거려요… 몬스터가 오고 있어요!',
    start: '배고픈 몬스터가 나타났어요. 모두 공격!',
    // '님이' follows the name without a space. Thanks to '님', the particle stays '이' whatever sound
    // the name ends in.
    bomb: (name) => `${name}님이 폭탄을 던졌어요!`,
    lastHit: (name) => `${name}님이 몬스터를 쓰러뜨렸어요!`,
    report: '몬스터를 쓰러뜨렸어요!',
    hunters: '가장 용감한 사냥꾼',
    helpers: '함께 싸운 사람들',
    room: '오늘의 방',
  },
};

/** For live rooms of a language, by its id. */
export const monsterWords = (language: number): MonsterWords =>
  wordsFor(readerOf({ favor_languages: [language] }), words);
