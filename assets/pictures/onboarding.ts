/*
 * Draws the pictures for permissions, verification, login and the backgrounds around them. Most
 * are put together from ready signs, cats and backdrops; `signature` and `pose` cover the forms
 * that are repeated. `stars` scatters a sky by calculation instead of chance, so a picture comes
 * out the same each time it is drawn. It stands below the table that calls it during loading,
 * which works because a function declaration is available from the start; as a constant it would
 * fail there.
 */
import { cat } from '../../tools/pictures/cat';
import { mark } from '../../tools/pictures/mark';
import { girl, person } from '../../tools/pictures/person';
import { glow, gradient, picture } from '../../tools/pictures/picture';
import { backdrop, scene } from '../../tools/pictures/scenes';
import { art, at, box, disc, path, stroke } from '../../tools/pictures/shapes';
import { text } from '../../tools/pictures/text';
import { heart, spark } from '../../tools/pictures/things';

/** The name, with the mark as its first letter. */
const signature = (scale: number) =>
  at(-55 * scale, 0, mark(36, 'white', 'white'), { scale }) +
  at(-34 * scale, 0, text('rlem', { size: 50, align: 'start' }), { scale });

/** A member in front of the camera, with the hand sign that is to be copied. */
const pose = (sign: string) =>
  backdrop(
    240,
    240,
    { colours: ['#8FB4F5', '#4A4FA8'], from: [0, 0], corner: 24 },
    at(-14, 22, person(girl), {
      scale: 1.5,
    }),
    at(76, 44, art(sign, 74)),
    stroke('M-104-84V-104H-84M104-84V-104H84M-104 84V104H-84M104 84V104H84', 4, 'white', 0.9),
  );

/**
 * The small logo is the large one at half scale in half the size, 76 by 28 against 152 by 56. The
 * circles of `image_match_bg` take turns between two colours and fade from 0.34 to 0.13. In
 * `bg_night_match` the hill is painted after the stars and covers the lowest of them. The hearts
 * of `bg_daily_picks` vary size, opacity and tilt in cycles of 4, 3 and 5, which only line up
 * again after 60, far beyond the 16 drawn.
 */
