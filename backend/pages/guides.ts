/*
 * Turns a table of addresses, emojis and texts into handlers for pages that only inform. Each
 * entry of the table holds an emoji and the words in English, Chinese, Korean and Arabic; the last
 * step hands both to about, which makes a handler that picks the language by the request. Nothing
 * is read from the world, so the words of a page change only when the text here does. To add a
 * guide, add an entry under its path: the route follows from it.
 */
import type { Handler } from '../http/ApiRequest';
import type { Words } from '../world/words';
import { about, type Paragraphs } from './htmlPage';

/**
 * In each language the first string is the title and the rest are the lines. One line becomes a
 * paragraph, several become a list. Lines go into the page as HTML, so a less-than sign or an
 * ampersand has to be written as an entity.
 */
type Spoken = Words<Paragraphs>;

/**
 * One text serves seven addresses, those of the terms and the privacy pages, so a change here
 * shows on all of them. After the title come three lines, which makes a list of three.
 */
const rules: Spoken = {
  en: ['The rules', 'Be kind.', 'Be honest.', 'Be yourself.'],
  zh: ['我們的約定', '待人友善。', '誠實以對。', '做你自己。'],
  ko: ['우리의 약속', '친절하게.', '솔직하게.', '나답게.'],
  ar: ['القواعد', 'كن لطيفًا.', 'كن صادقًا.', 'كن على طبيعتك.'],
};

