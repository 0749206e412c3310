import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';

/** Whoever has bought a spotlight wants to be found in it. */
export const goPublicInSpotlight = (screen: MainScreen) =>
  screen.listen('SpotlightCreateChannel', () =>
    quietly(async () => {
      const { switchPublic } = await import('../state/goPublic');
      await switchPublic(true, screen.navigator);
    }),
  );
