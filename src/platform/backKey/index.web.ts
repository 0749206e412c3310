import { goToTabs } from '../focus/goToTabs';
import { isField } from '../focus/isField';

const handlers: (() => boolean)[] = [];
let isListening = false;

/**
 * Entries of the page's own history stand in front of the page before it, to catch the back button: more than one, since
 * a second press may come before the page has answered the first.
 */
const GUARDS = 3;

/** The entry that the page stands on. Below the first guard, the next press leaves the app. */
let at = 0;
let last = GUARDS;
let isLeaving = false;

const entryOf = (state: unknown) => (state as { orlemGuard?: number } | null)?.orlemGuard ?? 0;

function guard() {
  isLeaving = false;
  while (at < last) {
    at += 1;
    history.pushState({ orlemGuard: at }, '');
  }
}

/** The pages of a frame that has gone stay in the history, and a press there would do nothing: others stand above them. */
export function guardAnew() {
  last = at + GUARDS;
  guard();
}

const press = () => [...handlers].reverse().some((handler) => handler());

function onPopState({ state }: PopStateEvent) {
  const isBack = entryOf(state) < at;
  at = entryOf(state);
  if (isLeaving) return leave();
  if (!isBack) return;
  if (press()) guard();
  else leave();
}

/** Where no page is before this one, the app stays, and is guarded again as soon as it is used. */
function leave() {
  isLeaving = at > 0;
  history.go(-at || -1);
  addEventListener('pointerdown', guard, { once: true });
}

const isEscape = (event: KeyboardEvent) => event.key === 'Escape' && !event.isComposing;

/** Fields keep their keys to themselves. As on a phone, the first press only ends the writing. */
function leaveField(event: KeyboardEvent) {
  const field = event.target;
  if (!isEscape(event) || !isField(field)) return;
  field.blur();
  event.preventDefault();
}

/** Whoever has a use of their own for the key prevents this one. */
function onKeyDown(event: KeyboardEvent) {
  if (!isEscape(event) || event.defaultPrevented) return;
  if (press()) event.preventDefault();
  else goToTabs();
}

/** The browser's back button is the phone's back key, and so is Escape, which leads to the tabs instead of out of the app. */
export function onBackKey(handler: () => boolean): { remove(): void } {
  if (!isListening) {
    isListening = true;
    addEventListener('popstate', onPopState);
    addEventListener('keydown', leaveField, true);
    addEventListener('keydown', onKeyDown);
    at = entryOf(history.state);
    guard();
  }
  handlers.push(handler);
  return {
    remove() {
      const index = handlers.indexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
    },
  };
}
