import { useRoom } from './useRoom';

/** What the room is there for now: a contest before the host's picture, and that before the people on their seats. */
export function useScene(): 'contest' | 'video' | 'seats' {
  const { pk, video } = useRoom();
  const isOnPK = pk.usePart(({ contest }) => contest !== undefined);
  const hasVideo = video.useShown() !== undefined;
  return isOnPK ? 'contest' : hasVideo ? 'video' : 'seats';
}
