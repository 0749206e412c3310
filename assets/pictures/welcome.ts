/*
 * Draws seven round portraits for the welcome screen and the signs of two sign-in services. Two of
 * the portraits vary people who are known elsewhere, with another ground or with glasses, and the
 * other five are described in full here. The coloured sign is made of four paths on a grid of 48
 * with its origin in the corner. Scaled by 20 / 48 and moved by -10 both ways, it becomes 20 wide
 * and lies centred in its square of 24.
 */
import { boy, girl, type Person, roundPortrait } from '../../tools/pictures/person';
import { square } from '../../tools/pictures/picture';
import { at, glyph, path } from '../../tools/pictures/shapes';

/**
 * The radius is half the side, 56 of 112, so the circle touches all four edges; a change of one
 * needs a change of the other.
 */
const portrait = (who: Person) => square(112, roundPortrait(who, 56));

/** Whom a stranger meets before signing in, and the signs of those who vouch for members. */
export const welcome = {
  img_welcome_1: portrait({ ...girl, ground: ['#FFB27A', '#F0476C'] }),
  img_welcome_2: portrait({
    hair: '#3A2418',
    skin: '#C98A5E',
    shirt: '#FFF3E0',
    cut: 'short',
    beard: true,
    ground: ['#7FE7DC', '#168FA6'],
  }),
  img_welcome_3: portrait({
    hair: '#2B1A1E',
    skin: '#8D5A3F',
    shirt: '#FFE49B',
    cut: 'curls',
    ground: ['#FFE49B', '#F0982E'],
  }),
  img_welcome_4: portrait({
    hair: '#3B2F78',
    skin: '#E8B48E',
    shirt: '#F3D7FF',
    cut: 'scarf',
    ground: ['#C3A3FF', '#6F47E2'],
  }),
  img_welcome_5: portrait({ ...boy, glasses: true }),
  img_welcome_6: portrait({
    hair: '#D9D3DE',
    skin: '#FFDCC4',
    shirt: '#FFF1E8',
    cut: 'bun',
    glasses: true,
    ground: ['#FFA3C7', '#E23F83'],
  }),
  img_welcome_7: portrait({
    hair: '#E08A4A',
    skin: '#FFE0CC',
    shirt: '#EAFBEF',
    cut: 'bob',
    ground: ['#A0EBAE', '#1FA874'],
  }),

  icon_google: square(
    24,
    at(
      -10,
      -10,
      path(
        'M24 9.5c3.54 0 6.71 1.22 9.21 3.6l6.85-6.85C35.9 2.38 30.47 0 24 0 14.62 0 6.51 5.38 2.56 13.22l7.98 6.19C12.43 13.72 17.74 9.5 24 9.5z',
        '#EA4335',
      ) +
        path(
          'M46.98 24.55c0-1.57-.15-3.09-.38-4.55H24v9.02h12.94c-.58 2.96-2.26 5.48-4.78 7.18l7.73 6c4.51-4.18 7.09-10.36 7.09-17.65z',
          '#4285F4',
        ) +
        path(
          'M10.53 28.59c-.48-1.45-.76-2.99-.76-4.59s.27-3.14.76-4.59l-7.98-6.19C.92 16.46 0 20.12 0 24c0 3.88.92 7.54 2.56 10.78l7.97-6.19z',
          '#FBBC05',
        ) +
        path(
          'M24 48c6.48 0 11.93-2.13 15.89-5.81l-7.73-6c-2.15 1.45-4.92 2.3-8.16 2.3-6.26 0-11.57-4.22-13.47-9.91l-7.98 6.19C6.51 42.62 14.62 48 24 48z',
          '#34A853',
        ),
      { scale: 20 / 48 },
    ),
  ),
  icon_apple: square(24, glyph('apple-logo-fill', 24, '#1B1620')),
};
