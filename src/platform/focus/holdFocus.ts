/**
 * The keys go back to where they were, unless something else has them by now: what was below is within reach again only
 * once everything above it has gone.
 */
export function goOnAt(element: Element | null): void {
  setTimeout(() => {
    const isFree = document.activeElement === document.body;
    if (isFree && element instanceof HTMLElement) element.focus({ preventScroll: true });
  });
}

/** Keys go to an element while it is there, and back to where they were afterwards. */
export function holdFocus(node: HTMLElement): () => void {
  const before = document.activeElement;
  node.tabIndex = -1;
  node.style.outline = 'none';
  node.focus();
  return () => goOnAt(before);
}
