/*
 * Tells whether a contest is on, and whether seats on air or a shown video take up the stage.
 */
import { useRoom } from '../../room/useRoom';

/** What the stage shows besides the host. */
export function useStage() {
  const { pk, seats, video } = useRoom();
  const onPK = pk.usePart(({ contest }) => contest !== undefined);
  const hasSeats = seats.usePart(({ onAirFeature }) => onAirFeature);
  const hasVideo = video.useShown() !== undefined;
  return { onPK, isStageShown: hasSeats || hasVideo };
}
