/*
 * Builds a face from the streamer's picture and the id of the live, since a streamer has no id
 * here.
 */
import { faceOf } from '@/ui/faceOf';
import type { WaveLive } from './wave';

export const waveFace = ({ id, streamer }: WaveLive) =>
  faceOf({ id, picture: { url: streamer?.avatar_url } }, 'stranger');
