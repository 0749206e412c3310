import { glyphs } from '../../assets/glyphs';

export const fontFamily = 'orlem_icon';

/** Glyphs have consecutive code points in the font's private range. */
export const firstGlyph = 0xe900;

export type GlyphName = keyof typeof glyphs;

/** Each glyph's code point in the icon font. */
export const IconSelection = Object.fromEntries(
  Object.keys(glyphs).map((name, place) => [name, firstGlyph + place]),
) as Readonly<Record<GlyphName, number>>;

/** The service also names glyphs, and may know some that this version lacks. */
export const isGlyph = (name = ''): name is GlyphName => Object.hasOwn(IconSelection, name);
