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

it('calls friends into each new live room, in words of their own language', async () => {
  const { members, rooms, streams } = backend.world;
  const [mia, tom, lin] = [
    members.add({ name: 'Mia' }),
    members.add({ name: 'Tom' }),
    members.add({ name: 'Lin', language: 'zh' }),
  ];
  const [withTom, withLin] = [rooms.befriend(mia, tom), rooms.befriend(tom, lin)];
  const call = (name: string, { token = '' }: Member, fields: object, method = 'GET') => {
    const query = new URLSearchParams({ token, ...fields });
    return fetch(`${backend.origin}${name}?${query}`, { method }).then((reply) => reply.json());
  };
  const share = (from: Member, id: number, stream_room_id: number) =>
    call('/api/rooms/share_stream_room', from, { id, stream_room_id }, 'POST');
  const isShared = async (stream_room_id: number) => {
    const [room] = await call('/api/rooms/normal_rooms', mia, { stream_room_id, limit: 30 });
    return room.is_shared;
  };
  const yesterday = streams.open(mia, 'Last songs');
  await share(mia, withTom.id, yesterday.id);
  const today = streams.open(mia, 'New songs');
  expect([await isShared(yesterday.id), await isShared(today.id)]).toEqual([true, false]);

  await share(tom, withLin.id, today.id);
  const newest = async (member: Member, room_id: number) => {
    const { histories } = await call('/mobileapi/room/histories', member, { room_id });
    return histories.at(-1);
  };
  expect(await newest(tom, withTom.id)).toMatchObject({
    message: 'Come to my live room!',
    streamer_info: { id: mia.id },
  });
  expect(await newest(lin, withLin.id)).toMatchObject({ message: '一起去 Mia 的直播間吧！' });
});
