import { type Reader, wordsFor } from '../world/words';

/** Something to read while a partner is sought: the first line at once, the others in turn. */
const hints = {
  en: [
    'Somebody is about to hear your voice.',
    'Say your name, not your job.',
    'Ask what they listened to last.',
    'A laugh is a good answer.',
    'A little silence is fine, too.',
  ],
  zh: [
    '有人就要聽見你的聲音了。',
    '先說名字，工作晚點再聊。',
    '問問對方最近在聽什麼歌。',
    '笑一笑，也是很好的回答。',
    '偶爾安靜一下也沒關係。',
  ],
  ko: [
    '곧 누군가 회원님의 목소리를 듣게 돼요.',
    '직업보다 이름을 먼저 말해 보세요.',
    '요즘 무슨 노래를 듣는지 물어보세요.',
    '웃음도 좋은 대답이에요.',
    '잠깐의 침묵도 괜찮아요.',
  ],
};

export function waitingHints(reader: Reader) {
  const [first_hint, ...others] = wordsFor(reader, hints);
  return { first_hint, hints: others };
}
