import { session } from '@/core/session/state';

/** The sizes of badges, by the names that callers use. */
export const Size = {
  XLarge: 'xlarge',
  Large: 'large',
  XMiddle: 'xmiddle',
  XLMiddle: 'xlmiddle',
  Middle: 'middle',
  Small: 'small',
  XSmall: 'xsmall',
} as const;

interface BadgeSize {
  height?: number;
  /** The picture's side length; by default it keeps its own size. */
  picture?: number;
  text?: { fontSize: number; lineHeight: number };
}

/** The text on badges. The shadow keeps it readable on light colours. */
export const badgeText = {
  color: 'white',
  fontWeight: '700',
  textShadowColor: 'rgba(0,0,0,0.4)',
  textShadowRadius: 2,
} as const;

const text = (fontSize: number, lineHeight: number) => ({ fontSize, lineHeight });

const sizes: Partial<Record<string, BadgeSize>> = {
  xlarge: { height: 32, text: text(18, 24) },
  large: { height: 24, picture: 16, text: text(12, 16) },
  middle: { height: 20, picture: 16, text: text(12, 16) },
  small: { height: 16, picture: 12, text: text(10, 16) },
  xsmall: { height: 15, picture: 12, text: text(10, 16) },
};

/** With any other size the content decides. */
export const sizeOf = (size: string): BadgeSize => sizes[size] ?? {};

const liveSizes = {
  S: { height: 16, picture: 12, text: text(10, 16), number: text(10, 16) },
  M: { height: 20, picture: 14, text: text(12, 18), number: text(12, 18) },
  L: { height: 24, picture: 16, text: text(14, 24), number: text(14, 20) },
};

/** In live rooms badges follow the font size that the member has chosen there. */
export const liveSize = () => liveSizes[session.radioRoomFontSize];
