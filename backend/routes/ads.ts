import type { Handler } from '../http/ApiRequest';

/** Plays the network whose videos bring a reward. */
export const ads: Record<string, Handler> = {
  'GET /ads/video': ({ world, member }) => ({ seconds: world.videos.fetch(member('user_id')) }),
  'POST /ads/watched': ({ world, member }) => world.videos.end(member('user_id')),
};
