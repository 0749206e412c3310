/*
 * Wraps a component so that it reports its own appearance and departure under a fixed screen name.
 * The reports are spread after the caller's properties, so they win where a name is the same.
 */
import type { ComponentType } from 'react';
import type { Described } from './screenContext';
import type { TrackedScreen } from './TrackedScreen';
import { type ScreenTracking, useScreenTracking } from './useScreenTracking';

/** `useScreenTracking` for a whole component, which receives the reports among its properties. */
export const withScreenTracking =
  (screen: TrackedScreen) =>
  <Props extends object>(Component: ComponentType<Props>) => {
    function Tracked(props: Omit<Props, keyof ScreenTracking>) {
      const tracking = useScreenTracking(screen, props as Described);
      return <Component {...(props as Props)} {...tracking} />;
    }
    Tracked.displayName = screen;
    return Tracked;
  };
