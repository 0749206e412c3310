const english = {
  /** Each page's title, and what it says below. */
  pages: {
    MatchSpeedUp: ['First in line', 'Wait less, and talk sooner.'],
    CallOnlineList: ['Call whoever is online', 'Not only matches: everybody in the star list.'],
    FindTargetFilter: ['Choose whom you meet', 'By gender, age and distance.'],
    FreeWink: ['Wave first', 'Say hello to people you like, without cans.'],
    MatchRecord: ['Find people again', 'See all your matches, and write to them.'],
    MoveLocation: ['Meet people elsewhere', 'Choose a place on the map, and match there.'],
    SeeFriendPic: ['See your friends clearly', 'Their pictures are blurred no more.'],
    NearBy: ['Who is near you', 'See who could meet you for a coffee.'],
    UnlockChatRoomFromTextPair: ['Keep writing', 'The chat stays open after a text match.'],
    AlreadyRead: ['Know when it was read', 'Your messages tell you.'],
    IncludeVip: ['All of Orlem Aurix', 'What Aurix members have, and cans with each plan.'],

    default: ['Cans pay for the extras', 'Presents, and calls to hosts.'],
    fast_pass: ['Skip the line', 'A fast pass finds you a partner sooner.'],
    unlock_forum: ['Join in at the forum', 'Cans open what authors keep for supporters.'],
    unlock_profile: ['See more of somebody', 'Cans unlock their pictures.'],
    match_ticket: ['Meet more people today', 'Cans become waves and further matches.'],
    hello: ['Say hello to somebody new', 'They find your wave in their chats.'],
  },
  bundle: { boosts: 'fast matches', filters: 'filters', badges: 'One of these badges' },
  onward: 'Continue',
  trial: 'Try it for free',
  popular: 'Most popular',
  allPlans: 'See all plans',
  upgrade: 'Upgrade',
  upgradeHint: 'Members match without cans.',
  memberships: 'See the memberships',
  waves: 'Get waves',

  introduction: {
    purchase_desc: 'Ends in {0}',
    title: 'For your first month',
    original_price: '{0} a month',
    price_hint: 'First month',
    iap_hint: 'Then {0} a month, until you cancel.',
    cta: 'Start the first month',
    privilege: [
      'First in line',
      'Call whoever is online',
      'Wave without cans',
      'Choose whom you meet',
    ],
  },
  sale: {
    purchase_desc: 'The free days end in {0}',
    quota_desc: '{0} left',
    star: ['7 days of calls for free', 'Orlem Keltro'],
    match: ['7 days of faster matches for free', 'Orlem Boost'],
  },
} as const;

type Words<T> = T extends string ? string : { readonly [K in keyof T]: Words<T[K]> };

const chinese: Words<typeof english> = {
  pages: {
    MatchSpeedUp: ['優先配對', '少一點等待，快一點聊天。'],
    CallOnlineList: ['想打給誰就打給誰', '不只配對過的人，星星名單上的都可以。'],
    FindTargetFilter: ['遇見想認識的人', '用性別、年齡和距離挑選配對。'],
    FreeWink: ['主動打招呼', '喜歡就揮揮手，不用花罐頭。'],
    MatchRecord: ['再次找到彼此', '看得到所有配對紀錄，隨時再聯絡。'],
    MoveLocation: ['換個地方認識人', '在地圖上選個地點，和那裡的人配對。'],
    SeeFriendPic: ['看清楚朋友的照片', '朋友的照片不再模糊。'],
    NearBy: ['附近有誰', '看看誰離你最近，約杯咖啡也不難。'],
    UnlockChatRoomFromTextPair: ['繼續聊下去', '文字配對結束後，聊天室還在。'],
    AlreadyRead: ['知道對方看了沒', '訊息旁會顯示已讀。'],
    IncludeVip: ['Orlem Aurix 的全部功能', 'Aurix 會員有的都有，每個方案還送罐頭。'],

    default: ['罐頭讓聊天更有趣', '可以送禮，也可以打給主播。'],
    fast_pass: ['不用排隊', '快速通關讓你更快配對。'],
    unlock_forum: ['一起逛討論區', '用罐頭解鎖作者的專屬內容。'],
    unlock_profile: ['更認識一個人', '用罐頭解鎖對方的照片。'],
    match_ticket: ['今天再多認識幾個人', '罐頭可以換招呼和配對次數。'],
    hello: ['和新朋友打招呼', '對方會在聊天裡看到你的招呼。'],
  },
  bundle: { boosts: '次快速配對', filters: '次篩選', badges: '隨機獲得一個徽章' },
  onward: '繼續',
  trial: '免費試用',
  popular: '最多人選',
  allPlans: '看所有方案',
  upgrade: '升級',
  upgradeHint: '會員配對不用花罐頭。',
  memberships: '看看會員方案',
  waves: '換招呼',

  introduction: {
    purchase_desc: '剩下 {0}',
    title: '首月優惠',
    original_price: '每月 {0}',
    price_hint: '首月只要',
    iap_hint: '之後每月 {0}，可隨時取消。',
    cta: '開始首月',
    privilege: ['優先配對', '想打給誰就打給誰', '打招呼不用罐頭', '用條件挑選配對'],
  },
  sale: {
    purchase_desc: '免費試用剩下 {0}',
    quota_desc: '剩下 {0} 個',
    star: ['免費通話 7 天', 'Orlem Keltro'],
    match: ['免費優先配對 7 天', 'Orlem Boost'],
  },
};

export type PageName = keyof typeof english.pages;

const CHINESE: readonly (number | undefined)[] = [2, 3];

export const readsChinese = ([language]: readonly number[]) => CHINESE.includes(language);

/** The words of paywalls before the price, for a member of these languages. */
export const paywallWords = (languages: readonly number[]): Words<typeof english> =>
  readsChinese(languages) ? chinese : english;
