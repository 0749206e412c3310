import { PKStage } from '../../pk/PKStage';
import { Stage } from '../../seats/Stage';
import { useRoom } from '../useRoom';

/** What the room is there for: the people on their seats, or what its host has begun. */
export function Scene() {
  const isOnPK = useRoom().pk.usePart(({ contest }) => contest !== undefined);
  return isOnPK ? <PKStage /> : <Stage />;
}
