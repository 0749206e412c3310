import { createStore } from '@/core/createStore';

declare module '../room/Room' {
  interface RoomParts {
    panels: ReturnType<typeof createPanels>;
  }
}

/**
 * The sheets over a room, by name with their properties. Each subject adds its own here, beside its code, and to the
 * list in `live/roomPanels`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RoomPanels {}

type PanelName = keyof RoomPanels & string;

/** Common properties of all panels: each draws a `SlideUpSheet`, and closes it by `close`. */
export interface PanelProps {
  close: () => void;
}

interface OpenPanel {
  name: PanelName;
  props: object;
  /** Unique for each opening. */
  number: number;
}

/** Only one sheet is open; the next one replaces it. A second press on the same button opens no other. */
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
