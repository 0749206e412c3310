/**
 * Holds the phrases that clans talk in, one set for each language number, and hands out the set
 * for a given language. A language without a set gets the English one, so a caller has something
 * to say in either case. The {0} in thanks and welcome is left standing in the text; whoever uses
 * a phrase has to put the name in.
 */
interface ClanTalk {
  /** Lines of an ordinary evening. */
  lines: readonly string[];
  /** To somebody who has given something; {0} is the name. */
  thanks: readonly string[];
  welcome: string;
}

const english: ClanTalk = {
  lines: [
    'Who is up?',
    'Tea is on. Voice room in ten minutes?',
    'I found the song we were looking for last week.',
    'Small win of the day: I called my landlord, and he was nice.',
    'Anybody else with rain on the window?',
    'We are so close to the next level.',
    'Good night to the early ones, good morning to the others.',
  ],
  thanks: ['Thank you, {0}! 🎉', '{0}, you are the best.', 'The treasury says thank you, {0}.'],
  welcome: 'Welcome, {0}! Take a cushion and tell us one good thing about today.',
};

/** The talk in clans, by language. */
const talk: Record<number, ClanTalk> = {
  1: english,
  2: {
    lines: [
      '大家晚安，今天過得好嗎？',
      '十分鐘後開語音，有人要來嗎？',
      '這週六大稻埕？我帶豆花。',
      '今天的小確幸：公車剛好來。',
      '下雨了，最適合待在這裡。',
      '快升級了，再加把勁！',
    ],
    thanks: ['謝謝{0}！🎉', '{0}太大方了吧！', '家族金庫向{0}鞠躬。'],
    welcome: '歡迎{0}！先坐，今天有什麼開心的事？',
  },
  6: {
    lines: [
      '終電、逃しました。',
      '今夜は星がきれいです。',
      '誰か起きてますか？',
      'ラーメン食べたい…',
    ],
    thanks: ['{0}さん、ありがとう！🎉', '{0}さん、さすがです。'],
    welcome: '{0}さん、ようこそ！今日いいことありましたか？',
  },
  10: {
    lines: [
      '오늘 하늘 맑대요!',
      '다들 뭐 하고 있어요?',
      '이따 열 시에 음성방 열게요.',
      '조금만 더 하면 레벨 업!',
    ],
    thanks: ['{0}님, 고마워요! 🎉', '{0}님 최고!'],
    welcome: '{0}님, 환영해요! 오늘 어떤 하루였어요?',
  },
};

/**
 * Without an argument the language is 1; a number that has no set here, such as 3, falls back to
 * English.
 */
export const clanTalk = (language = 1): ClanTalk => talk[language] ?? english;
