/** @jest-environment node */
import { type Backend, startBackend } from '../server';
import type { Member } from '../world/Member';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0, control: true });
});
afterAll(() => backend.close());

it('names the keys of entries to their sender alone, and leaves unread what they have not seen', async () => {
  const { members, rooms } = backend.world;
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  const room = rooms.befriend(ann, bob);
  rooms.write(room, bob, 'message', { message: 'Are you there?' });
  const headers = { 'Idempotency-Key': 'the-key' };
  const body = JSON.stringify({ token: ann.token, message: 'Yes' });
  const address = `${backend.origin}/api/rooms/${room.id}/message`;
  for (const _ of [1, 2]) await fetch(address, { method: 'POST', headers, body });

  const keysFor = async ({ token = '' }: Member) => {
    const query = new URLSearchParams({ token, room_id: String(room.id) });
    const page = await fetch(`${backend.origin}/mobileapi/room/histories?${query}`);
    return (await page.json()).histories.map(({ key }: { key?: string }) => key);
  };
  expect(await keysFor(ann)).toEqual([undefined, 'the-key']);
  expect(await keysFor(bob)).toEqual([undefined, undefined]);
  expect([ann, bob].map((member) => rooms.unread(room, member))).toEqual([1, 1]);
});
