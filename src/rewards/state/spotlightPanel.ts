import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import type { SpotlightStatus } from './spotlight';

declare module '@/core/EventBus' {
  interface Events {
    /** A paid spotlight is on: everybody sees the member first. */
    SpotlightBegins: undefined;
  }
}

/** The sheet, as it was opened, or the light that goes on after a purchase. */
type Shown = { status: SpotlightStatus; source: string } | 'light';

/** The spotlight's layer over the tabs. */
export const spotlightPanel = createStore<Shown | undefined>(undefined);
forgetAtLogout(() => spotlightPanel.set(undefined));

/** The spotlight goes on, and the member steps into it. */
export function stepIntoLight(): void {
  spotlightPanel.set('light');
  EventBus.emit('SpotlightBegins');
}
