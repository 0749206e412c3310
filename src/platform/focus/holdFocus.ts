/** Keys go to an element while it is there, and back to where they were afterwards. */
export function holdFocus(node: HTMLElement): () => void {
  const before = document.activeElement;
  node.tabIndex = -1;
  node.style.outline = 'none';
  node.focus();
  return () => {
    // What was below is within reach again only once the element has gone.
    setTimeout(() => before instanceof HTMLElement && before.isConnected && before.focus());
  };
}
