import { goToTabs } from '../focus/goToTabs';
import { isField } from '../focus/isField';

const handlers: (() => boolean)[] = [];
let isListening = false;

/**
 * History entries of the page's own catch the back button. There are several, since a second press may come before the
 * page has handled the first.
 */
const GUARDS = 3;

/** The index of the current entry. One press below the first guard leaves the app. */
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

/** The pages of a closed frame stay in the history, where a press would do nothing: adds guards above them. */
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

/** Without a previous page the app stays open, and is guarded again at its next use. */
function leave() {
  isLeaving = at > 0;
  history.go(-at || -1);
  addEventListener('pointerdown', guard, { once: true });
}

const isEscape = (event: KeyboardEvent) => event.key === 'Escape' && !event.isComposing;

/** Fields handle their own keys. As on a phone, the first press only leaves the field. */
function leaveField(event: KeyboardEvent) {
  const field = event.target;
  if (!isEscape(event) || !isField(field)) return;
  field.blur();
  event.preventDefault();
}

/** Elements with their own use of the key call `preventDefault`. */
function onKeyDown(event: KeyboardEvent) {
  if (!isEscape(event) || event.defaultPrevented) return;
  if (press()) event.preventDefault();
  else goToTabs();
}

/** The browser's back button and Escape act as a phone's back key. At the end Escape leads to the tabs. */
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
