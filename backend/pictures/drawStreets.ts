/*
 * Draws an invented street map as SVG, with its shapes rolled from dice that the coordinates seed.
 * Streets, river and avenue are laid around the middle and then turned together.
 */
import { dice } from './dice';

const SIZE = 400;
/**
 * Half the diagonal of the square is about 283, so lines that reach 320 still cover the corners
 * once turned.
 */
const REACH = 320;

type Roll = (from: number, to: number) => number;

/** Lines on both sides of the middle, a house's block or two apart. */
function* across(roll: Roll) {
  for (let at = -REACH; at < REACH; at += roll(28, 74)) yield Math.round(at);
}

const line = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;

/** A part of a town, as a street map shows it. No such town exists. */
export function drawStreets(lat: number, lon: number): string {
  // Coordinates count to a thousandth of a degree: 25.033 and 121.565 give 25033 * 7919 + 121565 =
  // 198357892.
  const next = dice(Math.round(lat * 1000) * 7919 + Math.round(lon * 1000));
  // Each roll uses up a number, so the order of the calls below shapes the map.
  const roll: Roll = (from, to) => from + (next() / 2 ** 32) * (to - from);
  const streets = [
    ...[...across(roll)].map((x) => `M${x} ${-REACH}L${x + Math.round(roll(-18, 18))} ${REACH}`),
    ...[...across(roll)].map((y) => `M${-REACH} ${y}L${REACH} ${y + Math.round(roll(-18, 18))}`),
  ];
  const avenue = `M${-REACH} ${roll(-90, 90)}L${REACH} ${roll(-90, 90)}`;
  const river = `M${-REACH} ${roll(60, 200)}Q0 ${roll(-60, 160)} ${REACH} ${roll(60, 220)}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}">
    <path fill="#E8E4DC" d="M0 0h${SIZE}v${SIZE}H0z"/>
    <g transform="translate(${SIZE / 2} ${SIZE / 2}) rotate(${Math.round(roll(-40, 40))})">
      <rect x="${roll(-160, 40)}" y="${roll(-170, -60)}" width="${roll(60, 130)}" height="${roll(50, 110)}" rx="8" fill="#C4DFB4"/>
      ${streets.map((street) => line(street, '#fff', 7)).join('')}
      ${line(river, '#A3CBE8', 34)}
      ${line(avenue, '#F3C978', 15)}
    </g>
  </svg>`;
}
