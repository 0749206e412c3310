import { type ComponentType, lazy, Suspense, useEffect } from 'react';
import { quietly } from '@/core/quietly';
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

/** By then the room has loaded. */
const AHEAD_MS = 3_000;

/** The open sheet over the room. The gift sheet's code loads ahead, as most members open it. */
export function PanelHost() {
  const { panels: state } = useRoom();
  const open = state.use();
  useEffect(() => {
    const timer = setTimeout(() => quietly(roomPanels.gift), AHEAD_MS);
    return () => clearTimeout(timer);
  }, []);
  const Panel = open && panels[open.name];
  if (!Panel) return null;
  const { name, props, number } = open;
  // A sheet that closes late must not close the next one.
  const close = () => state.get() === open && state.close();
  return (
    <Boundary key={number} place={`live room panel ${name}`} isOptional>
      <Suspense>
        <Panel {...props} close={close} />
      </Suspense>
    </Boundary>
  );
}
