/*
 * Draws the teaser that compensationTeaser builds for the navigator, or nothing when it gives
 * none.
 */
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { Teaser } from '@/ui/Teaser';
import { compensationTeaser } from '../state/compensationTeaser';

export function CompensationBanner({ navigator }: { navigator: Navigator }) {
  // The user is not passed on; the hook is here so that the banner takes part in the user's
  // updates.
  useUser();
  const teaser = compensationTeaser(navigator);
  return teaser && <Teaser {...teaser} />;
}
