/*
 * Follows calls that a push announces on an iPhone, from the first ring to the silence afterwards.
 * A push goes to the running app with ring, or starts a closed one with rungBy; then the test
 * answers, hangs up or waits. Alex has no phone here: the backend calls and hangs up in that
 * member's name. Android is skipped throughout.
 */
import { ALEX, expect, SAM, test } from './handset';

test("a friend's call rings on a locked iPhone and is answered there, also when the app is closed", async ({
  handset,
  backend,
  os,
}) => {
  test.skip(os === 'android', 'It rings with a notification.');
  const phone = await handset({ member: SAM });
  await phone.sees('Start Chat');
  await phone.leave();
  // The push carries the number of a call that the backend has really placed, so answering it can
  // connect.
  const call = async () => {
    const { id } = await backend.control<{ id: number }>('act', {
      action: 'call',
      id: ALEX,
      to: SAM,
    });
    return { type: 'star_call', rid: id };
  };

  await test.step('the caller gives up', async () => {
    await phone.ring(await call());
    await backend.control('act', { action: 'hangup', id: ALEX, to: SAM });
    await phone.stopsRinging();
  });

  await test.step('the member answers, and hangs up there', async () => {
    await phone.ring(await call());
    await phone.answerRing();
    await phone.sees(/^\d\d:\d\d$/);
    // One recording during the call and none after it: the microphone has to be let go even when
    // the call is ended from the ringing screen.
    await expect.poll(() => phone.recording()).toHaveLength(1);
    await phone.endRing();
    await expect.poll(() => phone.recording()).toEqual([]);
  });

  await test.step('the same with a closed app', async () => {
    // The call is placed before the restart, because the argument is evaluated first.
    await phone.restart({ rungBy: await call() });
    await phone.answerRing();
    await phone.sees(/^\d\d:\d\d$/);
    await backend.control('act', { action: 'hangup', id: ALEX, to: SAM });
    await phone.stopsRinging();
  });
});

test('a member who answers without a connection is free when the caller has given up', async ({
  handset,
  backend,
  os,
}) => {
  test.skip(os === 'android', 'It rings with a notification.');
  const phone = await handset({ member: SAM });
  await phone.finds('Start Chat');
  await phone.settles();
  // Cut off only once the app has settled, so that it is the answer which cannot get through. The
  // caller hangs up meanwhile, and the app can learn of it only when it is connected again.
  await phone.connect(false);
  const { id: rid } = await backend.control<{ id: number }>('act', {
    action: 'call',
    id: ALEX,
    to: SAM,
  });
  await phone.ring({ type: 'star_call', rid });
  await phone.answerRing();
  await backend.control('act', { action: 'hangup', id: ALEX, to: SAM });
  await phone.connect(true);
  await phone.stopsRinging();
  // Hearing somebody new shows that the lost call no longer holds the member.
  await phone.press('Start Chat');
  await phone.hears();
});

test('an iPhone rings for nobody who has signed out', async ({ handset, os }) => {
  test.skip(os === 'android', 'It rings with a notification.');
  const phone = await handset({ member: SAM });
  await phone.finds('Start Chat');
  await phone.press(/^Settings/);
  // The lookahead passes over "Privacy Policy".
  await phone.press(/^Privacy(?! Policy)/);
  await phone.press(/^Log Out/);
  await phone.sees('Voice-chat and meet new people');
  await phone.ring({ type: 'star_call', rid: 1 });
  await expect(phone.answerRing()).rejects.toThrow('Nobody calls');
});

// One session has a token stored that is no longer accepted, the other has none at all.
for (const [ended, storage] of [
  ['was refused', { USER_TOKEN: 'ended' }],
  ['is gone', {}],
] as const)
  test(`an iPhone falls silent when a call starts the app whose session ${ended}`, async ({
    handset,
    os,
  }) => {
    test.skip(os === 'android', 'It rings with a notification.');
    const push = { type: 'star_call', rid: 1 };
    const phone = await handset({ rungBy: push, storage });
    await phone.stopsRinging();
    // The app is running by now, and a second push must leave nothing to answer either.
    await phone.ring(push);
    await expect(phone.answerRing()).rejects.toThrow('Nobody calls');
  });
