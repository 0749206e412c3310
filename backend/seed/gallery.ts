interface GalleryPage {
  key: string;
  /** The emoji on its picture. */
  emoji: string;
  words: Record<'en' | 'zh', { title: string; lines: readonly string[] }>;
}

/** Short pages for members who wait. */
export const gallery: readonly GalleryPage[] = [
  {
    key: 'first-words',
    emoji: 'waving-hand',
    words: {
      en: {
        title: 'Five first words',
        lines: [
          '“What did you just stop doing?”',
          '“Is there a window near you? What do you see?”',
          '“What song was the last one?”',
          '“What would you eat if it were here now?”',
          '“I’m a bit nervous. You too?”',
        ],
      },
      zh: {
        title: '五句開場白',
        lines: [
          '「你剛剛放下了什麼事？」',
          '「你旁邊有窗戶嗎？看得到什麼？」',
          '「最後聽的一首歌是什麼？」',
          '「如果現在就能吃到，你想吃什麼？」',
          '「我有點緊張，你也是嗎？」',
        ],
      },
    },
  },
  {
    key: 'silence',
    emoji: 'crescent-moon',
    words: {
      en: {
        title: 'When nobody speaks',
        lines: [
          'Two people who don’t know each other fall silent after about a minute. It isn’t you.',
          'Say what you hear: the rain, the fridge, their street. It is always an answer.',
        ],
      },
      zh: {
        title: '沒人說話的時候',
        lines: [
          '兩個陌生人聊了大約一分鐘就會安靜下來，這不是你的問題。',
          '說說你聽見的聲音：雨聲、冰箱、對方窗外的街道，總會有話可接。',
        ],
      },
    },
  },
  {
    key: 'night-songs',
    emoji: 'headphone',
    words: {
      en: {
        title: 'Songs for a quiet night',
        lines: [
          'Members were asked what they play after midnight. Most said: whatever plays already.',
        ],
      },
      zh: {
        title: '安靜夜晚的歌',
        lines: ['我們問大家午夜後都聽什麼，多數人說：正在播的那一首。'],
      },
    },
  },
  {
    key: 'voices',
    emoji: 'studio-microphone',
    words: {
      en: {
        title: 'What a voice tells',
        lines: [
          'You know within half a second whether somebody smiles while they talk.',
          'That is why nobody here needs a picture to begin.',
        ],
      },
      zh: {
        title: '聲音會說的事',
        lines: ['只要半秒鐘，你就聽得出對方是不是笑著說話。', '所以在這裡，不需要照片也能開始。'],
      },
    },
  },
];
