/**
 * Supplies fixed texts in several languages, keyed by database path. Each greeting in `welcome` is
 * written once and picked up by the intro entry of its language; the entry without a language
 * suffix takes the Chinese one. Language keys differ between nodes, `tw` and `kr` in one, `zh` and
 * `ja` in another.
 */
const welcome = {
  en: 'Welcome to the live room! Be kind to each other and enjoy the voices tonight ✨',
  zh: '歡迎來到直播間！請友善聊天，一起享受今晚的聲音 ✨',
  ko: '라이브 방에 오신 걸 환영해요! 서로 배려하며 오늘 밤의 목소리를 즐겨 보세요 ✨',
  ja: 'ライブルームへようこそ！みんなで楽しくお話ししましょう ✨',
  th: 'ยินดีต้อนรับสู่ห้องไลฟ์ มาคุยกันอย่างเป็นมิตรนะ ✨',
};

/** The service's own entries in every live room. */
export const sharedNodes = {
  'radio_config/video_streaming_announcement': {
    en: 'Be kind in front of the camera. Whoever shows what is not allowed here loses the room.',
    tw: '鏡頭前也請保持友善。播出不當內容，直播間將被關閉。',
    kr: '카메라 앞에서도 서로 배려해 주세요. 부적절한 내용을 보여 주면 방이 닫혀요.',
  },
  radio_intro_message: {
    default: welcome.zh,
    announcement: '請勿分享個人資料。',
  },
  radio_intro_message_en: { default: welcome.en },
  radio_intro_message_jp: { default: welcome.ja },
  radio_intro_message_kr: { default: welcome.ko },
  radio_intro_message_th: { default: welcome.th },
  radio_icebreakers_v2: {
    zh: ['今天過得如何？', '唱首歌吧！', '你的聲音好好聽'],
    ja: ['今日はどうだった？', '一曲お願いします！', '声が素敵ですね'],
  },
};
