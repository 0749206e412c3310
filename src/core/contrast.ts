type Rgb = readonly [red: number, green: number, blue: number];

/** Reads "white", "#RRGGBB", "rgb(…)" and "rgba(…)". */
function read(colour: string): { rgb: Rgb; opacity: number } {
  const parts = colour.startsWith('#')
    ? [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
    : (colour.match(/[\d.]+/g) ?? []).map(Number);
  const [red = 255, green = 255, blue = 255, opacity = 1] = parts;
  return { rgb: [red, green, blue], opacity };
}

/** How light a colour looks, from 0 to 1. */
function luminance(rgb: Rgb): number {
  const [red, green, blue] = rgb.map((part) => {
    const share = part / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** From 1, where nothing can be read, to 21. The ground must be solid; words may let it shine through. */
export function contrast(words: string, ground: string): number {
  const below = read(ground).rgb;
  const { rgb, opacity } = read(words);
  const [red, green, blue] = rgb;
  const over = (part: number, at: 0 | 1 | 2) => part * opacity + below[at] * (1 - opacity);
  const [dark = 0, light = 0] = [
    luminance([over(red, 0), over(green, 1), over(blue, 2)]),
    luminance(below),
  ].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
}

/** Words have at least this much against their ground. */
export const READABLE = 4.5;

const shades = new Map<string, string>();

/** The colour itself, or the nearest darker shade on which white words can be read. Many ask at every draw. */
export function underWhite(colour: string): string {
  const known = shades.get(colour);
  if (known !== undefined) return known;
  const { rgb, opacity } = read(colour);
  let shade = colour;
  for (let light = 0.98; opacity === 1 && contrast('white', shade) < READABLE; light -= 0.02)
    shade = `rgb(${rgb.map((part) => Math.floor(part * light)).join(', ')})`;
  shades.set(colour, shade);
  return shade;
}

/** A gradient's colours, each dark enough for white text. */
export const allUnderWhite = <T extends readonly [string, ...string[]]>(colours: T) =>
  colours.map(underWhite) as unknown as T;
