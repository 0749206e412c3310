import type { Page } from '@playwright/test';

interface Counted {
  peers: RTCPeerConnection[];
}

/** Runs in the page, before it connects: keeps hold of the connections that voices and videos come over. */
export function countPackets(): void {
  const peers: RTCPeerConnection[] = [];
  Object.assign(globalThis, {
    peers,
    RTCPeerConnection: class extends RTCPeerConnection {
      constructor(options?: RTCConfiguration) {
        super(options);
        peers.push(this);
      }
    },
  });
}

const received = (page: Page, kind: 'audio' | 'video') =>
  page.evaluate(async (wanted) => {
    const { peers } = globalThis as unknown as Counted;
    let packets = 0;
    for (const peer of peers.filter(({ connectionState }) => connectionState !== 'closed')) {
      for (const stat of (await peer.getStats()).values()) {
        if (stat.type === 'inbound-rtp' && stat.kind === wanted) packets += stat.packetsReceived;
      }
    }
    return packets;
  }, kind);

/** How many packets come within a second. */
export async function flow(page: Page, kind: 'audio' | 'video' = 'audio') {
  const before = await received(page, kind);
  await page.waitForTimeout(1000);
  return (await received(page, kind)) - before;
}
