/** On a wide window the app stands in a phone-sized frame, the page's body (`public/index.html`). */
export function windowSize(): { width: number; height: number } {
  const { clientWidth, clientHeight } = document.body;
  return { width: clientWidth, height: clientHeight };
}
