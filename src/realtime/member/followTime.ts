import { setServiceClock } from '@/core/time/serviceClock';
import type { User } from '@/models/User';
import { onAppReturn } from '@/platform/appState';
import { type Place, SERVER_TIME, type Stop } from '../database/Place';

/**
 * Asks the service for its time, with each connection and after each absence: in browsers, the time that the app measures
 * stands still while the device sleeps. The database tells no time, but writes it down.
 */
export function followTime(user: User, database: Place): Stop {
  const last = database.child('users', String(user.id), 'online', 'last');
  async function ask() {
    await last.set(SERVER_TIME);
    const time = Number(await last.read());
    if (time) setServiceClock(time);
  }
  const askQuietly = () => void ask().catch(() => {});
  const stopListening = database
    .child('.info/connected')
    .listen((isConnected) => isConnected && askQuietly());
  const returns = onAppReturn(askQuietly);
  return () => {
    stopListening();
    returns.remove();
  };
}
