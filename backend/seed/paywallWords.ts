import { type Reader, wordsFor } from '../world/words';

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

type Texts<T> = T extends string ? string : { readonly [K in keyof T]: Texts<T[K]> };

const chinese: Texts<typeof english> = {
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

const korean: Texts<typeof english> = {
  pages: {
    MatchSpeedUp: ['맨 앞에서 매칭', '덜 기다리고 더 빨리 이야기해요.'],
    CallOnlineList: ['접속 중인 누구에게나 전화', '매칭된 사람이 아니어도 괜찮아요.'],
    FindTargetFilter: ['만나고 싶은 사람 고르기', '성별, 나이, 거리로 골라 보세요.'],
    FreeWink: ['먼저 인사하기', '마음에 드는 사람에게 캔 없이 인사해요.'],
    MatchRecord: ['다시 찾는 인연', '모든 매칭 기록을 보고 메시지를 보내요.'],
    MoveLocation: ['다른 곳에서 만나기', '지도에서 장소를 고르고 그곳 사람들과 매칭돼요.'],
    SeeFriendPic: ['친구 사진을 또렷하게', '친구의 사진이 더 이상 흐릿하지 않아요.'],
    NearBy: ['가까이 있는 사람', '커피 한잔할 수 있는 사람을 찾아보세요.'],
    UnlockChatRoomFromTextPair: ['계속 이어지는 대화', '텍스트 매칭이 끝나도 채팅방이 남아요.'],
    AlreadyRead: ['읽음 확인', '메시지를 읽었는지 알 수 있어요.'],
    IncludeVip: ['Orlem 아우릭스의 모든 것', '아우릭스의 모든 기능에, 요금제마다 캔도 드려요.'],

    default: ['캔으로 더 즐겁게', '선물을 보내고 호스트에게 전화해요.'],
    fast_pass: ['줄 서지 않기', '부스트로 더 빨리 상대를 만나요.'],
    unlock_forum: ['포럼에서 함께하기', '캔으로 작성자의 전용 글을 열어 보세요.'],
    unlock_profile: ['더 알아보기', '캔으로 상대의 사진을 열어 보세요.'],
    match_ticket: ['오늘 더 많은 만남', '캔을 인사와 매칭 횟수로 바꿔요.'],
    hello: ['새로운 사람에게 인사하기', '상대의 채팅에 인사가 보여요.'],
  },
  bundle: { boosts: '번의 빠른 매칭', filters: '번의 필터', badges: '배지 하나를 무작위로' },
  onward: '계속',
  trial: '무료 체험',
  popular: '가장 인기',
  allPlans: '모든 요금제 보기',
  upgrade: '업그레이드',
  upgradeHint: '멤버십 회원은 캔 없이 매칭돼요.',
  memberships: '멤버십 보기',
  waves: '인사 받기',

  introduction: {
    purchase_desc: '{0} 남음',
    title: '첫 달 할인',
    original_price: '월 {0}',
    price_hint: '첫 달',
    iap_hint: '이후 해지할 때까지 월 {0}이 결제돼요.',
    cta: '첫 달 시작하기',
    privilege: [
      '맨 앞에서 매칭',
      '접속 중인 누구에게나 전화',
      '캔 없이 인사',
      '만나고 싶은 사람 고르기',
    ],
  },
  sale: {
    purchase_desc: '무료 체험 종료까지 {0}',
    quota_desc: '{0}개 남음',
    star: ['7일 무료 통화', 'Orlem 켈트로'],
    match: ['7일 무료 빠른 매칭', 'Orlem 부스트'],
  },
};

export type PageName = keyof typeof english.pages;

/** The words of paywalls before the price. */
export const paywallWords = (reader: Reader): Texts<typeof english> =>
  wordsFor<Texts<typeof english>>(reader, { en: english, zh: chinese, ko: korean });
