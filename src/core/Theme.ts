import { modelId } from '@/platform/device';
import { isIOS } from '@/platform/os';
import { windowSize } from '@/platform/window';

/** iPhones with an island in place of the notch. */
const ISLAND_MODELS = [
  'iPhone15,2',
  'iPhone15,3',
  'iPhone15,4',
  'iPhone15,5',
  'iPhone16,1',
  'iPhone16,2',
  'iPhone17,1',
  'iPhone17,2',
  'iPhone17,3',
  'iPhone17,4',
];

export const { width: ww, height: hh } = windowSize();
const notched = isIOS && hh >= 812 && hh < 1000;

export const isIphoneX = () => notched;
export const isIphone5S = () => isIOS && hh === 568;
export const isSmallScreen = () => ww < 375 || hh < 568;
export const PaddingBottom = notched ? 42 : isIOS ? 8 : 24;

/** What bars and buttons at the edges leave free for notch and home indicator. */
const bar = notched ? 84 : 50;

const night = 'rgb(10, 10, 12)';

const theme = {
  scene: { backgroundColor: 'rgb(10,10,12)' },
  tabBar: { background: { backgroundColor: night, height: bar, paddingBottom: notched ? 34 : 0 } },
  liveStream: { top: ISLAND_MODELS.includes(modelId()) ? 72 : notched ? 60 : 32 },

  olBlue: '#0090ff',
  olNight: '#0A0A0C',
  olRed: '#EE1060',
  olGreen: '#0FCC8A',
  olDarkGrey: '#212330',
  linkBlue: '#4795E5',
  olPink: '#FF599D',
  /** Of hearts and likes. */
  heart: '#FF64A7',
  /** Grounds for white words, which the bright colours are too light for. */
  solid: { blue: '#0074E2', green: '#10883C', red: '#E40F5C', violet: '#8B57D9' },

  /**
   * The three looks of the button to press next, one of them a screen: `start` begins a conversation, `onward` leads on
   * through a page, `answer` belongs to dialogs and forms.
   */
  button: {
    start: { ground: ['#FFF1DC', '#FFC08F', '#FF9A78'], ink: '#2A1016' },
    onward: { ground: ['#7B39FB', '#1B6FEA', '#0074E2'], ink: 'white' },
    answer: { ground: ['#0074E2'], ink: 'white' },
  },

  /** The one scale of distances, type and corners; new screens take their measures from here. */
  space: { xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 },
  type: { caption: 12, small: 14, body: 16, title: 18, large: 22, display: 28 },
  radius: { s: 8, m: 12, l: 16, xl: 24, round: 999 },
  /**
   * Surfaces from the ground upwards, and the texts on them. `fill` lies on any of them: quiet buttons,
   * fields, pressed rows. `veil` dims what lies under a dialog.
   */
  surface: {
    ground: night,
    raised: '#18171B',
    high: '#252329',
    fill: 'rgba(255,248,240,0.09)',
    line: 'rgba(255,248,240,0.1)',
    veil: 'rgba(0,0,0,0.5)',
  },
  text: {
    strong: 'white',
    normal: 'rgba(255,250,245,0.86)',
    quiet: 'rgba(255,250,245,0.62)',
    /** Not yet chosen, not available. */
    faint: 'rgba(255,250,245,0.3)',
    /** For what can't be taken back; `olRed` itself is too dark to be read on a dark surface. */
    danger: '#FF6B98',
  },
  /** How long a movement takes, in milliseconds: an answer to a finger, and something that comes or goes. */
  motion: { quick: 140, calm: 240 },
  /** No touch target is smaller. */
  touch: 44,
} as const;

type Theme = typeof theme;
export const getTheme = (): Theme => theme;