/** By the path, each with the emoji above it. */
const guides: Readonly<Record<string, readonly [string, Spoken]>> = {
  '/Web/tutorial/live/': [
    'studio-microphone',
    {
      en: [
        'Your first live room',
        'Say in a few words what it is about: people read that before they come in.',
        'Greet them by name, ask a question, play a song you like.',
        'Somebody wants to talk? Give them a seat beside you.',
      ],
      zh: [
        '你的第一場直播',
        '用幾個字說說主題，大家進來前會先看到。',
        '叫出他們的名字，問個問題，放一首你喜歡的歌。',
        '有人想說話？給他一個你身邊的座位。',
      ],
      ko: [
        '첫 라이브 방송',
        '무엇에 대한 방송인지 짧게 적어 주세요. 들어오기 전에 모두가 읽어요.',
        '이름을 불러 인사하고, 질문하고, 좋아하는 노래를 틀어 보세요.',
        '말하고 싶은 사람이 있나요? 옆자리를 내어 주세요.',
      ],
      ar: [
        'غرفتك المباشرة الأولى',
        'قل في كلمات قليلة عمّ تتحدث، فالناس يقرؤون ذلك قبل الدخول.',
        'رحّب بهم بأسمائهم، واطرح سؤالًا، وشغّل أغنية تحبها.',
        'يريد أحدهم الكلام؟ امنحه مقعدًا بجانبك.',
      ],
    },
  ],
  '/Web/event/device_audio/': [
    'headphone',
    {
      en: [
        'The sound of your phone',
        'Put your headphones on and press the button below.',
        'Choose what your room is to hear: a song, a video, a game.',
        'It ends where it began, in the music of your room.',
      ],
      zh: [
        '播放手機的聲音',
        '戴上耳機，按下方的按鈕。',
        '選擇要讓大家聽什麼：歌曲、影片或遊戲。',
        '想結束時，回到直播間的音樂即可。',
      ],
      ko: [
        '휴대폰 소리 들려주기',
        '이어폰을 끼고 아래 버튼을 누르세요.',
        '방에 들려줄 것을 고르세요. 노래, 영상, 게임 모두 좋아요.',
        '끝낼 때는 방의 음악으로 돌아가면 돼요.',
      ],
      ar: [
        'صوت هاتفك',
        'ضع سماعاتك واضغط الزر أدناه.',
        'اختر ما تسمعه غرفتك: أغنية أو فيديو أو لعبة.',
        'ينتهي ذلك حيث بدأ، في موسيقى غرفتك.',
      ],
    },
  ],
  '/Web/tutorial/sensitive_content/': [
    'no-one-under-eighteen',
    {
      en: [
        'Seeing more',
        'What is for adults only is hidden by a switch in the settings of your phone, under Orlem.',
      ],
      zh: ['看見更多', '成人內容預設隱藏，可以到手機「設定」裡的 Orlem 更改。'],
      ko: [
        '더 보기',
        '성인용 콘텐츠는 숨겨져 있어요. 휴대폰 설정의 Orlem 항목에서 바꿀 수 있어요.',
      ],
      ar: ['مشاهدة المزيد', 'ما هو للبالغين فقط يخفيه مفتاح في إعدادات هاتفك، ضمن Orlem.'],
    },
  ],
  '/Web/event/diamond_mission/': [
    'gem-stone',
    {
      en: [
        'Diamonds for lively rooms',
        'Keep your guests talking: lively minutes on air bring diamonds, and so does listening.',
      ],
      zh: ['熱鬧的直播間有鑽石', '讓大家聊起來：熱鬧的每一分鐘都有鑽石，聆聽也有。'],
      ko: [
        '활기찬 방에는 다이아몬드',
        '이야기가 이어지게 해 보세요. 방송해도, 들어도 다이아몬드가 쌓여요.',
      ],
      ar: [
        'ألماس للغرف الحيوية',
        'أبقِ ضيوفك يتحدثون: دقائق البث الحيوية تجلب الألماس، والاستماع أيضًا.',
      ],
    },
  ],
  '/Web/event/monster/': [
    'alien-monster',
    {
      en: [
        'The hungry monster',
        'It comes to the live rooms for your cans.',
        'Attack it together before its time is up: its treasure is for everybody in the room.',
      ],
      zh: [
        '飢餓的怪獸',
        '牠會到直播間找罐頭吃。',
        '時間結束前一起打倒牠，寶藏就屬於直播間的每個人。',
      ],
      ko: [
        '배고픈 몬스터',
        '캔을 노리고 라이브 방에 찾아와요.',
        '시간이 끝나기 전에 함께 물리치면 보물은 방에 있는 모두의 것이에요.',
      ],
      ar: [
        'الوحش الجائع',
        'يأتي إلى الغرف المباشرة من أجل علبك.',
        'هاجموه معًا قبل انتهاء وقته، فكنزه لكل من في الغرفة.',
      ],
    },
  ],
  '/Web/event/compensation/': [
    'wrapped-gift',
    {
      en: [
        'We owe you something',
        'For some days purchases on Android came late. Take 100 cans with our apologies.',
      ],
      zh: [
        '我們欠你一份禮物',
        '前幾天 Android 的購買較晚送達。請收下 100 個罐頭，很抱歉讓你久等。',
      ],
      ko: [
        '보상해 드릴게요',
        '며칠 동안 Android 구매가 늦게 도착했어요. 사과의 뜻으로 100캔을 드려요.',
      ],
      ar: ['ندين لك بشيء', 'تأخرت المشتريات على Android بضعة أيام. خذ 100 علبة مع اعتذارنا.'],
    },
  ],
  ...Object.fromEntries(
    [
      '/terms/terms',
      '/terms/terms_tw',
      '/terms/privacy',
      '/terms/privacy_tw',
      '/Web/terms/ko/terms.html',
      '/Web/terms/ko/privacy.html',
      '/Web/terms/ko/privacy_registration.html',
    ].map((path) => [path, ['handshake', rules]]),
  ),
};

/**
 * The table is turned into routes once, when the module loads; the words are chosen later, at each
 * request. The key /Web/event/monster/ becomes GET /Web/event/monster/, with its last slash kept.
 * The annotated return type keeps each pair a tuple, as the array would otherwise be taken for a
 * list of strings and handlers mixed, which does not fit the record.
 */
export const guidePages: Record<string, Handler> = Object.fromEntries(
  Object.entries(guides).map(([path, [thing, words]]): [string, Handler] => [
    `GET ${path}`,
    about(thing, words),
  ]),
);
