import { createContext, useContext } from 'react';
import { visibleEntry } from './layers';
import { getLayers } from './navigator';

/** The id of the opened screen in which a component stands. */
export const OpenedScreen = createContext<number | undefined>(undefined);

/** Answers at any moment whether the component's screen is the topmost, with no lightbox above it. */
export function useInView(): () => boolean {
  const own = useContext(OpenedScreen);
  return () => {
    const layers = getLayers();
    return own === undefined || own === (layers.lightBox ?? visibleEntry(layers))?.id;
  };
}
