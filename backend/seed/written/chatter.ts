/*
 * Fills the forum with posts in two languages, each written by residents who have that language
 * first. fillForum picks the residents and counts through the posts, and publish derives
 * everything about a post from its number i: words, author, age, picture, voice, comments and
 * likes. No random figure is drawn here, and ages are counted back from the clock. The residents
 * have to be in the world before fillForum is called.
 */
import { CHINESE } from '@/core/session/regions';
import { HOUR } from '@/core/time/units';
import type { Member } from '../../world/Member';
import type { World } from '../../world/World';

/** Posts of an ordinary day, and the answers to them. */
interface Chatter {
  /**
   * Compared with a resident's first language, and decides whether words are joined with a space.
   */
  language: number;
  /**
   * May exceed the number of thoughts, which then come round again.
   */
  posts: number;
  /** A `|` parts the words from the tag, and that from the emoji of a picture. */
  thoughts: string[];
  /**
   * An empty one leaves the thought as it stands; it is dropped before the parts are joined.
   */
  ends: string[];
  answers: string[];
}

const chatter: Chatter[] = [
  {
    language: 1,
    posts: 90,
    thoughts: [
      'The bakery gave me the last cinnamon roll and called it destiny.|food|bread',
      'Three stops before mine, somebody fell asleep on my shoulder. I stayed on.|trains',
      'My neighbour plays the same song every night, and tonight he got it right.|music|saxophone',
      'I waved back at somebody who was not waving at me. We are friends now.|stories',
      'First run in two years. The ducks overtook me.|running|duck',
      'Found a photo of my dad with long hair. He denies everything.|family',
      'The lift was stuck for ten minutes, and nobody wanted to leave when it opened.|stories',
      'Made soup from everything that was about to give up. Best soup so far.|food|pot-of-food',
      'My cat watched the rain for an hour, so I did, too.|cats|cat',
      'Learned to say "you sound like home" in four languages.|languages',
      'Today a child asked me whether I was already old. I said: since lunch.|stories',
      'I kept the ticket of the first film we saw. It can’t be read any more.|films|ticket',
      'Somebody left a chair by the river. It has the best view in town.|goodnews|chair',
      'The radio said there would be no stars tonight. There are eleven.|night|milky-way',
      'Finally called my grandmother back. She had already told everybody that I would.|family',
      'Does anybody else read the last page first, and then worry about how they get there?|books|open-book',
      'My plant has moved to the other side of the window. It looks happier than I do.|plants|potted-plant',
      'I bought the small coffee and got the big one. No questions were asked.|coffee|hot-beverage',
      'The new colleague hums when she thinks. The whole office is in the same key now.|music',
      'A stranger and I carried a sofa up four floors. I never learned his name.|stories|couch-and-lamp',
    ],
    ends: ['', 'And you?', 'Good night, everybody.', 'That was my day.', 'Who was it for you?'],
    answers: [
      'I needed this today.',
      'Tell us more!',
      'The same thing happened to me once.',
      'This made me laugh out loud on the bus.',
      'You should write these down.',
      'Sending this to my sister.',
      'That is how it begins.',
    ],
  },
  {
    language: 2,
    posts: 112,
    thoughts: [
      '早餐店阿姨記得我不要美乃滋，我覺得自己是個重要的人。|早餐|sandwich',
      '公車司機等了我十秒，今天的運氣應該用完了。|通勤',
      '隔壁的貓又來巡邏，順便檢查我有沒有好好吃飯。|貓|cat',
      '下雨天的陽台最適合什麼都不做。|下雨天|cloud-with-rain',
      '跟阿嬤視訊，她把鏡頭對著天花板，聊得很開心。|家人',
      '終於學會煎一顆完整的荷包蛋，第七顆。|料理|cooking',
      '捷運上有人讀跟我同一本書，我們同時翻到最後一頁。|閱讀|open-book',
      '整理房間找到國中的紙條，字很醜，但是很真心。|回憶',
      '今天沒有人催我，於是我把事情都做完了。|工作',
      '騎車經過海邊，浪的聲音比導航清楚。|旅行|motor-scooter',
      '朋友說我的笑聲可以當鬧鐘，我決定收費。|日常',
      '第一次一個人看電影，爆米花都是我的。|電影|popcorn',
      '夜市的老闆多給了我兩顆丸子，他說我看起來很累。|夜市|oden',
      '練了三個月的吉他，鄰居第一次沒有關窗。|吉他|guitar',
      '把手機放在另一個房間，結果整個晚上都在想它。|日常',
      '公園的狗認得我了，牠的主人還沒有。|散步|dog',
      '想學一句台語送給外婆，大家推薦哪一句？|台語',
      '今天的夕陽是橘子口味。|攝影|sunrise-over-mountains',
      '喝到一杯剛剛好的奶茶，不用調整，什麼都不用調整。|奶茶|bubble-tea',
      '睡不著，數到第四十二隻羊的時候，牠跟我說晚安。|晚安|ewe',
    ],
    ends: ['', '你們呢？', '先這樣，晚安。', '今天也辛苦了。', '有人跟我一樣嗎？', '就想說一下。'],
    answers: [
      '看完心情變好了。',
      '我也是！',
      '然後呢然後呢？',
      '好想聽你說完整的版本。',
      '抱一個。',
      '這個可以寫成一本書。',
      '晚安，明天會更好。',
    ],
  },
];

