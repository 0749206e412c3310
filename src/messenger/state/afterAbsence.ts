import { EventBus, removeAll, type Subscription } from '@/core/EventBus';
import { onAppState } from '@/platform/appState';

/** What happens while the app rests, or has no connection, is never told later: whoever shows it loads it anew. */
export function afterAbsence(load: () => void): Subscription {
  const subscriptions = [
    onAppState((state) => state === 'active' && load()),
    EventBus.addListener('SocketManagerState', (state) => state === 'connect' && load()),
  ];
  return {
    remove: () => removeAll(subscriptions),
  };
}
