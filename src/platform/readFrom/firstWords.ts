import type { View } from 'react-native';

/** The library's view nodes. */
interface Node {
  readonly nodeName: string;
  readonly textContent: string | null;
  readonly childNodes: Iterable<Node>;
}

/** Icons are characters of a font. */
const hasWords = ({ textContent }: Node) => /[^\s\uE000-\uF8FF]/.test(textContent ?? '');

function find(node: Node): Node | undefined {
  if (!hasWords(node)) return undefined;
  if (node.nodeName === 'RN:Paragraph') return node;
  for (const child of node.childNodes) {
    const found = find(child);
    if (found) return found;
  }
  return undefined;
}

/** The first text in a view, which is its title; without a text, the view itself. */
export const firstWords = (view: View): View =>
  (find(view as unknown as Node) as unknown as View | undefined) ?? view;
