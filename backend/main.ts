import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { dirname, join } from 'node:path';
import { type Backend, startBackend } from './server';

const {
  ORLEM_PORT,
  ORLEM_NETWORK,
  ORLEM_APP_FOLDER,
  ORLEM_APP_ORIGIN,
  ORLEM_CONTROL,
  ORLEM_PROXY_HEADER,
} = process.env;

/** Made on this machine at the first start, and never part of the program. */
function keptSecret(): Buffer | undefined {
  const file = join(__dirname, '../.cache/secret');
  try {
    if (!existsSync(file)) {
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(file, randomBytes(32), { flag: 'wx', mode: 0o600 });
    }
    return readFileSync(file);
  } catch {
    // Where nothing can be kept, a restart signs everybody out.
    return undefined;
  }
}

/** With ORLEM_NETWORK=1, phones in the same network reach the app as well. */
const network = ORLEM_NETWORK
  ? Object.values(networkInterfaces())
      .flat()
      .find((address) => address?.family === 'IPv4' && !address.internal)?.address
  : undefined;

function announce({ origin, world, close }: Backend): void {
  console.log(`Orlem is open at ${origin}`);
  world.events.on('letter', ({ to, text }) => console.log(`For ${to}: ${text}`));
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void close().then(() => process.exit(0)));
  }
}

startBackend({
  port: Number(ORLEM_PORT ?? 0),
  host: network && '0.0.0.0',
  publicHost: network,
  appFolder: ORLEM_APP_FOLDER,
  appOrigin: ORLEM_APP_ORIGIN,
  control: ORLEM_CONTROL === '1',
  proxyHeader: ORLEM_PROXY_HEADER,
  secret: keptSecret(),
}).then(announce);
