export const emptyBoxes: readonly string[] = ['', '', '', '', '', ''];

/** The content of the boxes after a change in one of them, and the box with the focus. */
export function typeInto(
  boxes: readonly string[],
  place: number,
  text: string,
): [boxes: readonly string[], focus: number] {
  if (!text) {
    const left = boxes.map((character, index) => (index === place ? '' : character));
    return [left, left.some(Boolean) ? Math.max(place - 1, 0) : 0];
  }
  const characters = [...text].slice(0, boxes.length - place);
  const end = place + characters.length;
  const filled = [...boxes.slice(0, place), ...characters, ...boxes.slice(end)];
  return [filled, Math.min(end, boxes.length - 1)];
}
