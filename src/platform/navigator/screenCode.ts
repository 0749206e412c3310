import type { ComponentType } from 'react';
import { untilLoaded } from '../launch/untilLoaded';
import { loaderOf } from './navigator';
import type { Navigator } from './types';

type Drawn = ComponentType<{ navigator: Navigator }>;
const loaded = new Map<string, Drawn>();

export const loadedScreen = (name: string): Drawn | undefined => loaded.get(name);

/**
 * Loads a screen's code. Opening a screen does so by itself; whoever does it before keeps what is shown now
 * until the next screen can be drawn.
 */
export async function loadScreen(name: string): Promise<void> {
  if (loaded.has(name)) return;
  const module = await untilLoaded(loaderOf(name));
  loaded.set(name, module.default as Drawn);
}

/** Loads the code of a screen that may be opened soon. Without a connection nothing is said, and nothing is lost. */
export const prepareScreen = (name: string) =>
  void loaderOf(name)().then(
    (module) => loaded.set(name, module.default as Drawn),
    () => {},
  );
