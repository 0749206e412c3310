const handlers: (() => boolean)[] = [];
let guarded = false;

/** One entry of the page's own history stands in front of the page before it, to catch the back button. */
function guard() {
  guarded = true;
  history.pushState({ orlem: 'guard' }, '');
}

function onPopState() {
  if (!guarded) return;
  guarded = false;
  const dealtWith = [...handlers].reverse().some((handler) => handler());
  if (dealtWith) guard();
  else history.back();
}

/** The browser's back button is the phone's back key; see the phone's side for the rules. */
export function onBackKey(handler: () => boolean): { remove(): void } {
  if (handlers.length === 0 && !guarded) {
    addEventListener('popstate', onPopState);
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
