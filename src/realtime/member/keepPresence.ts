import { EventBus } from '@/core/EventBus';
import type { User } from '@/models/User';
import { type Place, SERVER_TIME, type Stop } from '../database/Place';
import { showPresence } from '../database/showPresence';

declare module '@/core/EventBus' {
  interface Events {
    /** Whether the member's database is connected, and so the member. */
    FireBaseOnline: boolean;
  }
}

const LAST_ONLINE_MS = 5_000;

/** Shows the member as online while this device is connected to the database. */
export function keepPresence(user: User, database: Place): Stop {
  const online = database.child('users', String(user.id), 'online');
  const seeNow = () => online.child('last').set(SERVER_TIME);
  let timer: ReturnType<typeof setInterval> | undefined;

  const stopShowing = showPresence(database, online.child('in'), () => {
    online.child('in').setOnDrop(false);
    online.child('in').set(true);
  });
  const stopListening = database.child('.info/connected').listen((isConnected) => {
    clearInterval(timer);
    if (isConnected) seeNow();
    EventBus.emit('FireBaseOnline', Boolean(isConnected));
    // Otherwise the presence service is used, to which the main screen reports.
    if (isConnected && !user.enableNewOnlineStatus) timer = setInterval(seeNow, LAST_ONLINE_MS);
  });
  return () => {
    stopShowing();
    stopListening();
    clearInterval(timer);
  };
}
