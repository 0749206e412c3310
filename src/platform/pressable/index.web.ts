import { meaningOf, PAUSE_MS, REACH } from './rule';

export { Pressable } from 'react-native';

const BUTTONS = 'button, a, input, textarea, [tabindex]';

/** Covers the pressed place during the pause, so that the browser finds nothing to press there. */
const glass = document.createElement('div');
glass.ariaHidden = 'true';
glass.style.cssText = `position: absolute; z-index: 1000; width: ${2 * REACH}px; height: ${2 * REACH}px`;
for (const press of ['mousedown', 'touchstart', 'click'])
  glass.addEventListener(press, (event) => {
    event.stopPropagation();
    // Keeps the focus in a text field.
    if (press === 'mousedown') event.preventDefault();
  });

interface Standing {
  button: Element;
  meaning?: string;
}

/** The place of the latest press, and the last button there. */
let place = { x: 0, y: 0 };
let standing: Standing | undefined;
let pause: Animation | undefined;

function look(): Standing | undefined {
  // Missing in jsdom.
  const top = document.elementFromPoint?.(place.x, place.y);
  const button = top === glass ? undefined : top?.closest(BUTTONS);
  return button
    ? { button, meaning: meaningOf(button.ariaLabel ?? button.textContent) }
    : undefined;
}

/** Placed beside the button, so that its container can still be scrolled. */
function cover({ parentElement }: Element) {
  const parent = parentElement ?? document.body;
  const { left, top } = parent.getBoundingClientRect();
  glass.style.left = `${place.x - left + parent.scrollLeft - REACH}px`;
  glass.style.top = `${place.y - top + parent.scrollTop - REACH}px`;
  parent.append(glass);
  pause?.cancel();
  // Unlike a timer, it also ends while tests stop the page's clock.
  pause = glass.animate([], PAUSE_MS);
  pause.onfinish = () => glass.remove();
}

/** The page has changed since the last comparison. */
let isDue = false;

function compare() {
  if (!isDue) return;
  isDue = false;
  const now = look();
  if (!now || (now.button === standing?.button && now.meaning === standing.meaning)) return;
  standing = now;
  cover(now.button);
}

const watcher = new MutationObserver((changes) => {
  // Drawings contain no buttons, and animated ones would cause a check for each frame.
  if (isDue || changes.every(({ target }) => target instanceof SVGElement)) return;
  isDue = true;
  // Checking at each change would force a layout every time: this waits for the layout of the next frame.
  new IntersectionObserver((_, drawn) => {
    drawn.disconnect();
    compare();
  }).observe(document.body);
});

function letGo() {
  isDue = false;
  watcher.disconnect();
  glass.remove();
}

function follow({ target, detail, clientX: x, clientY: y }: MouseEvent) {
  // Keyboard and screen readers have no position.
  if (target === glass || detail === 0) return;
  letGo();
  place = { x, y };
  standing = look();
  if (standing)
    watcher.observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['aria-label', 'style'],
    });
}

/** Links within a text don't react to the keyboard by themselves. */
const WORDS = 'span[role=link], [dir][role=link]';

addEventListener('keydown', ({ key, target }) => {
  if (key === 'Enter' && target instanceof HTMLElement && target.matches(WORDS)) target.click();
});
// A finger can be faster than the next frame.
addEventListener('pointerdown', compare, true);
addEventListener('click', follow, true);
// While scrolling, the member moves the page themselves.
addEventListener('wheel', letGo, { capture: true, passive: true });
addEventListener('touchmove', letGo, { capture: true, passive: true });
