import { createStore } from '@/core/createStore';

declare module '../room/Room' {
  interface RoomParts {
    panels: ReturnType<typeof createPanels>;
  }
}

/**
 * The sheets that come up over a room, each by name with what it is given. A subject adds its own here, beside its code,
 * and to the list in `live/roomPanels`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RoomPanels {}

type PanelName = keyof RoomPanels & string;

/** What every panel gets beside its own: it draws a `SlideUpSheet`, whose way out this is. */
export interface PanelProps {
  close: () => void;
}

interface OpenPanel {
  name: PanelName;
  props: object;
  /** Another for each opening. */
  number: number;
}

/** One sheet is open at a time; the next one takes its place. A second press while it is on its way opens no other. */
export function createPanels() {
  const open = createStore<OpenPanel | undefined>(undefined);
  let number = 0;
  return {
    get: open.get,
    use: open.use,
    watch: open.watch,
    showPanel<N extends PanelName>(name: N, props: RoomPanels[N]): void {
      const last = open.get();
      if (last?.name === name && JSON.stringify(last.props) === JSON.stringify(props)) return;
      number += 1;
      open.set({ name, props: { ...(props as object) }, number });
    },
    close: () => open.set(undefined),
  };
}
