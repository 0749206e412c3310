import { isRightToLeft } from '../lang';
import { CHOSEN } from './goToTabs';

/*
 * In groups of equal items the Tab key stops once, and the arrow keys move within them: tabs, choices, and whatever
 * `oneStop` marks.
 */
const GROUPS = '[role=tablist], [role=radiogroup], [data-one-stop]';
const ITEMS = '[tabindex="0"]';

const groupOf = (target: unknown) =>
  target instanceof HTMLElement && target.matches(ITEMS) ? target.closest(GROUPS) : null;

const itemsOf = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>(ITEMS)].filter((item) => groupOf(item) === group);

function stepOf(key: string): number {
  const toRight = isRightToLeft() ? -1 : 1;
  return { ArrowRight: toRight, ArrowLeft: -toRight, ArrowDown: 1, ArrowUp: -1 }[key] ?? 0;
}

/** The last focused item of each group. At first it is the first one, even from behind. */
const latest = new WeakMap<Element, HTMLElement>();
let isTabbing = false;
/** Ends the skipping of the last press. */
let settle = () => {};

/** Makes the Tab key skip the group, which would get the focus itself if it scrolls. */
function skip(group: Element | null, items: readonly HTMLElement[]) {
  isTabbing = true;
  for (const element of [group, ...items]) element?.setAttribute('tabindex', '-1');
  settle = () => {
    settle = () => {};
    isTabbing = false;
    group?.removeAttribute('tabindex');
    for (const item of items) item.tabIndex = 0;
  };
  setTimeout(() => settle());
}

addEventListener('keydown', (event) => {
  // On a busy device the next press may come before the timer.
  settle();
  const { key, target, defaultPrevented, altKey, ctrlKey, metaKey } = event;
  if (defaultPrevented || altKey || ctrlKey || metaKey) return;
  const group = groupOf(target);
  const items = group ? itemsOf(group) : [];
  if (key === 'Tab') return skip(group, items);
  const step = stepOf(key);
  if (!step || !group) return;
  // Prevents scrolling.
  event.preventDefault();
  items[items.indexOf(target as HTMLElement) + step]?.focus();
});

addEventListener('focusin', ({ target, relatedTarget }) => {
  const group = groupOf(target);
  if (!group) return;
  const hasCome = isTabbing && !group.contains(relatedTarget as Node | null);
  const before = latest.get(group) ?? itemsOf(group)[0];
  latest.set(group, target as HTMLElement);
  if (hasCome) (group.querySelector<HTMLElement>(CHOSEN) ?? before)?.focus();
});
