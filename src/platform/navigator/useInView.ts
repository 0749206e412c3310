import { createContext, useContext } from 'react';
import { visibleEntry } from './layers';
import { getLayers } from './navigator';

/** The id of the screen that contains a component. */
export const OpenedScreen = createContext<number | undefined>(undefined);

/** Returns a function that tells whether the component's screen is on top, without a lightbox above it. */
export function useInView(): () => boolean {
  const own = useContext(OpenedScreen);
  return () => {
    const layers = getLayers();
    return own === undefined || own === (layers.lightBox ?? visibleEntry(layers))?.id;
  };
}
