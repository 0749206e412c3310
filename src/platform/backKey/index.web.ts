const handlers: (() => boolean)[] = [];
let guarded = false;

/** One entry of the page's own history stands in front of the page before it, to catch the back button. */
function guard() {
  guarded = true;
  history.pushState({ orlem: 'guard' }, '');
}

const press = () => [...handlers].reverse().some((handler) => handler());

function onPopState() {
  if (!guarded) return;
  guarded = false;
  if (press()) guard();
  else history.back();
}

const isEscape = (event: KeyboardEvent) => event.key === 'Escape' && !event.isComposing;

const WRITING = 'textarea, input:not([type=checkbox], [type=radio], [type=range])';

/** Fields keep their keys to themselves. As on a phone, the first press only ends the writing. */
function leaveField(event: KeyboardEvent) {
  const field = event.target;
  if (!isEscape(event) || !(field instanceof HTMLElement) || !field.matches(WRITING)) return;
  field.blur();
  event.preventDefault();
}

/** Whoever has a use of their own for the key prevents this one. */
function onKeyDown(event: KeyboardEvent) {
  if (!isEscape(event) || event.defaultPrevented) return;
  if (press()) event.preventDefault();
}

/** The browser's back button is the phone's back key, and so is Escape, which never leaves the app. */
export function onBackKey(handler: () => boolean): { remove(): void } {
  if (handlers.length === 0 && !guarded) {
    addEventListener('popstate', onPopState);
    addEventListener('keydown', leaveField, true);
    addEventListener('keydown', onKeyDown);
    if (history.state?.orlem === 'guard') guarded = true;
    else guard();
  }
  handlers.push(handler);
  return {
    remove() {
      const index = handlers.indexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
    },
  };
}
