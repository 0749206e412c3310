import { isRightToLeft } from '../lang';
import { CHOSEN } from './goToTabs';

/*
 * Of many equal things the Tab key stops at one, and the arrows lead through them: at tabs and choices, and in whatever
 * is marked by `oneStop`.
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

/** Where the keys were last; they come to the first one, also when they come from behind. */
const latest = new WeakMap<Element, HTMLElement>();
let isTabbing = false;
/** Ends the skipping of the last press. */
let settle = () => {};

/** The browser goes past what has no place in its order. It would stop at what scrolls, once nothing in there has one. */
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
  // On a busy device the next press comes before any timer.
  settle();
  const { key, target, defaultPrevented, altKey, ctrlKey, metaKey } = event;
  if (defaultPrevented || altKey || ctrlKey || metaKey) return;
  const group = groupOf(target);
  const items = group ? itemsOf(group) : [];
  if (key === 'Tab') return skip(group, items);
  const step = stepOf(key);
  if (!step || !group) return;
  // The page would scroll.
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
