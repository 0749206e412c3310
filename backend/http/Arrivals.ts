import { allowed } from '../world/allowed';

interface Arrival {
  bytes: number;
  readonly breakOff: () => void;
}

interface Address {
  bytes: number;
  /** The one that has been silent for longest first. */
  readonly arrivals: Set<Arrival>;
}

/**
 * The requests that are still coming in. Where those of one network address hold too much, the one that has been silent
 * for longest is broken off: a device that goes on sending gets through.
 */
export class Arrivals {
  private readonly all = new Map<string, Address>();

  /** `grow` counts the bytes that have come, `end` forgets the request. */
  begin(from: string, breakOff: () => void) {
    const address = this.all.get(from) ?? { bytes: 0, arrivals: new Set() };
    this.all.set(from, address);
    const own: Arrival = { bytes: 0, breakOff };
    address.arrivals.add(own);
    const forget = (one: Arrival) => {
      if (!address.arrivals.delete(one)) return;
      address.bytes -= one.bytes;
      if (address.arrivals.size === 0) this.all.delete(from);
    };
    return {
      grow(bytes: number): void {
        if (!address.arrivals.delete(own)) return;
        address.arrivals.add(own);
        own.bytes += bytes;
        address.bytes += bytes;
        for (const one of address.arrivals) {
          if (address.bytes <= allowed.arriving) return;
          forget(one);
          one.breakOff();
        }
      },
      end: () => forget(own),
    };
  }
}

/** Those of requests, and of voices whose member nobody knows yet. */
export const arrivals = new Arrivals();
