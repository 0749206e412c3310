import { EventBus } from '@/core/EventBus';
import { showModalDetect } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import type { DeletionReason } from './requests';

/** Opens the member's own page with the settings. */
export const openSettings = (navigator: Navigator, props: Record<string, unknown> = {}) =>
  showModalDetect(navigator, {
    screen: 'views.StarPersonalView',
    title: Strings.setting,
    passProps: {
      logout: () => EventBus.emit('LogOut', { navigator }),
      deleteAccount: (reason: DeletionReason, done?: () => void) =>
        EventBus.emit('DeleteAccount', { navigator, reason, done }),
      ...props,
    },
  });
