import { showModalDetect } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';

/** Opens the member's own page with the settings. `onFiltered` runs when the match filter has changed. */
export const openSettings = (navigator: Navigator, onFiltered?: () => void) =>
  showModalDetect(navigator, {
    screen: 'views.StarPersonalView',
    title: Strings.setting,
    passProps: { unmount: onFiltered },
  });
