import { type ComponentType, lazy, Suspense } from 'react';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { Boundary } from '@/platform/navigator/Boundary';
import { useRoom } from '../room/useRoom';
import { roomPanels } from '../roomPanels';
import type { PanelProps } from './createPanels';

const panels = Object.fromEntries(
  Object.entries(roomPanels).map(([name, load]) => [
    name,
    lazy(() => untilLoaded(load as () => Promise<{ default: ComponentType<PanelProps> }>)),
  ]),
);

/** The sheet that is open over the room. */
export function PanelHost() {
  const { panels: state } = useRoom();
  const open = state.use();
  const Panel = open && panels[open.name];
  if (!Panel) return null;
  const { name, props, number } = open;
  // One that slides out late must not take its follower with it.
  const close = () => state.get() === open && state.close();
  return (
    <Boundary key={number} place={`live room panel ${name}`} isOptional>
      <Suspense>
        <Panel {...props} close={close} />
      </Suspense>
    </Boundary>
  );
}
