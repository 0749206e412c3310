/** A member's post. Hours count back from the start of the world. */
interface SeedPost {
  /**
   * A name and not an id, so it has to be spelled exactly like the member's, in the same script.
   * The same goes for the authors of comments.
   */
  author: string;
  /**
   * A larger number means an older post. The sorting at the end relies on it, so it alone decides
   * the place of a post, wherever the entry stands in the list. Two posts may share an hour, as
   * Mia's and Fah's do at 9; they then keep the order in which they are listed.
   */
  hours: number;
  /**
   * Uses the same numbers as lang_id in the list of languages: 1 is English, 2 Chinese, 6
   * Japanese, 10 Korean. It is given for each post and not derived from the author.
   */
  language: number;
  /**
   * Carries the whole text, not just a heading, as there is no other field for it. Longer posts
   * separate their paragraphs with an empty line, written as two line breaks.
   */
  title: string;
  /**
   * Written without a leading # and in the words of the post's own language. The field is
   * required, so a post without tags would still need an empty list.
   */
  tags: string[];
  /** The emoji of a drawn picture. */
  picture?: string;
  /**
   * Left out for posts that cost nothing. The posts that have one also have a picture, as with
   * Mia's café at night for 20.
   */
  price?: number;
  /** How many times the author hums their tune in it. */
  voice?: number;
  /** For adults. */
  isSensitive?: boolean;
  /**
   * A list even for a single link. The description is separate from the post's title and
   * introduces the address, which is why the one below ends in a colon.
   */
  links?: { link: string; description: string }[];
  /** How many like it, beside those who have written a comment. */
  likes?: number;
  /**
   * The position gives each part its meaning: who writes, what they write and, if they add one,
   * the name of a present such as 'rose'. A comment has no time of its own here.
   */
  comments?: [author: string, text: string, present?: string][];
}

/** Posts of a member on every evening before they went to sleep. */
const lastLines = [
  'The lighthouse keeper found the letter. He did not open it.',
  'It rained for three pages, and nobody minded.',
  'She named the spare key after her brother.',
  'The last train had a piano in it. Of course it did.',
  'He apologised to the plant, and the plant forgave him.',
  'There is a whole chapter about soup. I cried.',
  'They danced so badly that the band slowed down.',
  'The map was right. The town was wrong.',
  'Grandmother was the pirate all along.',
  'Nobody said goodbye, so nobody left.',
  'The moon got a line of its own tonight.',
  'He kept the umbrella. She kept the rain.',
  'It ends in a kitchen, as all good things do.',
  'The dog knew since page four.',
  'Two strangers, one blanket, four hours of delay.',
  'The dragon only wanted somebody to read to.',
  'She wrote back. After eleven years, she wrote back.',
  'The wrong number stayed on the line till morning.',
  'They built the boat inside, and then looked at the door.',
  'He hums when he lies. Now we all know.',
];

/**
 * Grouped by author for easier reading, not by time; what other modules get is the sorted copy
 * below, and this list keeps its order. The last entries are generated from lastLines, one for
 * each evening at the same time of day: the first line is 50 hours old, the second 74, and the
 * twentieth 506. A line put at the top of lastLines therefore becomes the newest and pushes the
 * others back by a day, while one at the end only adds an older evening. Their likes run 0, 7, 3,
 * 10 and stay below 11, so they look uneven but are the same each time.
 */
