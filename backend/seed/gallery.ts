/*
 * Holds the texts of four short reading pages, each in English, Chinese and Korean, as plain data
 * without any logic. A page has one key and one emoji for all languages, and only its title and
 * lines change with the reader.
 */
import type { Words } from '../world/words';

/**
 * The shape that each page below must have. The array is typed with it, so a page without a key,
 * an emoji or words doesn't compile.
 */
interface GalleryPage {
  /**
   * Names the page independently of language. Keys have to differ from each other, which the type
   * can't check.
   */
  key: string;
  /** The emoji on its picture. */
  emoji: string;
  /**
   * Each language brings its own title and its own list of lines, and the quotation marks are part
   * of the text. The compiler doesn't compare the lengths of the lists: 'first-words' has five
   * lines in all three languages only because they are written so. When a line is added or removed
   * in one language, do the same in the others, in the same order.
   */
  words: Words<{ title: string; lines: readonly string[] }>;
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
          '「你剛剛在忙什麼？」',
          '「你旁邊有窗戶嗎？看得到什麼？」',
          '「最後聽的一首歌是什麼？」',
          '「如果現在就能吃到，你想吃什麼？」',
          '「我有點緊張，你也是嗎？」',
        ],
      },
      ko: {
        title: '첫마디 다섯 가지',
        lines: [
          '“방금까지 뭐 하고 있었어요?”',
          '“근처에 창문이 있어요? 뭐가 보여요?”',
          '“마지막으로 들은 노래가 뭐예요?”',
          '“지금 바로 먹을 수 있다면 뭘 먹고 싶어요?”',
          '“저 조금 긴장돼요. 혹시 그쪽도요?”',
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
      ko: {
        title: '아무도 말하지 않을 때',
        lines: [
          '처음 만난 두 사람은 1분쯤 지나면 조용해져요. 누구의 탓도 아니에요.',
          '들리는 소리를 말해 보세요. 빗소리, 냉장고 소리, 상대방 동네의 소리까지. 늘 이야깃거리가 돼요.',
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
      ko: {
        title: '조용한 밤의 노래',
        lines: [
          '자정이 지나면 무엇을 듣는지 물어봤어요. 가장 많은 답은 “이미 나오고 있는 노래”였어요.',
        ],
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
      ko: {
        title: '목소리가 말해 주는 것',
        lines: [
          '상대방이 웃으며 말하는지는 0.5초면 알 수 있어요.',
          '그래서 여기서는 사진 없이도 시작할 수 있어요.',
        ],
      },
    },
  },
];
