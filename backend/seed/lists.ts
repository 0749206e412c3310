/*
 * Supplies two lists in the reader's language: interests to pick from, and questions to talk
 * about, grouped by category. Both keep all languages side by side and choose only when called,
 * through `wordsFor`. Interests also have a Japanese version, while the questions are written with
 * `say` in English, Chinese and Korean.
 */
import { type Reader, say, type Words, wordsFor } from '../world/words';

/**
 * Each language is one string that `interestsFor` cuts at every single space. An interest must
 * therefore be one word without spaces: 'Board games' would become two interests, and a double
 * space would leave an empty one. All four strings hold twenty interests in the same order, so the
 * thirteenth is 'Cats', '貓', '猫' and '고양이'. Nothing checks this, so add or remove an interest at
 * the same place in all of them.
 */
const titles = {
  en: 'Music Coffee Travel Films Books Cooking Hiking Photography Games Football Basketball Yoga Cats Dogs Singing Dancing Drawing Languages Astronomy Gardening',
  zh: '音樂 咖啡 旅行 電影 閱讀 料理 健行 攝影 遊戲 足球 籃球 瑜伽 貓 狗 唱歌 跳舞 畫畫 語言 天文 園藝',
  ja: '音楽 コーヒー 旅行 映画 読書 料理 山歩き 写真 ゲーム サッカー バスケ ヨガ 猫 犬 歌 ダンス 絵 語学 天文 園芸',
  ko: '음악 커피 여행 영화 책 요리 등산 사진 게임 축구 농구 요가 고양이 강아지 노래 춤 그림 외국어 천문 식물',
};

/** Interests to choose from. */
export const interestsFor = (reader: Reader): string[] => wordsFor(reader, titles).split(' ');

/** Topics for two strangers, by what they are about. */
const topics: Readonly<Record<string, readonly Words[]>> = {
  news: [
    say('What made you smile today?', '今天有什麼事讓你微笑？', '오늘 어떤 일로 웃었어요?'),
    say(
      'What is everybody talking about where you live?',
      '你住的地方最近都在聊什麼？',
      '요즘 사는 동네에서는 다들 무슨 얘기를 해요?',
    ),
    say(
      'Which headline would you like to read tomorrow?',
      '明天你想看到什麼頭條？',
      '내일 어떤 뉴스 제목을 보고 싶어요?',
    ),
  ],
  travel: [
    say(
      'Where would you wake up tomorrow if you could choose?',
      '如果可以選，明天想在哪裡醒來？',
      '고를 수 있다면 내일 어디에서 눈뜨고 싶어요?',
    ),
    say(
      'What do you always forget to pack?',
      '打包行李時你總是忘了什麼？',
      '여행 가방에 늘 깜빡하는 물건이 뭐예요?',
    ),
    say(
      'Which place did you leave too early?',
      '哪個地方你覺得待得不夠久？',
      '더 오래 머물 걸 하고 아쉬웠던 곳은 어디예요?',
    ),
    say('Window or aisle?', '靠窗還是靠走道？', '창가 자리가 좋아요, 통로 자리가 좋아요?'),
    say(
      'What is the best thing to eat in your town?',
      '你那裡最好吃的是什麼？',
      '사는 동네에서 제일 맛있는 음식은 뭐예요?',
    ),
    say(
      'Which journey would you make again?',
      '哪趟旅行你想再走一次？',
      '다시 떠나고 싶은 여행은 언제예요?',
    ),
    say('Sea, city or mountains?', '海邊、城市還是山上？', '바다, 도시, 산 중에 어디가 좋아요?'),
  ],
  movie: [
    say(
      'Which film can you watch again and again?',
      '哪部電影你百看不厭？',
      '몇 번을 봐도 좋은 영화는 뭐예요?',
    ),
    say(
      'Who would play you in a film?',
      '如果拍成電影，誰來演你？',
      '내 이야기가 영화가 된다면 누가 연기할까요?',
    ),
    say(
      'Which ending would you change?',
      '你想改掉哪部片的結局？',
      '결말을 바꾸고 싶은 영화가 있어요?',
    ),
  ],
  food: [
    say(
      'What did you last cook for somebody?',
      '上次為別人煮了什麼？',
      '최근에 누군가에게 해 준 요리는 뭐예요?',
    ),
    say('Sweet or salty?', '喜歡甜的還是鹹的？', '단것이 좋아요, 짠 것이 좋아요?'),
    say('Which dish tastes like home?', '哪道菜有家的味道？', '집 생각이 나는 음식은 뭐예요?'),
  ],
  sport: [
    say(
      'Which sport would you invent?',
      '你會發明什麼運動？',
      '새로운 스포츠를 만든다면 어떤 걸 만들래요?',
    ),
    say(
      'When did you last run, and from what?',
      '上次奔跑是什麼時候，在躲什麼？',
      '마지막으로 달린 게 언제예요? 무엇 때문에요?',
    ),
    say(
      'Do you play better alone or in a team?',
      '你適合單打獨鬥還是團隊合作？',
      '혼자 할 때와 팀으로 할 때, 언제 더 잘해요?',
    ),
  ],
  fun: [
    say('What is your useless talent?', '你有什麼沒用的才藝？', '쓸데없지만 잘하는 게 뭐예요?'),
    say(
      'Which song is stuck in your head?',
      '最近腦中一直播哪首歌？',
      '요즘 머릿속에서 맴도는 노래는 뭐예요?',
    ),
    say(
      'What would your pet say about you?',
      '你的寵物會怎麼說你？',
      '반려동물이 나를 뭐라고 말할까요?',
    ),
  ],
};

/**
 * Categories come out in the order in which they are written above, from 'news' to 'fun', since
 * object keys that aren't whole numbers keep their order. The key itself is passed on untranslated
 * as `category`; only the questions change with the reader. 'travel' gives seven titles, the
 * others three each.
 */
export const topicsFor = (reader: Reader) =>
  Object.entries(topics).map(([category, questions]) => ({
    category,
    topics: questions.map((words) => ({ title: wordsFor(reader, words) })),
  }));
