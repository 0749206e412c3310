import type { Page } from '@playwright/test';
import { type Backend, expect, test } from './journey';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

interface Member {
  id: number;
  token: string;
}

const ALEX = 144;
const SAM = 141;

const member = (backend: Backend, id: number) => backend.control<Member>('token', { id });

/** Places a call, and answers the name of its channel. */
async function placeCall(backend: Backend, caller: Member, callee: Member): Promise<string> {
  await backend.control('act', { action: 'message', id: caller.id, to: callee.id, text: 'hi' });
  const ask = async (path: string, options?: RequestInit) =>
    (await fetch(`${backend.origin}${path}?token=${caller.token}`, options)).json();
  const rooms: { id: number; other: Member }[] = await ask('/api/rooms');
  const room = rooms.find(({ other }) => other.id === callee.id);
  const { call } = await ask(`/api/rooms/${room?.id}/room_histories/call`, { method: 'POST' });
  return call.roomname;
}

/** Opens the page of voice channels, with a count of what arrives. */
async function openChannels(page: Page, { id, token }: Member, channel: string): Promise<void> {
  await page.evaluate(() => {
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
  });
  await button(page, 'Channels').click();
  await page.getByLabel('Channel').fill(channel);
  await page.getByLabel('Token').fill(token);
  await page.getByLabel('Member').fill(String(id));
}

const received = (page: Page, kind: 'audio' | 'video') =>
  page.evaluate(async (wanted) => {
    const { peers } = globalThis as unknown as { peers: RTCPeerConnection[] };
    let packets = 0;
    for (const peer of peers.filter(({ connectionState }) => connectionState !== 'closed')) {
      for (const stat of (await peer.getStats()).values()) {
        if (stat.type === 'inbound-rtp' && stat.kind === wanted) packets += stat.packetsReceived;
      }
    }
    return packets;
  }, kind);

test('two members of a call hear each other', async ({ backend, phone }) => {
  const [alex, sam] = [await member(backend, ALEX), await member(backend, SAM)];
  const channel = await placeCall(backend, alex, sam);
  const [one, two] = [await phone({ address: '/gallery' }), await phone({ address: '/gallery' })];
  await openChannels(one, alex, channel);
  await openChannels(two, sam, channel);
  await button(one, 'Call').click();
  await expect(one.getByText('AgoraJoinChannel')).toBeVisible();
  await button(two, 'Call').click();
  await expect(two.getByText(`AgoraUserJoined ${alex.id}`)).toBeVisible();
  await expect(one.getByText(`AgoraUserJoined ${sam.id}`)).toBeVisible();
  await expect.poll(() => received(one, 'audio')).toBeGreaterThan(50);
  await expect.poll(() => received(two, 'audio')).toBeGreaterThan(50);
});
