/** @jest-environment node */
import { io, type Socket } from 'socket.io-client';
import { SECOND } from '@/core/time/units';
import type { Member } from '../../world/Member';
import { startService } from '../startService';

let service: Awaited<ReturnType<typeof startService>>;
let sockets: Socket[];
// Each test gets its own service, so nobody left waiting by one test can be matched in the next,
// and the clock starts afresh.
beforeEach(async () => {
  service = await startService();
  sockets = [];
});
afterEach(() => {
  for (const socket of sockets) socket.disconnect();
  service.stop();
});

/**
 * Taipei and Taoyuan lie about 24 km apart, which is why a distance of 50 lets them meet at once
 * and one of 10 does not.
 */
const taipei = { lat: 25.04, lon: 121.53 };
const taoyuan = { lat: 24.99, lon: 121.3 };
const tokyo = { lat: 35.68, lon: 139.69 };
const newYork = { lat: 40.71, lon: -74 };

const MAN = 1;
const WOMAN = 2;
/** He looks for women and she for men, so that two of him never meet. */
const him = { gender: true, orientation: WOMAN };
const her = { gender: false, orientation: MAN };

/** Somebody's phone joins the line. */
async function join(fields: Partial<Member>, request: object = {}) {
  const member = service.world.members.add({ name: 'Somebody', ...fields });
  // The token of the device is made from the member's id, so each member here counts as a separate
  // device.
  const query = { token: member.token, device_token: `${member.id}` };
  const socket = io(service.origin, { query, transports: ['websocket'], forceNew: true });
  sockets.push(socket);
  // Waiting for the answer fixes the order of the line: this member has joined before the next one
  // does.
  await socket.emitWithAck('join', request);
  return { member, socket };
}

/** Everybody who waits looks around once a second. */
function wait(seconds: number) {
  // Moves in steps of one second because each look books the next one a second later.
  for (let second = 0; second < seconds; second += 1) service.world.clock.move(SECOND);
}

function partnerOf(member: Member) {
  const { mates } = service.world;
  const mate = mates.all.find(({ members }) => members.includes(member));
  return mate && mates.other(mate, member).name;
}

/**
 * Her phone sends Tokyo as a chosen place. The row with latitude 43.06 moves that place some 800
 * km north, where nobody waits.
 */
const there = { ...tokyo, flying_mode: true };
// `first` is expected after 3 seconds and `later` after 20 more, so rows that start with undefined
// show the search growing wider with time. A latitude that is no number leaves her without a
// place, and she gets whoever has waited longest.
it.each<
  [string, wishes: Partial<Member>, request: object, first: string | undefined, later: string]
>([
  ['the one nearest to her', {}, taipei, 'Taoyuan', 'Taoyuan'],
  ['the one at the place that she has chosen', {}, there, 'Tokyo', 'Tokyo'],
  ['nobody at first where nobody is', {}, { ...there, lat: 43.06 }, undefined, 'Tokyo'],
  ['the one within her distance', { favor_distance: 50 }, taipei, 'Taoyuan', 'Taoyuan'],
  ['nobody at first within a smaller one', { favor_distance: 10 }, taipei, undefined, 'Taoyuan'],
  ['anybody where no place is known', {}, { lat: 'x' }, 'New York', 'New York'],
])('finds %s', async (_, wishes, request, first, later) => {
  // The men join from the farthest to the nearest. Taking simply the first in line would give New
  // York and fail the rows about distance.
  await join({ ...him, name: 'New York' }, newYork);
  await join({ ...him, name: 'Tokyo' }, tokyo);
  await join({ ...him, name: 'Taoyuan' }, taoyuan);
  const { member } = await join({ ...her, ...wishes }, request);
  wait(3);
  expect(partnerOf(member)).toBe(first);
  wait(20);
  expect(partnerOf(member)).toBe(later);
});

it('keeps to the distance of the one who is found, too', async () => {
  const { member } = await join(her, taipei);
  // She has searched for 30 seconds before he comes, so what holds the match back at first is his
  // limit of 10, not hers.
  wait(30);
  await join({ ...him, name: 'Taoyuan', favor_distance: 10 }, taoyuan);
  wait(3);
  expect(partnerOf(member)).toBeUndefined();
  wait(20);
  expect(partnerOf(member)).toBe('Taoyuan');
});

it('serves those first who have paid for it', async () => {
  await join({ ...him, name: 'Next door' }, taipei);
  const { socket } = await join({ ...him, name: 'In a hurry' }, taoyuan);
  // He is farther away and joined later than the other man, so nothing but this request can put
  // him ahead. It has to be answered before she joins.
  await socket.emitWithAck('fast_lineup', {});
  const { member } = await join(her, taipei);
  wait(3);
  expect(partnerOf(member)).toBe('In a hurry');
});

it('sends the resident of the place that was chosen', async () => {
  const { members, residents } = service.world;
  // Residents are named after the keys, hence the small letter in `tokyo`. Nobody else waits in
  // line, so a resident is sent once she has waited alone long enough; 7 seconds must cover that.
  for (const [name, place] of Object.entries({ taipei, newYork, tokyo }))
    residents.add(members.add({ name, ...place }));
  const { member } = await join({}, there);
  wait(7);
  expect(partnerOf(member)).toBe('tokyo');
});

it('asks whether others will do when nobody fits, until there is an answer', async () => {
  const { members, residents } = service.world;
  // Grace fits him in all but age: born in 1950, she is far beyond his maximum of 30.
  residents.add(members.add({ ...her, name: 'Grace', birthday: '1950-01-01', ...taipei }));
  const { member, socket } = await join({ ...him, favor_age_max: 30, language: 'ko' }, taipei);
  // Has to be called before the clock moves, since a dialog that arrives without a listener is
  // lost.
  const asked = () =>
    new Promise<{ title: string }>((resolve) => socket.once('radar_dialog', resolve));
  const answer = (adjust_filter: boolean) =>
    socket.emitWithAck('confirm_radar_dialog', { adjust_filter: { adjust_filter } });

  // Nothing has been offered yet, so even a yes is refused.
  expect(await answer(true)).toEqual({ success: false });
  let question = asked();
  wait(8);
  expect(await question).toMatchObject({
    image_type: 'radar',
    action: 'join',
    title: '지금은 조건에 맞는 사람이 없어요',
  });
  expect(await answer(false)).toEqual({ success: false });
  question = asked();
  // A question comes again a minute after the last one. Asked at second 7, he is asked again at
  // second 67, which this wait reaches from second 8.
  wait(60);
  await question;
  expect(partnerOf(member)).toBeUndefined();

  expect(await answer(true)).toEqual({ success: true });
  // The yes changes the search that is under way, and the next look, a second later, uses it. His
  // own age limit stays at 30.
  wait(1);
  expect(partnerOf(member)).toBe('Grace');
  expect(member.favor_age_max).toBe(30);
});
