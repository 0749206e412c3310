/** @jest-environment node */
import { HOUR, SECOND } from '@/core/time/units';
import { startService } from '../../../backend/realtime/startService';
import { openPhone, type Phone, until } from '../testing/openPhone';

let service: Awaited<ReturnType<typeof startService>>;
let ann: Phone;

// Each test has a service and a phone of its own. Ann is a member from the start, but the tests
// sign her in themselves.
beforeEach(async () => {
  service = await startService();
  ann = await openPhone(service.origin, service.world.members.add({ name: 'Ann' }));
});
afterEach(async () => {
  await ann.close();
  service.stop();
});

/**
 * Reads what the service has stored, not what the phone believes.
 */
const read = (child: string) => service.databases.member.read(`users/${ann.member.id}/${child}`);
const signal = (event: object) =>
  service.databases.member.push(`users/${ann.member.id}/callEvents`, event);

it('takes each waiting call signal once', async () => {
  // These three are written before the login, so they wait in the inbox. The login must deliver
  // them just as it does later ones.
  signal({ type: 'has_call', rid: 7 });
  signal({ type: 'stop', rid: 7 });
  signal({ type: 'has_call', random_text_rid: 8 });
  await ann.firebase.login(ann.user);
  // The inbox reads as null once each event has been removed on delivery, so that the next login
  // can't ring for it again.
  await until(() => ann.told('HasCall').length === 2 && read('callEvents') === null);
  // This one arrives while the phone is already listening.
  signal({ type: 'hangup', rid: 7 });
  await until(() => ann.told('CallEvent').length === 2);
  expect(ann.told('HasCall')).toEqual([
    { rid: 7, isRandomText: false },
    { rid: 8, isRandomText: true },
  ]);
  expect(ann.told('CallEvent').map(({ type }) => type)).toEqual(['stop', 'hangup']);
});

it('goes by the clock of the service, and by no hand that sets that of the phone', async () => {
  service.world.clock.move(HOUR);
  const difference = () => Math.abs(ann.serviceNow() - service.world.clock.now());
  // Before the login the phone has not heard that the service's clock moved.
  expect(difference()).toBeGreaterThan(HOUR - SECOND);
  await ann.firebase.login(ann.user);
  await until(() => difference() < SECOND);
  // With the phone's own clock at 0, a time still derived from Date.now would be off by decades.
  const phone = jest.spyOn(Date, 'now').mockReturnValue(0);
  const shown = ann.serviceNow();
  phone.mockRestore();
  expect(service.world.clock.now() - shown).toBeLessThan(SECOND);
});

it('knows the time after the sleep of a device on which the app’s own stood still', async () => {
  service.world.clock.move(HOUR);
  const difference = () => Math.abs(ann.serviceNow() - service.world.clock.now());
  await ann.firebase.login(ann.user);
  await until(() => difference() < SECOND);
  // In a live room the connection stays.
  ann.takeRoomStep('join', 5);
  ann.setAppState('background');
  const awake = performance.now.bind(performance);
  // Puts the phone's running time an hour back, as if it had stood still during an hour of sleep.
  // The connection has stayed, so only the return of the app can cause a new question for the
  // time.
  const slept = jest.spyOn(performance, 'now').mockImplementation(() => awake() - HOUR);
  expect(difference()).toBeGreaterThan(HOUR - SECOND);
  ann.setAppState('active');
  await until(() => difference() < SECOND);
  slept.mockRestore();
  ann.takeRoomStep('end');
});

it('shows the member online while the app is seen or a room goes on, and offline after sign-out', async () => {
  const isOnline = (value: boolean) => until(() => read('online/in') === value);
  await ann.firebase.login(ann.user);
  await isOnline(true);
  // The late end of an earlier connection.
  service.databases.member.set(`users/${ann.member.id}/online/in`, false);
  // The phone itself must write true again, since nothing else here does.
  await isOnline(true);
  ann.setAppState('background');
  await isOnline(false);
  ann.setAppState('active');
  await isOnline(true);
  ann.takeRoomStep('join', 5);
  ann.setAppState('background');
  // The value is true already, so waiting for it would pass at once. The pause gives a wrong
  // change the time to arrive.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(read('online/in')).toBe(true);
  // The room ends while the phone is in a pocket: from now on only notifications reach the member.
  ann.takeRoomStep('end');
  await isOnline(false);
  ann.setAppState('active');
  await isOnline(true);
  await ann.firebase.signOut();
  await isOnline(false);
  await ann.firebase.login(ann.user);
  await isOnline(true);
});

it('loses nothing that is asked while the member is still being signed in', async () => {
  const stream = service.world.streams.open(ann.member, 'Early');
  // Not awaited, so that the two calls below run while the sign-in is still going on.
  const signingIn = ann.firebase.login(ann.user);
  ann.firebase.startRadio(stream.id, true, ann.member.id, 1);
  ann.firebase.setRadioRoomTopic('Early birds');
  await signingIn;
  // Object turns the null of a room that is not yet written into an empty object, so polling
  // doesn't throw.
  const room = () => Object(service.databases.live.read(`radio_room/${stream.id}`));
  await until(() => room().topic === 'Early birds' && room().online_state?.online);
});

it('names the member who is signed in now', async () => {
  await expect(ann.firebase.getIdToken()).rejects.toThrow();
  await ann.firebase.login(ann.user);
  // The second part of the token holds its claims, with the member's id as `sub`.
  const member = async () =>
    JSON.parse(atob((await ann.firebase.getIdToken()).split('.')[1] ?? '')).sub;
  expect(await member()).toBe(String(ann.member.id));
  await ann.firebase.signOut();
  const bob = service.world.members.add({ name: 'Bob' });
  // Ann's login is overtaken by Bob's before it ends. Whichever answer comes first, the token must
  // name Bob.
  void ann.firebase.login(ann.user);
  await ann.firebase.login(Object.assign(new ann.User(), { id: bob.id, firebaseToken: bob.token }));
  expect(await member()).toBe(String(bob.id));
});