export const onboarding = {
  permissionNotification: scene(240, 'violet', art('bell', 58)),
  permissionMicrophone: scene(240, 'ember', art('studio-microphone', 60)),
  permissionLocation: scene(
    240,
    'sea',
    art('world-map', 52) + at(4, -14, art('round-pushpin', 34)),
  ),
  permissionATT: scene(
    240,
    'blue',
    at(0, 2, cat('happy'), { scale: 0.7 }) + at(26, 24, art('shield', 30)),
  ),

  verifyEmail: scene(160, 'blue', art('graduation-cap', 60)),
  verifyArrowDown: picture(
    48,
    96,
    stroke('M0-40V36M-14 22L0 37L14 22', 6, gradient(['#2F6DF000', '#8CCBFF'], [0, 0, 0, 1])),
  ),
  img_verify_a: pose('victory-hand'),
  img_verify_b: pose('thumbs-up'),
  img_verify_c: pose('ok-hand'),
  img_verify_call: picture(
    266,
    136,
    box(266, 136, 16, '#212330'),
    at(-76, 4, art('mobile-phone', 84)),
    stroke('M-30-14A20 20 0 0 1-30 18M-18-24A34 34 0 0 1-18 28', 4, 'ember'),
    at(
      60,
      -4,
      box(116, 52, 14, 'white') +
        path('M-40 20L-56 40L-20 24Z', 'white') +
        text('••• 2 8 6', { size: 22, colour: '#2C2838' }),
    ),
  ),
  img_korea_phone_hint: backdrop(
    375,
    812,
    { colours: ['#2F6DF0', '#1B1F4A'], from: [0, -0.08], direction: [0, 0, 0, 1] },
    at(0, -70, art('mobile-phone', 220)),
    at(0, 110, text('휴대폰 번호로', { size: 30, language: 'kr' })),
    at(0, 152, text('바로 시작할 수 있어요', { size: 30, language: 'kr' })),
    at(0, 216, text('화면을 눌러 계속하기', { size: 17, language: 'kr', colour: '#C9D8FF' })),
  ),

  img_login_tw_white: picture(152, 56, signature(1)),
  img_logo_white: picture(76, 28, signature(0.5)),
  img_login_cats: picture(
    300,
    130,
    at(-72, 12, cat('happy'), { scale: 1.15 }),
    at(72, 12, cat('wink', { fur: 'slate' }), { scale: 1.15 }),
    at(0, -40, heart(30, 'rose')),
    at(-20, -54, spark(10)),
  ),
  register_background_space: picture(
    375,
    560,
    ...stars(36, 375, 560),
    at(
      112,
      -170,
      disc(46, 'violet') +
        `<ellipse rx="74" ry="16" transform="rotate(-18)" fill="none" stroke="url(#gold)" stroke-width="5" opacity=".8"/>`,
      { opacity: 0.85 },
    ),
    at(-128, 20, disc(18, 'ember'), { opacity: 0.7 }),
    at(130, 150, disc(9, 'sea'), { opacity: 0.8 }),
  ),
  image_match_bg: picture(
    375,
    560,
    ...stars(26, 375, 560),
    at(0, 60, disc(270, glow('#F0476C2E', '#6F47E218', '#6F47E200'))),
    ...[90, 140, 200, 270].map((r, i) =>
      at(
        0,
        60,
        `<circle r="${r}" fill="none" stroke="${i % 2 ? '#9B6BFF' : '#FF8A6A'}" stroke-width="1.5" opacity="${0.34 - i * 0.07}"/>`,
      ),
    ),
    at(-64, -3, disc(5, 'ember')),
    at(140, 60, disc(6, 'violet')),
    at(-120, 220, disc(4, 'gold')),
  ),
  bg_night_match: backdrop(
    355,
    296,
    {
      colours: ['#262052', '#5A3A7E', '#C46A6E'],
      from: [0.28, -0.28],
      corner: 16,
      direction: [0, 0, 0, 1],
    },
    ...stars(24, 355, 220, -40),
    at(98, -82, disc(26, 'cream')),
    path('M-178 148V96Q-120 60-60 92T70 84T178 100V148Z', '#1B1730'),
    at(-66, 66, cat('asleep'), { scale: 0.62 }),
    at(-18, 18, art('zzz', 28)),
  ),
  bg_daily_picks: picture(
    375,
    640,
    ...Array.from({ length: 16 }, (_, i) =>
      at(
        Math.cos(i * 2.6) * (110 + (i % 4) * 18),
        -300 + i * 40,
        heart(18 + (i % 4) * 11, 'white'),
        {
          opacity: 0.1 + (i % 3) * 0.05,
          turn: (i % 5) * 12 - 24,
        },
      ),
    ),
  ),
};

/** The same sky each time, without a pattern that one could see. */
export function stars(count: number, width: number, height: number, shift = 0) {
  // Gives a number between -0.5 and 0.5 that depends on the seed alone. The remainder keeps its
  // sign in JavaScript: -2.75 % 1 is -0.75, halved -0.375. That spreads the stars to both sides of
  // the middle without a further step.
  const somewhere = (seed: number) => ((Math.sin(seed * 127.1) * 43_758.5) % 1) / 2;
  // Places depend on the index, not on `count`, so raising the count adds stars and leaves the
  // earlier ones where they are.
  return Array.from({ length: count }, (_, i) => {
    // Seeds begin at 1 because 0 would give exactly the middle. The factor 0.96 keeps the centres
    // off the edge: a width of 375 reaches 180 to either side.
    const x = somewhere(i + 1) * width * 0.96;
    // Seeds from 91 keep y apart from x as long as there are at most 90 stars. The shift is added
    // after scaling: a height of 220 with -40 runs from about -146 to 66.
    const y = somewhere(i + 91) * height * 0.96 + shift;
    // Every fifth is a spark of 9, 12 or 15, the others are dots with a radius of 0.8, 1.3 or 1.8.
    // Of 22 stars, 5 are sparks.
    return i % 5 === 0
      ? at(x, y, spark(9 + (i % 3) * 3, 'white', 0.8))
      : at(x, y, disc(0.8 + (i % 3) * 0.5, 'white', 0.55));
  });
}
