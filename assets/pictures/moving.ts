/*
 * Draws pictures that move, each as a function from a time within one round to the shapes of that
 * moment. The helpers turn this time into a height, a radius or a strength, and `moving` receives
 * the function with the picture's size. Most loops close because their motion ends where it began
 * or has faded out by then.
 */
import { cat } from '../../tools/pictures/cat';
import { mark } from '../../tools/pictures/mark';
import { moving } from '../../tools/pictures/picture';
import { at, box, ring, stroke } from '../../tools/pictures/shapes';
import { text } from '../../tools/pictures/text';
import { heart, spark } from '../../tools/pictures/things';
import type { Paint } from '../../tools/pictures/tones';

/** Goes from 0 to 1 and back within one round, softly. */
const swing = (time: number, shift = 0) => (1 - Math.cos((time + shift) * 2 * Math.PI)) / 2;

/** Bars that rise and fall like a voice. */
const voice = (size: number, bars: number, colour: Paint) => {
  // Four bars in 24 are 3 wide and stand 5.7 apart, which fills 20.1 and leaves a small margin.
  const width = size / (bars * 2);
  // Heights run from 0.25 to 0.85 of the size, 6 to 20.4 for 24. Each bar is 0.29 of a round ahead
  // of the one before it, so they don't rise together.
  return moving(size, size, 12, (time) =>
    Array.from({ length: bars }, (_, i) =>
      at(
        (i - (bars - 1) / 2) * width * 1.9,
        0,
        box(width, size * (0.25 + 0.6 * swing(time, i * 0.29)), width / 2, colour),
      ),
    ).join(''),
  );
};

/** A ring of voice that leaves its source and fades. */
const ripple = (time: number, from: number, to: number, colour: Paint, strength = 0.6) =>
  ring(from + (to - from) * time, 2, colour, strength * (1 - time));

/**
 * Paired ripples run half a round apart, so one is midway when the other has faded. Flying hearts
 * start to fade at 0.8, where (1 - 0.8) * 5 is still 1, so there is no jump. Three stars turn by
 * 120 degrees, and each ends in its neighbour's place.
 */
export const movingPictures = {
  gif_launch_screen: moving(125, 147, 24, (time) =>
    [
      box(125, 147, 0, '#0A0A0C'),
      at(0, -20, ripple(time, 38, 58, 'ember') + ripple((time + 0.5) % 1, 38, 58, 'violet')),
      at(0, -20, mark(70)),
      at(0, 56, text('Orlem', { size: 27 })),
    ].join(''),
  ),
  gif_login_animation: moving(
    240,
    240,
    24,
    (time) =>
      ripple(time, 60, 118, 'ember') +
      ripple((time + 0.5) % 1, 60, 118, 'violet') +
      at(0, 6 - 5 * swing(time), cat('happy'), { scale: 1.15 }),
  ),
  gif_like: moving(40, 40, 24, (time) => stroke(arc(17.5, Math.min(time, 0.985)), 3, 'rose')),
  gif_like_fly: moving(50, 128, 14, (time) =>
    [0, 0.33, 0.66]
      .map((start) => (time + start) % 1)
      .map((own, i) =>
        at(
          Math.sin(own * 5 + i * 2) * 10,
          54 - own * 108,
          heart(20 - own * 6, i % 2 ? 'ember' : 'rose'),
          { opacity: own > 0.8 ? (1 - own) * 5 : 1 },
        ),
      )
      .join(''),
  ),
  gif_wave: voice(16, 3, 'white'),
  soundWave_play: voice(24, 4, 'ember'),
  soundWave_play_white: voice(24, 4, 'white'),
  gif_spotlight_header_background: moving(
    160,
    160,
    24,
    (time) =>
      ring(71, 3.5, 'gold') +
      ripple(time, 71, 79, 'gold', 0.9) +
      [0, 120, 240]
        .map((angle) => at(0, 0, at(0, -71, spark(16)), { turn: angle + time * 120 }))
        .join(''),
  ),
};

/**
 * The path of an arc running clockwise from the top, for a share of the circle below 1. At 1 start
 * and end coincide and SVG draws no arc, which is why `gif_like` stops at 0.985.
 */
function arc(radius: number, share: number) {
  const angle = share * 2 * Math.PI;
  // Past half a circle the flag must ask for the longer way round, or the short arc would be
  // drawn. A share of 0.25 with radius 17.5 ends at x 17.5, y 0.
  return `M0 ${-radius}A${radius} ${radius} 0 ${share > 0.5 ? 1 : 0} 1 ${radius * Math.sin(angle)} ${-radius * Math.cos(angle)}`;
}
