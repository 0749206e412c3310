import type { Game } from './Games';

/** The small games that members play for cans. */
export const games: readonly Game[] = [
  {
    id: 1,
    script: 'stars',
    emoji: 'glowing-star',
    name: { en: 'Star Catcher', zh: '接星星', ko: '별 잡기' },
    hint: {
      en: 'Move the cat with your thumb and catch the stars. Alarm clocks wake it up!',
      zh: '用拇指移動貓咪接住星星，小心別被鬧鐘吵醒！',
      ko: '엄지로 고양이를 움직여 별을 잡으세요. 알람 시계에 잠이 깨지 않게 조심하세요!',
    },
    price: 10,
    pace: 6,
    most: 160,
  },
  {
    id: 2,
    script: 'roofs',
    emoji: 'black-cat',
    name: { en: 'Roof Hop', zh: '屋頂散步', ko: '지붕 산책' },
    hint: {
      en: 'Tap to jump, and once more in the air. Every roof counts, every fish counts twice.',
      zh: '點一下跳躍，空中可以再跳一次。每個屋頂一分，每條魚兩分。',
      ko: '탭하면 점프, 공중에서 한 번 더 뛸 수 있어요. 지붕은 1점, 물고기는 2점이에요.',
    },
    price: 10,
    pace: 6,
    most: 2000,
  },
  {
    id: 3,
    script: 'pairs',
    emoji: 'yarn',
    name: { en: 'Night Pairs', zh: '夜貓配對', ko: '짝 맞추기' },
    hint: {
      en: 'Find all pairs. The fewer cards you turn, the more points you keep.',
      zh: '找出所有成對的牌，翻得越少，分數越高。',
      ko: '짝이 맞는 카드를 모두 찾으세요. 적게 뒤집을수록 점수가 높아요.',
    },
    price: 10,
    pace: 20,
    most: 120,
  },
];
