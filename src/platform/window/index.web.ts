/** In a wide window the app has the size of a phone: that of the page's body (`public/index.html`). */
export function windowSize(): { width: number; height: number } {
  const { clientWidth, clientHeight } = document.body;
  return { width: clientWidth, height: clientHeight };
}
