import { setServiceClock } from '@/core/time/serviceClock';
import type { User } from '@/models/User';
import { onAppReturn } from '@/platform/appState';
import { runningTime } from '@/platform/runningTime';
import { type Place, SERVER_TIME, type Stop } from '../database/Place';

/**
 * Asks the service for its time, with each connection and after each absence: in browsers, the time that the app measures
 * stands still while the device sleeps. The database tells its time only with a connection, but writes it down at any time.
 */
export function followTime(user: User, database: Place): Stop {
  const last = database.child('users', String(user.id), 'online', 'last');
  async function ask() {
    await last.set(SERVER_TIME);
    const written = runningTime();
    const time = Number(await last.read());
    // On a slow network the reading takes seconds, too.
    if (time) setServiceClock(time + runningTime() - written);
  }
  const askQuietly = () => void ask().catch(() => {});
  const about = database.child('.info');
  const stops = [
    // Comes with the connection itself, also where nobody may read what was written.
    about.child('serverTimeOffset').listen((ahead) => setServiceClock(Date.now() + Number(ahead))),
    about.child('connected').listen((isConnected) => isConnected && askQuietly()),
  ];
  const returns = onAppReturn(askQuietly);
  return () => {
    for (const stop of stops) stop();
    returns.remove();
  };
}
