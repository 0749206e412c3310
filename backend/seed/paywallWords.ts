/*
 * Holds the texts of the paywalls in English, Chinese and Korean, and returns the whole set for a
 * reader at once. The English object is the model: its type, loosened by `Texts`, is what the
 * other two are checked against, and its page keys give `PageName`. To add a text, write it in
 * English first; the compiler then asks for it in the other languages. Texts with `{0}` leave here
 * unfilled, so whoever shows them has to put the value in.
 */
import { type Reader, wordsFor } from '../world/words';

/**
 * `as const` does two jobs here. It keeps the lists as tuples of fixed length, so a page is
 * exactly a title and a text, and it makes everything read-only. `{0}` marks the place of a value
 * and can stand anywhere in a text: '{0} a month' becomes '5 a month' if the value is '5'. Amounts
 * such as the 10 waves a day or the 7 free days are plain words, repeated in several texts and in
 * each language, so a change to the offer means changing them all by hand.
 */
const english = {
  /** Each page's title, and what it says below. */
  pages: {
    MatchSpeedUp: ['First in line', 'All your searches are boosted, without cans.'],
    MoveLocation: ['Meet people elsewhere', 'Choose a place on the map. We look there first.'],
    MatchRecord: ['Find people again', 'Say yes to earlier matches, too.'],
    CallOnlineList: ['Talk to hosts', 'Call or write to them. It costs cans.'],
    FreeWink: ['Wave first', 'Wave at 10 people a day, without cans.'],
    WriteBack: ['Write to each other', 'The chat opens as soon as you have both waved.'],
    WhoViewsMe: ['See your visitors', 'Find out who has looked at your profile.'],
    LockedPictures: ['See locked pictures', 'They open for you on the profiles in the lists.'],
    NearBy: ['See who is nearby', 'The list of people around you opens.'],
    SeeFriendPic: ['See your friends clearly', 'Their faces are no longer blurred in your chats.'],
    FindTargetFilter: ['Look for the same', 'Filter people by what they are looking for.'],
    IncludeVip: ['All of Orlem Aurix', 'And cans on top, with plans of a month or more.'],
    AlreadyRead: ['Know when it was read', 'Your chats show what has been read.'],
    MatchProfiles: ['See who it was', 'Open the profiles in your match record.'],

    default: ['Cans pay for the extras', 'Presents, Boosts, pictures and more.'],
    fast_pass: ['Skip the line', 'A fast pass finds you a partner sooner.'],
    unlock_forum: ['Join in at the forum', 'Cans open what authors keep for supporters.'],
    unlock_profile: ['See more of a friend', 'Cans unlock their pictures.'],
    match_ticket: ['Meet more people today', 'Cans become waves.'],
    hello: ['Say hello to somebody new', 'They find your wave in their chats.'],
  },
  bundle: { boosts: '{0} fast matches', filters: '{0} filters', badges: 'One of these badges' },
  onward: 'Continue',
  trial: 'Try it for free',
  popular: 'Most popular',
  allPlans: 'See all plans',
  upgrade: 'Upgrade',
  upgradeHint: 'Members get their Boosts without cans.',
  memberships: 'See the memberships',
  waves: 'Get waves',

  introduction: {
    purchase_desc: 'Ends in {0}',
    title: 'For your first month',
    original_price: '{0} a month',
    price_hint: 'First month',
    iap_hint: 'Then {0} a month, until you cancel.',
    cta: 'Start the first month',
    plans: { orlem_aurix: 'Orlem Aurix', premium_aurix: 'Premium Aurix' },
    privilege: [
      'Match anywhere on the map',
      'First in line, without cans',
      'Wave at 10 people a day',
      'See your friends clearly',
    ],
  },
  sale: {
    purchase_desc: 'The free days end in {0}',
    quota_desc: '{0} left',
    star: ['7 days for free', 'Orlem Keltro'],
    match: ['7 days of Boosts for free', 'Orlem Boost'],
  },
} as const;

