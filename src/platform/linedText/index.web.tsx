import { useRef } from 'react';
import { type LayoutChangeEvent, Text } from 'react-native';
import { elementOf } from '../elementOf';
import type { LinedTextProps } from './types';

/** More are never needed. */
const MOST = 10;

export function LinedText({ onLines, ...props }: LinedTextProps) {
  const view = useRef<Text>(null);
  // A hidden text has no height yet.
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    view.current && nativeEvent.layout.height > 0 && onLines(linesOf(elementOf(view.current)));
  return <Text ref={view} {...props} onLayout={measure} />;
}

function linesOf(element: HTMLElement): string[] {
  const text = element.textContent ?? '';
  const lineHeight = Number.parseFloat(getComputedStyle(element).lineHeight);
  const range = document.createRange();
  range.selectNodeContents(element);
  const countUntil = (place: number) => {
    range.setEnd(...placeIn(element, place));
    return Math.ceil(range.getBoundingClientRect().height / lineHeight);
  };

  const lines: string[] = [];
  let start = 0;
  while (start < text.length && lines.length < MOST) {
    const end = last(start + 1, text.length, (place) => countUntil(place) <= lines.length + 1);
    lines.push(text.slice(start, end));
    start = end;
  }
  return lines;
}

/** The highest number in a range for which a condition holds that also holds for all lower ones. */
function last(from: number, to: number, holds: (number: number) => boolean): number {
  let [low, high] = [from, to];
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if (holds(middle)) low = middle;
    else high = middle - 1;
  }
  return low;
}

/** The position after this many characters of an element, for a range. */
function placeIn(element: HTMLElement, letters: number): [Node, number] {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let left = letters;
  let node: Node | null = walker.nextNode();
  while (node && left > (node.textContent?.length ?? 0)) {
    left -= node.textContent?.length ?? 0;
    node = walker.nextNode();
  }
  return node ? [node, left] : [element, element.childNodes.length];
}
