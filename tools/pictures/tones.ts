/** The colours of all pictures: each tone runs from its lit side to its shaded side. */
export const tones = {
  ember: ['#FFB27A', '#F0476C'],
  gold: ['#FFE49B', '#F0982E'],
  rose: ['#FFA3C7', '#E23F83'],
  violet: ['#C3A3FF', '#6F47E2'],
  blue: ['#8CCBFF', '#2F6DF0'],
  sea: ['#7FE7DC', '#168FA6'],
  mint: ['#A0EBAE', '#1FA874'],
  silver: ['#F6F7FB', '#A2A8BC'],
  bronze: ['#F5CDA4', '#AD6A3E'],
  slate: ['#6A6E86', '#363949'],
  cream: ['#FFF6EC', '#FFD3AE'],
} as const;

export type Tone = keyof typeof tones;

/** Something to paint with: a tone, a plain colour, or a gradient of one's own. */
export type Paint = Tone | 'white' | `#${string}` | `url(${string}` | 'none';

export const paint = (colour: Paint) => (colour in tones ? `url(#${colour})` : colour);

/** Light falls from above, a little from the side; every tone is lit the same way. */
export const toneDefinitions = Object.entries(tones)
  .map(([name, [lit, shaded]]) => linear(name, [lit, shaded]))
  .join('');

export function linear(id: string, colours: readonly string[], direction = [0.15, 0, 0.75, 1]) {
  const [x1, y1, x2, y2] = direction;
  const stops = colours.map((colour, i) => stop(i / (colours.length - 1 || 1), colour)).join('');
  return `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops}</linearGradient>`;
}

export function radial(id: string, colours: readonly string[]) {
  const stops = colours.map((colour, i) => stop(i / (colours.length - 1), colour)).join('');
  return `<radialGradient id="${id}">${stops}</radialGradient>`;
}

/** Colours may end in their opacity: `#RRGGBBAA`. */
function stop(offset: number, colour: string) {
  const opacity = colour.length === 9 ? Number.parseInt(colour.slice(7), 16) / 255 : 1;
  return `<stop offset="${offset}" stop-color="${colour.slice(0, 7)}" stop-opacity="${opacity}"/>`;
}
