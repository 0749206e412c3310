import type { FaceFilterChange } from './types';

type Colour = readonly [red: number, green: number, blue: number];

/** The effect of a filter on all colours. */
interface Tone {
  saturation: number;
  contrast: number;
  /** The brightness of each colour. */
  gain: Colour;
  /** Brightens the shadows. */
  lift: Colour;
}

const tone = (saturation: number, contrast: number, gain: Colour, lift: Colour = [0, 0, 0]) => ({
  saturation,
  contrast,
  gain,
  lift,
});

const plain = tone(1, 1, [1, 1, 1]);

const tones: Readonly<Record<string, Tone>> = {
  ziran1: tone(1.08, 1.02, [1.03, 1.02, 1]),
  zhiganhui1: tone(0.55, 1.12, [0.98, 1, 1.03]),
  mitao1: tone(1.1, 0.96, [1.08, 0.99, 1], [0.04, 0.01, 0.02]),
  bailiang1: tone(1, 0.96, [1.1, 1.1, 1.12], [0.03, 0.03, 0.03]),
  fennen1: tone(0.9, 0.92, [1.06, 0.97, 1.02], [0.07, 0.03, 0.06]),
  lengsediao1: tone(0.92, 1.04, [0.93, 1, 1.12]),
  nuansediao1: tone(1.06, 1.02, [1.1, 1.02, 0.9]),
  gexing1: tone(1.3, 1.16, [1.08, 0.98, 0.88], [0.03, 0, 0.05]),
  xiaoqingxin1: tone(0.95, 0.94, [0.99, 1.07, 1.04], [0.02, 0.05, 0.04]),
  heibai1: tone(0, 1.08, [1, 1, 1]),
};

const FILTER = 'FUModuleTypeFilter';

/** The skin settings that need no detection of eyes and mouth, with their maximum values. */
const skin: Readonly<Record<string, readonly [name: string, greatest: number]>> = {
  FUBeautySkinItemFineSmooth: ['smoothness', 6],
  FUBeautySkinItemWhiten: ['whiteness', 1],
  FUBeautySkinItemRuddy: ['redness', 1],
  FUBeautySkinItemSharpen: ['sharpness', 1],
};

/** The settings of the drawing, by name. */
export type Look = Readonly<Record<string, number | Colour>>;

/** The default. */
export const natural: Look = {
  smoothness: 1,
  whiteness: 0,
  redness: 0,
  sharpness: 0,
  ...plain,
  strength: 0,
};

export function changedLook(look: Look, { module, key, value }: FaceFilterChange): Look {
  if (module === FILTER) {
    const chosen = tones[key];
    return { ...look, ...(chosen ?? plain), strength: chosen ? value : 0 };
  }
  const [name, greatest = 1] = skin[key] ?? [];
  return name ? { ...look, [name]: value / greatest } : look;
}
