/*
 * Hands the room to everything below it and picks the page by its phase: `entering` and `open`
 * share the live body, `ended` and `refused` the same closing page.
 */
import { LiveSummaryView } from '../../end/LiveSummaryView';
import { StreamEndedView } from '../../end/StreamEndedView';
import type { LiveRoom } from '../Room';
import { RoomProvider } from '../useRoom';
import { RoomBody } from './RoomBody';

/** A room in whatever state it is. */
export function RoomView({ room }: { room: LiveRoom }) {
  const phase = room.about.usePart((about) => about.phase);
  // The number differs for each visit, so the key makes React build the page anew and no local
  // state passes from one room to the next.
  return (
    <RoomProvider value={room} key={room.number}>
      {phase === 'over' ? (
        <LiveSummaryView />
      ) : phase === 'ended' || phase === 'refused' ? (
        <StreamEndedView />
      ) : (
        <RoomBody />
      )}
    </RoomProvider>
  );
}
