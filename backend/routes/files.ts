import type { Handler } from '../http/ApiRequest';
import { configuration } from '../seed/configuration';

/** The static files of the service. */
export const files: Record<string, Handler> = {
  'GET /config_info.json': () => ({ lastUpdateAt: 1 }),
  'GET /config.json': ({ world }) => configuration(world),
  'GET /remote_flags.json': ({ world }) => world.flags,
  'GET /Orlem/iOS/update.json': () => ({ production: {} }),
  'GET /Orlem/Android/update.json': () => ({ production: {} }),
};
