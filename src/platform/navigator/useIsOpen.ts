import { useContext } from 'react';
import { entriesOf } from './layers';
import { getLayers } from './navigator';
import { OpenedScreen } from './useInView';

/** Returns a function that tells whether the component's screen is still open, even below others. */
export function useIsOpen(): () => boolean {
  const own = useContext(OpenedScreen);
  return () => own === undefined || entriesOf(getLayers()).some(({ id }) => id === own);
}