/** One of them, in an order in which neighbours differ. */
const pick = <T>(all: readonly T[], i: number): T => all[(i * 7 + 3) % all.length] as T;

/**
 * There must be at least one person, since pick takes a remainder by their number.
 */
function publish(
  world: World,
  people: Member[],
  { language, thoughts, ends, answers }: Chatter,
  i: number,
) {
  // A thought without a third part leaves scene undefined, and the post gets no picture.
  const [text = '', tag = '', scene] = (thoughts[i % thoughts.length] ?? '').split('|');
  // A repeated thought gets another ending.
  const round = Math.floor(i / thoughts.length);
  // With 20 thoughts and five endings the number alone would give a thought the same ending each
  // time, so the round is added: post 5 ends with nothing, post 25 with "And you?".
  const end = ends[(round + i) % ends.length];
  // Post 0 is twelve minutes old and each further one 1.7 hours older, so 90 posts reach back a
  // little over six days.
  const hours = 0.2 + i * 1.7;
  const at = world.clock.now() - hours * HOUR;
  const author = pick(people, i);
  // A thought's picture comes in every other round: post 2 has one and post 22 has none. Every
  // ninth post, from post 4 on, has a voice.
  const post = world.forum.publish(
    author,
    {
      language,
      title: [text, end].filter(Boolean).join(language === CHINESE ? '' : ' '),
      tag_names: [tag],
      picture:
        scene && round % 2 === i % 2
          ? world.files.picture(`/pictures/scene/${scene}.webp`)
          : undefined,
      voice: i % 9 === 4 ? world.files.hum(author, 1 + (i % 3)) : undefined,
    },
    at,
  );
  // None to three comments, three minutes apart. The last comes nine minutes after the post, so
  // even on the newest one, twelve minutes old, no comment lies in the future.
  for (let n = 0; n < (i * 5) % 4; n++)
    world.forum.comment(
      post,
      pick(people, i + n + 1),
      { message: pick(answers, i + n) },
      at + (n + 1) * 0.05 * HOUR,
    );
  // Runs 22 times for post 2 and ten times for post 3, never more than 22.
  for (let n = 0; n < (i * 11) % 23; n++) post.likers.set(pick(people, i + n + 2), post.at);
}

/** Fills the forum with posts. */
export function fillForum(world: World): void {
  for (const one of chatter) {
    const people = [...world.residents].filter(({ languages }) => languages[0] === one.language);
    // Counts down, so the oldest post is published first and the newest last.
    for (let i = one.posts - 1; i >= 0; i--) publish(world, people, one, i);
  }
}
