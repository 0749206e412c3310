import { EventBus } from '@/core/EventBus';
import { serviceNow } from '@/core/time/serviceClock';
import type { RedEnvelope } from './RoomNode';

export interface OpenEnvelope extends Pick<RedEnvelope, 'available_at'> {
  /** The same in milliseconds. */
  timestamp: number;
  envelopeName: string;
}

declare module '@/core/EventBus' {
  interface Events {
    /** False when none are left. */
    RadioRoomRedEnvelopes: OpenEnvelope[] | false;
  }
}

const OPEN_MS = 120_000;

/** Kept between rooms, so that the next one does not show the last one's envelopes. */
let haveBeenTold = false;

/** Reports the envelopes that can still be opened, the oldest first, or that none are left. */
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
