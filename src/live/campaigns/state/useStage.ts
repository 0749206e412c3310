import { useRoom } from '../../room/useRoom';

/** What there is to see in the room beside its host. */
export function useStage() {
  const { pk, seats, video } = useRoom();
  const onPK = pk.usePart(({ contest }) => contest !== undefined);
  const hasSeats = seats.usePart(({ onAirFeature }) => onAirFeature);
  const hasVideo = video.useShown() !== undefined;
  return { onPK, isStageShown: hasSeats || hasVideo };
}
