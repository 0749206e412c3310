import type { ComponentType } from 'react';
import { untilLoaded } from '../launch/untilLoaded';
import { loaderOf } from './navigator';
import type { Navigator } from './types';

type Drawn = ComponentType<{ navigator: Navigator }>;
const loaded = new Map<string, Drawn>();

export const loadedScreen = (name: string): Drawn | undefined => loaded.get(name);

/** Loads a screen's code. Opening a screen does this, too, but then the member has to wait on the new screen. */
export async function loadScreen(name: string): Promise<void> {
  if (loaded.has(name)) return;
  const module = await untilLoaded(loaderOf(name));
  loaded.set(name, module.default as Drawn);
}

/** Loads the code of a screen that may open soon. Failures are ignored. */
export const prepareScreen = (name: string) =>
  void loaderOf(name)().then(
    (module) => loaded.set(name, module.default as Drawn),
    () => {},
  );
