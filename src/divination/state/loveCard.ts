/*
 * Draws a love reading as one tall picture, the member in the upper half and their match in the
 * lower, with a strip below that names the app. Later layers cover earlier ones, so the ground
 * comes first.
 */
import type { Vector } from '@/platform/drawing/types';
import drawn from '../../../assets/drawn/divination_love.json';
import { love } from '../content/love';
import { createPen, write } from './pen';
import type { Reading } from './reading';

export const lovePen = createPen(drawn);
const { at, draw } = lovePen;

const WIDTH = 280;
const HEIGHT = 498;
/** The line below the card that names the app. */
const STRIP = 53;
const GOLD = '#E9CF9A';

type Graphic = keyof typeof drawn.pictures & `img_event_divination_graphic_${number}`;
type Portrait = keyof typeof drawn.pictures & `img_event_divination_profile_${string}`;

/**
 * The cast takes the number on trust: it must be that of a card that has a graphic.
 */
export const graphicOf = (card: number) => `img_event_divination_graphic_${card}` as Graphic;

const portraitOf = ({ gender, number }: Reading['own']) =>
  `img_event_divination_profile_${gender}_${number}` as Portrait;

/**
 * The middle of the card without its strip. The whole is 498 + 53 = 551 high, so the card's middle
 * lies at -26.5; the card reaches from -275.5 to 222.5, and the strip from there to 275.5.
 */
const middle = -STRIP / 2;
/**
 * A rectangle centred from left to right, but y is its upper edge, unlike in at, where y is the
 * middle.
 */
const block = (width: number, height: number, y: number, colour: string, opacity = 1) =>
  `<rect x="${-width / 2}" y="${y}" width="${width}" height="${height}" fill="${colour}" fill-opacity="${opacity}"/>`;

/** The member above, whom they are looking for below. */
export const loveCard = ({ card, ground, own, mate }: Reading): Vector =>
  draw(
    WIDTH,
    HEIGHT + STRIP,
    block(WIDTH, HEIGHT, middle - HEIGHT / 2, ground),
    at(0, middle, graphicOf(card), { scale: 3.1, opacity: 0.1 }),
    at(0, middle, 'img_event_divination_result_deco'),
    at(0, middle - 160, portraitOf(own), { scale: 0.8 }),
    write(love.me, { y: middle - 78, size: 12, colour: GOLD, isBold: true }),
    write(love.own[own.gender][own.number - 1] ?? '', { y: middle - 55, size: 14 }),
    write(love.mate, { y: middle + 24, size: 12, colour: GOLD, isBold: true }),
    write(love.ideal[mate.gender][mate.number - 1] ?? '', { y: middle + 47, size: 14 }),
    at(0, middle + 160, portraitOf(mate), { scale: 0.8 }),
    block(WIDTH, STRIP, middle + HEIGHT / 2, '#3E3A48'),
    at(-92, middle + HEIGHT / 2 + STRIP / 2, 'img_event_divination_download'),
    write(`Orlem · ${love.title}`, {
      x: 18,
      y: middle + HEIGHT / 2 + STRIP / 2,
      size: 15,
      isBold: true,
    }),
  );
