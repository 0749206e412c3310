import { networkInterfaces } from 'node:os';
import { type Backend, startBackend } from './server';

const { ORLEM_PORT, ORLEM_NETWORK, ORLEM_APP_FOLDER, ORLEM_APP_ORIGIN, ORLEM_CONTROL } =
  process.env;
const port = Number(ORLEM_PORT ?? 4310);

/** With ORLEM_NETWORK=1, phones in the same network reach the app as well. */
const network = ORLEM_NETWORK
  ? Object.values(networkInterfaces())
      .flat()
      .find((address) => address?.family === 'IPv4' && !address.internal)?.address
  : undefined;

function announce({ origin, close }: Backend): void {
  console.log(`Orlem is open at ${origin}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void close().then(() => process.exit(0)));
  }
}

function giveUp(error: Error & { code?: string }): void {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(
    `Port ${port} is in use: end the other program, or choose another port with ORLEM_PORT.`,
  );
  process.exit(1);
}

startBackend({
  port,
  host: network && '0.0.0.0',
  publicHost: network,
  appFolder: ORLEM_APP_FOLDER,
  appOrigin: ORLEM_APP_ORIGIN,
  control: ORLEM_CONTROL === '1',
}).then(announce, giveUp);
