import { getTheme } from '@/core/Theme';

interface Point {
  x: number;
  y: number;
}

const EDGE = 50;
/** Above the tab bar, and above the buttons and texts that pages show over it. */
const FOOT = getTheme().tabBar.background.height + 255;

/** The possible places of the bubble, from the middle of the area; the first is the initial one. */
export function restingPlaces({ width, height }: { width: number; height: number }): Point[] {
  const x = width / 2 - EDGE;
  const rows = [height / 2 - FOOT, 0, -120, 120, -250];
  return rows.flatMap((y) => [
    { x, y },
    { x: -x, y },
  ]);
}

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

export const nearest = (point: Point, places: readonly Point[]): Point =>
  places.reduce((best, place) => (distance(place, point) < distance(best, point) ? place : best));
