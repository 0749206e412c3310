/*
 * Puts the Stage in a sheet and adds the `seats` key to RoomPanels, the one that SpeakersRow
 * passes to `showPanel`.
 */
import { Strings } from '@/i18n/Strings';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { Stage } from './Stage';

declare module '../panels/createPanels' {
  interface RoomPanels {
    /** All seats, for scenes without them. */
    seats: Record<never, never>;
  }
}

export default function SeatsPanel({ close }: PanelProps) {
  return (
    <PanelSheet title={Strings.seats} close={close}>
      <Stage />
    </PanelSheet>
  );
}
