import type { Handler } from '../http/ApiRequest';
import { configuration } from '../seed/configuration';

/** The static files of the service, and the partner's live product. */
export const files: Record<string, Handler> = {
  'GET /config_info.json': () => ({ lastUpdateAt: 1 }),
  'GET /config.json': ({ world }) => configuration(world.files.address),
  'GET /remote_flags.json': ({ world }) => world.flags,
  'GET /Orlem/iOS/update.json': () => ({ production: {} }),
  'GET /Orlem/Android/update.json': () => ({ production: {} }),

  // The partner's live product has the same hosts on air.
  'GET /api/v1/cells': ({ world }) => ({
    cells: world.streams.onAir.map(({ id, host }) => ({
      stream: {
        liveStreamID: String(id),
        userID: String(host.id),
        streamerType: 0,
        userInfo: {
          picture: `pictures/face/${host.id}.png`,
          displayName: host.name,
          region: host.country,
        },
      },
    })),
  }),
  // So has the audio service outside the app, on two pages.
  'GET /api/v1/lives': ({ world, text }) => {
    const all = world.streams.onAir.map(({ id, host, title, audience }) => ({
      id,
      title,
      now_viewer_count: audience.size,
      streamer: { name: host.name, avatar_url: host.picture?.url },
    }));
    const middle = Math.ceil(all.length / 2);
    return text('cursor')
      ? { data: all.slice(middle), cursor: '' }
      : { data: all.slice(0, middle), cursor: 'second' };
  },
};