const written: SeedPost[] = [
  {
    author: 'Mia',
    hours: 1,
    language: 1,
    title: 'Somebody paid for the next five coffees today and left before we could say thank you.',
    likes: 31,
    tags: ['goodnews', 'coffee'],
    picture: 'hot-beverage',
    comments: [
      ['Noah', 'This is how I want every morning to start.'],
      ['Emma', 'I would like to be that person once.'],
    ],
  },
  {
    author: 'Mia',
    hours: 9,
    language: 1,
    title:
      'Things people have told me over the counter this week: that they got the job. That they did not get the job. That oat milk is a scam. That their mother laughed again for the first time since spring. That they come here because I remember their name.\n\nI write your names on cups all day. You have no idea how many of you I take home with me.',
    likes: 38,
    tags: ['coffee', 'stories', 'goodnews', 'listening'],
    comments: [
      ['Grace', 'Whoever trained you to listen did well.', 'bouquet'],
      ['Theo', 'I got the job, by the way.'],
      ['Noah', 'This one goes on the fridge in our break room.'],
    ],
  },
  {
    author: 'Mia',
    hours: 21,
    language: 1,
    title: 'My first song with more than three chords. Be gentle.',
    voice: 4,
    likes: 19,
    tags: ['music'],
    comments: [['Lucas', 'That fourth chord!', 'guitar']],
  },
  {
    author: 'Mia',
    hours: 44,
    language: 1,
    title: 'What the café looks like when you have all gone home.',
    picture: 'night-with-stars',
    price: 20,
    likes: 5,
    tags: ['coffee', 'night'],
  },
  {
    author: 'Mia',
    hours: 52,
    language: 1,
    title: 'Somebody drew a map of cafés where you can hear each other. Ours is number 14!',
    links: [{ link: 'https://quietcafes.example/map', description: 'Number 14, near the window:' }],
    likes: 14,
    tags: ['coffee'],
  },
  {
    author: 'Mia',
    hours: 70,
    language: 1,
    title:
      'For adults: the question that I would never ask on a first date, and what a stranger answered last night.',
    picture: 'kiss-mark',
    isSensitive: true,
    likes: 7,
    tags: ['confessions'],
  },
  {
    author: 'Theo',
    hours: 3,
    language: 1,
    title:
      'Tonight’s map: an island shaped like the last voice message you saved. Tell me its name.',
    likes: 12,
    voice: 2,
    tags: ['drawing', 'night'],
    picture: 'desert-island',
    comments: [['Olivia', 'Port Later. With one lighthouse that only works on Sundays.', 'rose']],
  },
  {
    author: 'Noah',
    hours: 6,
    language: 1,
    title: 'Night shift question: what is the kindest thing a stranger ever did for you?',
    likes: 8,
    tags: ['night', 'stories'],
    comments: [
      ['Grace', 'Held my umbrella for a whole red light, then gave it to me.'],
      ['Daniel', 'Learned to say thank you in my language.'],
      ['Mia', 'Stayed on the line until I was home.'],
    ],
  },
  {
    author: 'Emma',
    hours: 20,
    language: 1,
    title: 'Chopin has a new leaf. I repeat, Chopin has a new leaf.',
    tags: ['plants', 'goodnews'],
    picture: 'potted-plant',
  },
  {
    author: 'Olivia',
    hours: 26,
    language: 1,
    title:
      'Recorded the first chapter with rain on the window. The picture is for those who like the making of.',
    tags: ['books', 'stories'],
    picture: 'books',
    price: 30,
  },
  {
    author: '小雨',
    hours: 15,
    language: 2,
    title:
      '今天在捷運上，坐我旁邊的奶奶問我在聽什麼歌。我把耳機分她一邊，是一首很老的歌。她聽了前奏就笑了，說這是她先生追她的時候唱的，唱得很難聽。\n\n到站的時候她說：「下次換我放給你聽。」我們約好了每週三。',
    picture: 'metro',
    likes: 42,
    tags: ['老歌', '捷運', '日常'],
    comments: [
      ['阿哲', '我在辦公室哭出來。'],
      ['佳穎', '週三記得更新！', 'coffee'],
    ],
  },
  {
    author: '小雨',
    hours: 33,
    language: 2,
    title: '窗邊的位子，只給想看的人。',
    picture: 'window',
    price: 25,
    likes: 3,
    tags: ['咖啡'],
  },
  {
    author: '小雨',
    hours: 2,
    language: 2,
    title: '今天的雨下得剛剛好，咖啡也是。你那邊天氣如何？',
    likes: 24,
    voice: 3,
    tags: ['下雨天', '咖啡'],
    picture: 'cloud-with-rain',
    comments: [
      ['阿哲', '高雄大太陽，分你一點。'],
      ['思涵', '晚上來我房間聊雨的歌單。'],
    ],
  },
  {
    author: '宗翰',
    hours: 5,
    language: 2,
    title: '論文進度：標題寫好了。',
    tags: ['研究生'],
    comments: [['佳穎', '已經贏過昨天的你！']],
  },
  {
    author: '冠廷',
    hours: 30,
    language: 2,
    title: '雲海配泡麵，今年最貴的一餐。',
    likes: 17,
    tags: ['登山', '攝影'],
    picture: 'sunrise-over-mountains',
  },
  {
    author: '子晴',
    hours: 10,
    language: 2,
    title: '想念一個人的時候，你會先做什麼？',
    likes: 9,
    voice: 1,
    tags: ['晚安', '聊聊'],
  },
  {
    author: 'ゆい',
    hours: 4,
    language: 6,
    title: '深夜の映画、エンドロールまで見る派です。',
    likes: 6,
    tags: ['映画', '夜更かし'],
    picture: 'film-frames',
    comments: [['蓮', '同じく。最後の一行まで。']],
  },
  {
    author: 'さくら',
    hours: 12,
    language: 6,
    title: '今日覚えた英語：cozy。この部屋のことです。',
    tags: ['英語'],
  },
  {
    author: '蓮',
    hours: 8,
    language: 6,
    title: '銭湯の帰り道だけ、なぜか歌がうまい気がする。',
    likes: 13,
    tags: ['銭湯', 'ギター'],
    picture: 'hot-springs',
    comments: [['ゆい', '次の配信でぜひ。']],
  },
  {
    author: 'さくら',
    hours: 31,
    language: 6,
    title: '駅前の猫に名前をつけました。「さんじ」です。いつも三時にいるので。',
    likes: 21,
    tags: ['猫'],
    picture: 'cat',
  },
  {
    author: '蓮',
    hours: 55,
    language: 6,
    title: '眠れない人、窓を開けて三つ音を数えてみて。こちらは電車、風、隣のテレビ。',
    likes: 9,
    voice: 2,
    tags: ['夜更かし'],
  },
  {
    author: 'ゆい',
    hours: 79,
    language: 6,
    title: '映画館でいちばん好きなのは、暗くなる直前のざわざわ。',
    likes: 5,
    tags: ['映画'],
  },
  {
    author: 'さくら',
    hours: 100,
    language: 6,
    title: '今日の失敗：先生を「お母さん」と呼んだ。英語で。',
    likes: 34,
    tags: ['英語'],
  },
  {
    author: '하준',
    hours: 7,
    language: 10,
    title: '한강에서 본 노을. 누군가와 같이 보고 싶었어요.',
    likes: 11,
    voice: 2,
    tags: ['한강', '산책'],
    picture: 'sunset',
    comments: [['지우', '다음엔 저도 불러줘요!']],
  },
  {
    author: '도윤',
    hours: 28,
    language: 10,
    title: '별이 쏟아지는 밤, 코펠에 끓인 라면.',
    tags: ['캠핑'],
    picture: 'camping',
  },
  {
    author: 'Fah',
    hours: 9,
    language: 26,
    title: 'วันนี้ที่ร้านมีแมวมาเป็นลูกค้าคนแรก',
    tags: ['กาแฟ', 'แมว'],
    picture: 'cat-face',
  },
  {
    author: 'Putri',
    hours: 14,
    language: 27,
    title: 'Lagu karaoke andalan kalian apa?',
    tags: ['karaoke'],
  },
  {
    author: 'ليلى',
    hours: 16,
    language: 19,
    title: 'ما هو البيت الذي لا تنساه من قصيدة؟',
    tags: ['شعر'],
  },
  ...lastLines.map((title, evening) => ({
    author: 'Olivia',
    hours: 50 + 24 * evening,
    language: 1,
    title,
    likes: (evening * 7) % 11,
    tags: ['lastlines'],
  })),
];

/** In the order in which they were written. */
export const posts = written.toSorted((a, b) => b.hours - a.hours);

/**
 * Short calls, each with its author's name, a language number as in the posts, and the text. They
 * carry no hours and are not sorted, so they are handed on in the order given here. As these are
 * tuples, author and text are both strings and the compiler would not notice if they were swapped.
 */
export const megaphones: [author: string, language: number, text: string][] = [
  ['Olivia', 1, 'Bedtime stories start at ten. Pillows recommended.'],
  ['思涵', 2, '今晚十點，一起說三件好事。'],
  ['蓮', 6, '今夜のテーマは「忘れられない自販機」'],
];
