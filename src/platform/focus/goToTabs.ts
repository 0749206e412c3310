/** The open tab or chosen item of a group. */
export const CHOSEN = '[aria-selected=true], [aria-checked=true]';

/** Moves the focus to the tabs, which the Tab key would never reach below an endless page. */
export function goToTabs(): void {
  const tabs = [...document.querySelectorAll('[role=tablist]')].at(-1);
  tabs?.querySelector<HTMLElement>(CHOSEN)?.focus();
}
