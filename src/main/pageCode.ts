import { useEffect, useReducer } from 'react';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { type TabPage, tabPages } from './tabPages';

const loaded = new Map<string, TabPage>();

/** Loads a tab's code, so that its page is there at once when it is opened. */
export async function loadPage(id: string): Promise<void> {
  const load = Object.hasOwn(tabPages, id) && tabPages[id as keyof typeof tabPages];
  if (load && !loaded.has(id)) loaded.set(id, (await untilLoaded(load)).default);
}

/** A tab's page, as soon as its code is there. The server may name tabs that this build has no page for. */
export function usePage(id: string): TabPage | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!loaded.has(id)) loadPage(id).then(redraw);
  }, [id]);
  return loaded.get(id);
}
