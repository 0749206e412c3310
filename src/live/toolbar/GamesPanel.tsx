/*
 * Connects the game panel to the live room by handing it the room's history id, its navigator and
 * the report for buttons.
 */
import { GamePanel } from '@/games/GamePanel';
import type { PanelProps } from '../panels/createPanels';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';

/**
 * Declaration merging adds this entry to the list of panels; the empty record says that it needs
 * no props.
 */
declare module '../panels/createPanels' {
  interface RoomPanels {
    /** Small games during the conversation. */
    games: Record<never, never>;
  }
}

export default function GamesPanel({ close }: PanelProps) {
  const { about, navigator } = useRoom();
  const roomHistoryId = about.usePart((room) => room.roomHistoryId);
  return (
    <GamePanel
      roomHistoryId={roomHistoryId}
      navigator={navigator}
      report={useButtonReport()}
      close={close}
    />
  );
}
