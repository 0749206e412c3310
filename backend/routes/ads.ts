import type { Handler } from '../http/ApiRequest';

/** Plays the network whose videos bring a reward: how long the next one is, in seconds. */
export const ads: Record<string, Handler> = { 'GET /ads/video': () => ({ seconds: 5 }) };
