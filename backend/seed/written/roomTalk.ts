/** The lines of guests in live rooms, by language. */
export const roomTalk: Record<number, readonly string[]> = {
  1: [
    'Hello everyone! First time here',
    'What a lovely voice',
    'I could listen to this all night',
    'Greetings from Lisbon 🌙',
    'Haha, same here',
    'Will you be live tomorrow, too?',
    'This made my evening ❤️',
  ],
  2: [
    '大家晚安！第一次來',
    '聲音好好聽',
    '可以聽一整晚',
    '台南報到 🌙',
    '哈哈我也是',
    '明天也會開播嗎？',
    '今天的療癒時間 ❤️',
  ],
  6: [
    'こんばんは！はじめまして',
    '素敵な声ですね',
    'ずっと聞いていられます',
    '大阪から聞いてます 🌙',
    'わかります、笑',
    '明日も配信しますか？',
    '癒やされました ❤️',
  ],
  10: [
    '안녕하세요! 처음 왔어요',
    '목소리 정말 좋네요',
    '밤새 들을 수 있겠어요',
    '부산에서 듣고 있어요 🌙',
    'ㅋㅋㅋ 저도요',
    '내일도 방송하시나요?',
    '덕분에 힐링했어요 ❤️',
  ],
};
