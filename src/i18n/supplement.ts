/**
 * Texts that stand outside the language tables, by key and language.
 * A language without one reads English. An empty text is a piece its sentence does without.
 */
export const supplement = {
  accepted: { en: 'Accepted', zh: '已接受', ko: '수락됨' },
  approveTerms3: { en: '', ko: '에 동의하고 계속하기' },
  approveTerms5: {
    en: 'By logging in, you agree to our',
    zh: '登入即表示你同意我們的',
    ko: '로그인하면',
  },
  approveTerms6: { en: 'Terms & Conditions', zh: '服務條款', ko: '이용약관' },
  approveTerms7: { en: '', ko: '에 동의하게 돼요.' },
  attackMonster: {
    en: 'Tap the monster to attack',
    zh: '點怪獸就能攻擊',
    ko: '몬스터를 눌러 공격하세요',
  },
  back: { en: 'Back', zh: '返回', ko: '뒤로' },
  birthday_hint: { en: 'Select your birthday', zh: '選擇你的生日', ko: '생일을 선택해 주세요' },
  bulletComment: { en: 'Bullet comment', zh: '彈幕', ko: '탄막 댓글' },
  clipNotSent: {
    en: 'Your recording could not be sent',
    zh: '錄音無法傳送',
    ko: '녹음을 보내지 못했어요',
  },
  cameraMissing: {
    en: 'Your camera could not be started. The room goes on with your voice.',
    zh: '無法開啟相機，直播會以語音繼續。',
    ko: '카메라를 켤 수 없어 음성으로 방송을 이어갑니다.',
  },
  comma: { en: ', ', zh: '，' },
  createFamilyNameTitle: { en: 'Clan Name', zh: '家族名稱', ko: '클랜 이름' },
  decorationNotSaved: {
    en: 'Your choice could not be saved. Please check your connection and try again.',
    zh: '無法儲存你的選擇，請檢查網路後再試一次。',
    ko: '선택을 저장하지 못했어요. 연결을 확인하고 다시 시도해 주세요.',
  },
  decorationSample: {
    en: 'Good evening, everyone! 💖',
    zh: '大家晚安！💖',
    ko: '여러분, 좋은 저녁이에요! 💖',
  },
  enlargeField: { en: 'Larger field', zh: '放大輸入框', ko: '입력창 늘리기' },
  forAShortTime: { en: 'For a short time', zh: '限時' },
  monsterChest: { en: 'Monster treasure chest', zh: '怪獸寶箱', ko: '몬스터 보물 상자' },
  more: { en: 'More', zh: '更多', ko: '더보기' },
  OLStartAngelDialog_enabledVideoCall: { en: 'Video Call', zh: '視訊通話', ko: '영상통화' },
  onlyVideo: { en: 'Only the video', zh: '只看影像', ko: '영상만 보기' },
  pending: { en: 'Pending', zh: '等待回覆', ko: '대기 중' },
  minimizeRoom: { en: 'Minimize', zh: '縮小', ko: '최소화' },
  moreAboutEvent: { en: 'About this event', zh: '活動說明', ko: '이벤트 안내' },
  newestMessages: { en: 'Newest messages', zh: '最新訊息', ko: '최신 메시지' },
  permissionLocationDesc: {
    en: 'See how far away people are and meet someone nearby.',
    zh: '看看彼此的距離，認識附近的人。',
    ko: '서로의 거리를 확인하고 가까운 사람을 만나보세요.',
  },
  permissionMicDesc: {
    en: 'Your voice is how people get to know you here.',
    zh: '在這裡，大家用聲音認識你。',
    ko: '여기서는 목소리로 서로를 알아가요.',
  },
  permissionNotificationDesc: {
    en: 'Know right away when someone calls or writes to you.',
    zh: '有人來電或傳訊息時，馬上就知道。',
    ko: '전화나 메시지가 오면 바로 알 수 있어요.',
  },
  picture: { en: 'Picture', zh: '圖片', ko: '사진' },
  pictureTooLarge: {
    en: 'This picture is too large to be sent.',
    zh: '圖片太大，無法傳送。',
    ko: '사진이 너무 커서 보낼 수 없어요.',
  },
  RecommandPanel_recommandLocation: {
    en: 'Recommended Locations',
    zh: '推薦地點',
    ko: '추천 위치',
  },
  privatePostCollection: { en: 'Private posts', zh: '私密貼文匯集' },
  recordingFailed: {
    en: 'The recording has failed. Please try again.',
    zh: '錄音失敗，請再試一次。',
    ko: '녹음에 실패했어요. 다시 시도해 주세요.',
  },
  redeemedCodeBlank: {
    en: 'A code has no blanks in it.',
    zh: '不得輸入空白',
    ko: '코드에는 빈칸을 넣을 수 없어요.',
  },
  reportSuccessDesc: {
    en: 'Thank you for helping to keep Orlem a friendly place.',
    zh: '謝謝你和我們一起維護友善的交友環境。',
    ko: '더 좋은 만남의 공간을 함께 만들어 주셔서 고마워요.',
  },
  seats: { en: 'On the microphones', zh: '麥位', ko: '마이크 자리' },
  sendMessage: { en: 'Send', zh: '傳送', ko: '보내기' },
  showPassword: {
    en: 'Hold to show the password',
    zh: '按住以顯示密碼',
    ko: '누르고 있으면 비밀번호가 보여요',
  },
  shrinkField: { en: 'Smaller field', zh: '縮小輸入框', ko: '입력창 줄이기' },
  stickers: { en: 'Stickers', zh: '貼圖', ko: '스티커' },
  streamer_sticker: { en: 'Room Stickers', zh: '直播間貼紙', ko: '방 스티커' },
} satisfies Record<string, { en: string; [language: string]: string }>;
