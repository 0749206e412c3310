/** Lists that the service offers for choosing. */
export const interests = [
  'Music',
  'Coffee',
  'Travel',
  'Films',
  'Books',
  'Cooking',
  'Hiking',
  'Photography',
  'Games',
  'Football',
  'Basketball',
  'Yoga',
  'Cats',
  'Dogs',
  'Singing',
  'Dancing',
  'Drawing',
  'Languages',
  'Astronomy',
  'Gardening',
].map((title, i) => ({ id: i + 1, title }));

const translated: Record<string, string> = {
  zh: '音樂 咖啡 旅行 電影 閱讀 料理 健行 攝影 遊戲 足球 籃球 瑜伽 貓 狗 唱歌 跳舞 畫畫 語言 天文 園藝',
  ja: '音楽 コーヒー 旅行 映画 読書 料理 山歩き 写真 ゲーム サッカー バスケ ヨガ 猫 犬 歌 ダンス 絵 語学 天文 園芸',
  ko: '음악 커피 여행 영화 책 요리 등산 사진 게임 축구 농구 요가 고양이 강아지 노래 춤 그림 외국어 천문 식물',
};

/** The same in the first language of a browser. */
export const interestsIn = (languages = ''): string[] =>
  translated[languages.slice(0, 2)]?.split(' ') ?? interests.map(({ title }) => title);

const language = (lang_id: number, name: string, localized_name = name) => ({
  lang_id,
  name,
  localized_name,
});

export const languages = [
  language(1, 'English'),
  language(2, 'Chinese', '中文'),
  language(3, 'Cantonese', '粵語'),
  language(6, 'Japanese', '日本語'),
  language(10, 'Korean', '한국어'),
  language(26, 'Thai', 'ภาษาไทย'),
  language(27, 'Indonesian', 'Bahasa Indonesia'),
  language(31, 'Vietnamese', 'Tiếng Việt'),
  language(19, 'Arabic', 'العربية'),
  language(7, 'Spanish', 'Español'),
  language(4, 'French', 'Français'),
  language(5, 'German', 'Deutsch'),
];

/** Where nearly everybody speaks one language, new members are not asked for it. */
export const languageOfCountry: Record<string, number> = { TW: 2, HK: 3, JP: 6, KR: 10, TH: 26 };

export const schools = [
  { school_name: 'Riverside University', school_domain: 'riverside.example', locate: 'north' },
  { school_name: 'Harbour College', school_domain: 'harbour.example', locate: 'south' },
  { school_name: 'Hillside Institute', school_domain: 'hillside.example', locate: 'west' },
];

const topics = (category: string, ...titles: string[]) => ({
  category,
  topics: titles.map((title) => ({ title })),
});

/** Topics for two strangers. */
export const matchTopics = [
  topics(
    'news',
    'What made you smile today?',
    'What is everybody talking about where you live?',
    'Which headline would you like to read tomorrow?',
  ),
  topics(
    'travel',
    'Where would you wake up tomorrow if you could choose?',
    'What do you always forget to pack?',
    'Which place did you leave too early?',
    'Window or aisle?',
    'What is the best thing to eat in your town?',
    'Which journey would you make again?',
    'Sea, city or mountains?',
  ),
  topics(
    'movie',
    'Which film can you watch again and again?',
    'Who would play you in a film?',
    'Which ending would you change?',
  ),
  topics(
    'food',
    'What did you last cook for somebody?',
    'Sweet or salty?',
    'Which dish tastes like home?',
  ),
  topics(
    'sport',
    'Which sport would you invent?',
    'When did you last run, and from what?',
    'Do you play better alone or in a team?',
  ),
  topics(
    'fun',
    'What is your useless talent?',
    'Which song is stuck in your head?',
    'What would your pet say about you?',
  ),
];
