import { createContext, useContext } from 'react';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';

export const TrackingContext = createContext<ScreenTracking['buttonClickEvent']>(() => {});

/** Reports the press of a button of the room under its name. */
export const useButtonReport = () => useContext(TrackingContext);
