/** What is open or chosen in a row of tabs or choices. */
export const CHOSEN = '[aria-selected=true], [aria-checked=true]';

/** Below a page without an end the Tab key would never come to the tabs that lead to the others. */
export function goToTabs(): void {
  const tabs = [...document.querySelectorAll('[role=tablist]')].at(-1);
  tabs?.querySelector<HTMLElement>(CHOSEN)?.focus();
}