/**
 * Keeps the structure of `T` but turns each exact text into any string. Without it, `onward` would
 * have the type 'Continue' and no translation would fit. It goes down through objects and lists
 * alike, and a tuple stays a tuple: a page of two exact texts becomes a read-only pair of strings.
 * A translation with a third text in a page, or only three privileges instead of four, doesn't
 * compile.
 */
type Texts<T> = T extends string ? string : { readonly [K in keyof T]: Texts<T[K]> };

/**
 * A missing or misspelt key is an error here, but the content of a text isn't checked: one that
 * lost its `{0}` would still compile and show no price or time. The gap may move with the grammar,
 * as in '每月 {0}' for '{0} a month'.
 */
const chinese: Texts<typeof english> = {
  pages: {
    MatchSpeedUp: ['優先配對', '每次配對都自動加速，不花罐頭。'],
    MoveLocation: ['換個地方認識人', '在地圖上選個地點，優先和那裡的人配對。'],
    MatchRecord: ['再次找到彼此', '以前配對過的人，現在還能邀請成為好友。'],
    CallOnlineList: ['和精選用戶聊天', '可以打電話或傳訊息給他們，費用以罐頭計算。'],
    FreeWink: ['主動打招呼', '每天跟 10 個人打招呼，不花罐頭。'],
    WriteBack: ['互相傳訊息', '彼此打過招呼，就能開始聊天。'],
    WhoViewsMe: ['誰看過我', '看看有誰來過你的個人檔案。'],
    LockedPictures: ['看上鎖的照片', '名單上的人，上鎖的照片也看得到。'],
    NearBy: ['附近有誰', '解鎖附近的人名單。'],
    SeeFriendPic: ['看清楚朋友的臉', '聊天裡的朋友照片不再模糊。'],
    FindTargetFilter: ['找到目的相同的人', '用交友目的篩選名單。'],
    IncludeVip: ['「金耀」的全部功能', '一個月以上的方案還送罐頭。'],
    AlreadyRead: ['知道對方看了沒', '訊息旁會顯示已讀。'],
    MatchProfiles: ['看看那是誰', '打開配對紀錄裡的個人檔案。'],

    default: ['罐頭讓聊天更有趣', '可以送禮、加速配對、解鎖照片。'],
    fast_pass: ['不用排隊', '用加速更快配對。'],
    unlock_forum: ['一起逛論壇', '用罐頭解鎖作者的專屬內容。'],
    unlock_profile: ['更認識你的朋友', '用罐頭解鎖對方的照片。'],
    match_ticket: ['今天再多認識幾個人', '罐頭可以換打招呼的次數。'],
    hello: ['和新朋友打招呼', '對方會在聊天裡看到你的招呼。'],
  },
  bundle: { boosts: '{0} 次加速', filters: '{0} 張篩選券', badges: '隨機獲得一個徽章' },
  onward: '繼續',
  trial: '免費試用',
  popular: '最多人選',
  allPlans: '看所有方案',
  upgrade: '升級',
  upgradeHint: '會員加速配對不用花罐頭。',
  memberships: '看看會員方案',
  waves: '換招呼',

  introduction: {
    purchase_desc: '剩下 {0}',
    title: '首月優惠',
    original_price: '每月 {0}',
    price_hint: '首月只要',
    iap_hint: '之後每月 {0}，可隨時取消。',
    cta: '開始首月',
    plans: { orlem_aurix: '金耀 VIP', premium_aurix: '鉑耀 VIP' },
    privilege: [
      '在地圖上任選地點配對',
      '優先配對不花罐頭',
      '每天跟 10 個人打招呼',
      '看清楚朋友的臉',
    ],
  },
  sale: {
    purchase_desc: '免費試用剩下 {0}',
    quota_desc: '剩下 {0} 個',
    star: ['免費試用 7 天', '暢聊'],
    match: ['免費加速 7 天', '極速'],
  },
};

/**
 * The counting word belongs to the text, not to the value: '{0}회' needs a bare number and gives
 * '3회' for 3. The same holds for '{0}장' and '{0}개'.
 */
