import type { Handler } from '../http/ApiRequest';
import { viewersIn } from '../world/Streams';

/** The live rooms of other products, with the same hosts on air. */
export const partners: Record<string, Handler> = {
  'GET /api/v1/cells': ({ world }) => ({
    cells: world.streams.onAir.map(({ id, host }) => ({
      stream: {
        liveStreamID: String(id),
        userID: String(host.id),
        streamerType: 0,
        userInfo: {
          picture: `pictures/face/${host.id}.webp`,
          displayName: host.name,
          region: host.country,
        },
      },
    })),
  }),
  // The audio service outside the app, on two pages.
  'GET /api/v1/lives': ({ world, text }) => {
    const all = world.streams.onAir.map((stream) => ({
      id: stream.id,
      title: stream.title,
      now_viewer_count: viewersIn(stream),
      streamer: { name: stream.host.name, avatar_url: stream.host.picture?.url },
    }));
    const middle = Math.ceil(all.length / 2);
    return text('cursor')
      ? { data: all.slice(middle), cursor: '' }
      : { data: all.slice(0, middle), cursor: 'second' };
  },
};
