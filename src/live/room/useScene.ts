import { useRoom } from './useRoom';

/** What fills the stage of the room: a PK contest, else the host's video, else the seats. */
export function useScene(): 'contest' | 'video' | 'seats' {
  const { pk, video } = useRoom();
  const isOnPK = pk.usePart(({ contest }) => contest !== undefined);
  const hasVideo = video.useShown() !== undefined;
  return isOnPK ? 'contest' : hasVideo ? 'video' : 'seats';
}
