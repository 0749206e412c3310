import { startBackend } from '../../backend/server';

/** The backend in a process of its own. It tells its address first, and how much memory it takes whenever it is asked. */
startBackend({ port: 0, control: true }).then(({ origin }) => {
  process.on('message', () => process.send?.(process.memoryUsage.rss()));
  process.on('disconnect', () => process.exit());
  process.send?.(origin);
});
