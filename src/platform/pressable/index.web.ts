import { meaningOf, PAUSE_MS, REACH } from './rule';

export { Pressable } from 'react-native';

const BUTTONS = 'button, a, input, textarea, [tabindex]';

/** Lies over the pressed place meanwhile, so that the browser itself knows that there is nothing to press. */
const glass = document.createElement('div');
glass.ariaHidden = 'true';
glass.style.cssText = `position: absolute; z-index: 1000; width: ${2 * REACH}px; height: ${2 * REACH}px`;
for (const press of ['mousedown', 'touchstart', 'click'])
  glass.addEventListener(press, (event) => {
    event.stopPropagation();
    // Whoever writes goes on writing.
    if (press === 'mousedown') event.preventDefault();
  });

interface Standing {
  button: Element;
  meaning?: string;
}

/** The place of the latest press, and what has stood there last. */
let place = { x: 0, y: 0 };
let standing: Standing | undefined;
let pause: Animation | undefined;

function look(): Standing | undefined {
  // Tests have no browser that knows places.
  const top = document.elementFromPoint?.(place.x, place.y);
  const button = top === glass ? undefined : top?.closest(BUTTONS);
  return button
    ? { button, meaning: meaningOf(button.ariaLabel ?? button.textContent) }
    : undefined;
}

/** Beside the button, so that wheel and finger still scroll what it stands in. */
function cover({ parentElement }: Element) {
  const parent = parentElement ?? document.body;
  const { left, top } = parent.getBoundingClientRect();
  glass.style.left = `${place.x - left + parent.scrollLeft - REACH}px`;
  glass.style.top = `${place.y - top + parent.scrollTop - REACH}px`;
  parent.append(glass);
  pause?.cancel();
  // Unlike a timer, it comes to its end also where the page's clock stands still.
  pause = glass.animate([], PAUSE_MS);
  pause.onfinish = () => glass.remove();
}

/** The page has changed, and nobody has looked yet what stands there now. */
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
  // Within a drawing nothing can be pressed, and one that moves would have the page looked at for each of its pictures.
  if (isDue || changes.every(({ target }) => target instanceof SVGElement)) return;
  isDue = true;
  // A look at each change would have the page laid out every time: it waits until that is done for the next picture.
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
  // Keys and screen readers press without a place.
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

/** A text's own buttons, such as a link among its words, hear no keys. */
const WORDS = 'span[role=link], [dir][role=link]';

addEventListener('keydown', ({ key, target }) => {
  if (key === 'Enter' && target instanceof HTMLElement && target.matches(WORDS)) target.click();
});
// A finger can be faster than the next picture.
addEventListener('pointerdown', compare, true);
addEventListener('click', follow, true);
// Whoever scrolls moves the page under the finger by themselves.
addEventListener('wheel', letGo, { capture: true, passive: true });
addEventListener('touchmove', letGo, { capture: true, passive: true });