const korean: Texts<typeof english> = {
  pages: {
    MatchSpeedUp: ['맨 앞에서 매칭', '매칭할 때마다 캔 없이 부스트를 써요.'],
    MoveLocation: ['다른 곳에서 만나기', '지도에서 고른 곳의 사람부터 찾아 드려요.'],
    MatchRecord: ['다시 찾는 인연', '지난 매칭 상대와도 친구가 될 수 있어요.'],
    CallOnlineList: ['셀렉트 회원과 이야기하기', '전화하고 메시지를 보내요. 캔이 사용돼요.'],
    FreeWink: ['먼저 인사하기', '하루 10명에게 캔 없이 인사해요.'],
    WriteBack: ['서로 메시지 보내기', '서로 인사하면 바로 대화할 수 있어요.'],
    WhoViewsMe: ['나를 본 회원', '내 프로필에 누가 다녀갔는지 확인해요.'],
    LockedPictures: ['잠긴 사진 보기', '목록에 있는 회원의 잠긴 사진이 열려요.'],
    NearBy: ['가까이 있는 사람', '가까운 회원 목록이 열려요.'],
    SeeFriendPic: ['친구 얼굴을 또렷하게', '채팅에서 친구 얼굴이 더 이상 흐릿하지 않아요.'],
    FindTargetFilter: ['같은 만남을 찾는 사람', '찾고 있는 만남으로 회원을 골라 보세요.'],
    IncludeVip: ['아우릭스의 모든 것', '한 달 이상 구독하면 캔도 드려요.'],
    AlreadyRead: ['읽음 확인', '상대가 읽은 메시지를 알 수 있어요.'],
    MatchProfiles: ['누구였는지 보기', '매칭 기록에서 프로필을 열어 보세요.'],

    default: ['캔으로 더 즐겁게', '선물, 부스트, 사진 열기에 사용해요.'],
    fast_pass: ['줄 서지 않기', '부스트로 더 빨리 상대를 만나요.'],
    unlock_forum: ['포럼에서 함께하기', '캔으로 작성자의 전용 글을 열어 보세요.'],
    unlock_profile: ['친구를 더 알아보기', '캔으로 친구의 사진을 열어 보세요.'],
    match_ticket: ['오늘 더 많은 만남', '캔을 인사로 바꿔요.'],
    hello: ['새로운 사람에게 인사하기', '상대의 채팅에 인사가 보여요.'],
  },
  bundle: { boosts: '부스트 {0}회', filters: '필터 이용권 {0}장', badges: '랜덤 배지 1개' },
  onward: '계속',
  trial: '무료 체험',
  popular: '가장 인기',
  allPlans: '모든 구독 보기',
  upgrade: '업그레이드',
  upgradeHint: '멤버십 회원은 캔 없이 부스트를 써요.',
  memberships: '멤버십 보기',
  waves: '인사 받기',

  introduction: {
    purchase_desc: '{0} 남음',
    title: '첫 달 할인',
    original_price: '월 {0}',
    price_hint: '첫 달',
    iap_hint: '이후에는 해지할 때까지 매월 {0} 결제돼요.',
    cta: '첫 달 시작하기',
    plans: { orlem_aurix: '아우릭스', premium_aurix: '프리미엄 아우릭스' },
    privilege: [
      '지도에서 고른 곳에서 매칭',
      '캔 없이 맨 앞에서 매칭',
      '하루 10명에게 인사',
      '친구 얼굴을 또렷하게',
    ],
  },
  sale: {
    purchase_desc: '무료 체험 종료까지 {0}',
    quota_desc: '{0}개 남음',
    star: ['7일 무료 체험', '켈트로'],
    match: ['7일 무료 부스트', '부스트 패스'],
  },
};

/**
 * Follows the keys of the English pages, including `default`, so a new page is a valid name at
 * once. It exists only for the compiler: a name that arrives as an ordinary string at run time has
 * to be checked before it is used as a key.
 */
export type PageName = keyof typeof english.pages;

/** The words of paywalls before the price. */
export const paywallWords = (reader: Reader): Texts<typeof english> =>
  wordsFor<Texts<typeof english>>(reader, { en: english, zh: chinese, ko: korean });
