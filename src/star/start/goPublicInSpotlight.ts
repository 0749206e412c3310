import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';

/** A spotlight is useful only for members who are public. */
export const goPublicInSpotlight = (screen: MainScreen) =>
  screen.listen('SpotlightBegins', () =>
    quietly(async () => {
      if (session.user?.createdChannelAt) return;
      const { switchPublic } = await import('../state/goPublic');
      await switchPublic(true, screen.navigator);
    }),
  );
