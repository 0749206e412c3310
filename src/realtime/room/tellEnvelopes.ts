import { EventBus } from '@/core/EventBus';
import { serviceNow } from '@/core/time/serviceClock';
import type { RedEnvelope } from './RoomNode';

export interface OpenEnvelope extends Pick<RedEnvelope, 'available_at'> {
  /** The same moment in milliseconds. */
  timestamp: number;
  envelopeName: string;
}

declare module '@/core/EventBus' {
  interface Events {
    /** False when there are none any more. */
    RadioRoomRedEnvelopes: OpenEnvelope[] | false;
  }
}

const OPEN_MS = 120_000;

/** Also remembered from room to room, so that the next one does not show the envelopes of the last. */
let haveBeenTold = false;

/** Tells the envelopes that can still be opened, in the order in which they came, or that there are none any more. */
export function tellEnvelopes(envelopes?: RedEnvelope[]): void {
  if (!envelopes) {
    if (haveBeenTold) EventBus.emit('RadioRoomRedEnvelopes', false);
    return;
  }
  haveBeenTold = true;
  const open = Object.values(envelopes)
    .map(({ envelope_name: envelopeName, available_at }) => ({
      timestamp: Date.parse(available_at),
      envelopeName,
      available_at,
    }))
    .filter(({ timestamp }) => timestamp + OPEN_MS >= serviceNow())
    .sort((a, b) => a.timestamp - b.timestamp);
  EventBus.emit('RadioRoomRedEnvelopes', open);
}
