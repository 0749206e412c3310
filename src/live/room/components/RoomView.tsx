import type { LiveRoom } from '../Room';
import { RoomProvider } from '../useRoom';
import { LiveSummaryView } from './LiveSummaryView';
import { RoomBody } from './RoomBody';
import { StreamEndedView } from './StreamEndedView';

/** A room in whatever state it is. */
export function RoomView({ room }: { room: LiveRoom }) {
  const phase = room.about.usePart((about) => about.phase);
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
