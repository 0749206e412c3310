import { untilLoaded } from '@/platform/launch/untilLoaded';
import { useLoaded } from '@/platform/launch/useLoaded';
import { type TabPage, tabPages } from './tabPages';

const loaded = new Map<string, TabPage>();

const pageOf = (id: string) => loaded.get(id);

/** Loads a tab's code, so that its page is there at once when it is opened. */
export async function loadPage(id: string): Promise<void> {
  const load = Object.hasOwn(tabPages, id) && tabPages[id as keyof typeof tabPages];
  if (load && !loaded.has(id)) loaded.set(id, (await untilLoaded(load)).default);
}

/** Loads the code of a tab that is likely to be opened. Without a connection nothing is said, and nothing is lost. */
export const preparePage = (id: keyof typeof tabPages) =>
  void tabPages[id]().then(
    (module) => loaded.set(id, module.default),
    () => {},
  );

/** A tab's page, as soon as its code is there. The server may name tabs that this build has no page for. */
export const usePage = (id: string) => useLoaded(id, pageOf, loadPage);
