/*
 * Draws the head of a cat as one string of SVG, joined from the strings that the helpers in
 * `shapes` return. The mood picks the eyes and the mouth from two tables, and their `Record` type
 * makes the compiler ask for an entry in both when a mood is added. Everything is placed around
 * 0,0, with y growing downwards.
 */
import { at, cutTo, disc, mirrored, path, stroke } from './shapes';
import type { Paint } from './tones';

const ink = '#3B2A3C';

type Mood = 'awake' | 'happy' | 'asleep' | 'upset' | 'sad' | 'wink';

/**
 * The glint is measured by the eye, so that eyes of any size look alike: a radius of 5.6 puts it
 * 1.8 to the right and 2 up, with a radius of 1.9.
 */
const eye = (x: number, y: number, radius: number) =>
  at(x, y, disc(radius, ink) + at(radius * 0.32, -radius * 0.35, disc(radius * 0.34, 'white')));

const eyes: Record<Mood, string> = {
  awake: eye(-17, 4, 5.6) + eye(17, 4, 5.6),
  happy: stroke('M-23 6Q-17-1-11 6M11 6Q17-1 23 6', 3.4, ink),
  asleep: stroke('M-24 4Q-17 10-10 4M10 4Q17 10 24 4', 3.4, ink),
  upset:
    stroke('M-23-3L-12 2M23-3L12 2', 3.4, ink) + at(-16, 7, disc(4, ink)) + at(16, 7, disc(4, ink)),
  sad:
    stroke('M-24-1Q-18-5-12-5M24-1Q18-5 12-5', 3, ink) +
    eye(-17, 5, 4.8) +
    eye(17, 5, 4.8) +
    path('M26 12C30 18 30 22 26.5 22S22 18 26 12Z', 'blue'),
  wink: eye(-17, 4, 5.6) + stroke('M11 6Q17-1 23 6', 3.4, ink),
};

const smile = 'M-6 15Q-3 19 0 15Q3 19 6 15';
const mouths: Record<Mood, string> = {
  awake: smile,
  happy: smile,
  wink: smile,
  asleep: 'M-4 16Q0 19 4 16',
  upset: 'M-7 20Q0 14 7 20',
  sad: 'M-5 19Q0 15 5 19',
};

/**
 * Used twice: filled with fur, and as the outline to which `marks` are cut.
 */
const head = 'M0-31C28-31 44-14 44 6C44 27 24 37 0 37S-44 27-44 6C-44-14-28-31 0-31Z';

/** The app's cat, who listens to everybody. The head is 88 points wide; `marks` are spots and stripes on its fur. */
export function cat(mood: Mood, { headphones = true, fur = 'cream' as Paint, marks = '' } = {}) {
  const ear = path('M-41-2C-45-24-43-38-38-41C-33-43-20-35-10-27Z', fur);
  const innerEar = path('M-36-12C-38-24-37-31-35-33C-32-34-26-30-20-26Z', 'rose', 0.7);
  // What is joined later covers what came before: the band goes behind ears and head, the ear cups
  // over the fur. The cups refer to `#ember`, which the surrounding SVG has to define.
  return (
    (headphones ? stroke('M-46 8C-47-22-29-39.5 0-39.5S47-22 46 8', 7, 'ember') : '') +
    mirrored(ear + innerEar) +
    path(head, fur) +
    (marks && cutTo('head', path(head, 'white'), marks)) +
    mirrored(at(-28, 15, `<ellipse rx="6.5" ry="4" fill="#FF8E8E" opacity=".45"/>`)) +
    eyes[mood] +
    path(
      'M-3.5 10.5H3.5Q4.5 11 3.6 12.3L1 14.5Q0 15.2-1 14.5L-3.6 12.3Q-4.5 11-3.5 10.5Z',
      '#E8607F',
    ) +
    stroke(mouths[mood], 2.4, ink) +
    (headphones
      ? mirrored(`<rect x="-53" y="-7" width="15" height="29" rx="7.5" fill="url(#ember)"/>`)
      : '')
  );
}
