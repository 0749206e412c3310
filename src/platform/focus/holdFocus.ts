/**
 * Returns the focus to an element, unless something else has it by then. The delay lets everything above the element
 * close first.
 */
export function goOnAt(element: Element | null): void {
  setTimeout(() => {
    const isFree = document.activeElement === document.body;
    if (isFree && element instanceof HTMLElement) element.focus({ preventScroll: true });
  });
}

/** Moves the focus to an element while it exists, and back afterwards. */
export function holdFocus(node: HTMLElement): () => void {
  const before = document.activeElement;
  node.tabIndex = -1;
  node.style.outline = 'none';
  node.focus();
  return () => goOnAt(before);
}
