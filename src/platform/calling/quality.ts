interface Arrival {
  /** The share of lost packets, from 0 to 1. */
  loss: number;
  /** In seconds, to the relay and back. */
  roundTrip: number;
}

/** The limits of each level, the best first. */
const levels: readonly (readonly [level: number, worst: Arrival])[] = [
  [4, { loss: 0.02, roundTrip: 0.2 }],
  [3, { loss: 0.05, roundTrip: 0.4 }],
  [2, { loss: 0.12, roundTrip: 0.8 }],
  [1, { loss: 0.3, roundTrip: 2 }],
];

/** The quality of a connection for voices, from 0 to 4. */
export const quality = ({ loss, roundTrip }: Arrival): number =>
  levels.find(([, worst]) => loss <= worst.loss && roundTrip <= worst.roundTrip)?.[0] ?? 0;

interface Stat {
  type: string;
  kind?: string;
  packetsLost?: number;
  packetsReceived?: number;
  currentRoundTripTime?: number;
}

/** Measures the packets since the last call from a connection's counters. */
export function createArrivalMeter() {
  let before = { lost: 0, received: 0 };

  return (stats: Iterable<Stat>): Arrival => {
    const now = { lost: 0, received: 0 };
    let roundTrip = 0;
    for (const stat of stats) {
      roundTrip = Math.max(roundTrip, stat.currentRoundTripTime ?? 0);
      if (stat.type !== 'inbound-rtp' || stat.kind !== 'audio') continue;
      now.lost += stat.packetsLost ?? 0;
      now.received += stat.packetsReceived ?? 0;
    }
    const lost = Math.max(0, now.lost - before.lost);
    const expected = lost + now.received - before.received;
    before = now;
    return { loss: expected > 0 ? lost / expected : 0, roundTrip };
  };
}
