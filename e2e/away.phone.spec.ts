/*
 * Takes the app on a phone through being left, returned to and opened by a notification. The sound
 * of a live room or a call has to go on while the app is away, and the data of a notification has
 * to lead to its own place. Where two members talk, each has a handset of their own.
 */
import { ALEX, expect, SAM, test } from './handset';

const OLIVIA = '110';

test('a live room goes on while its listener looks at another app', async ({ handset }) => {
  const phone = await handset({ member: SAM });
  await phone.press(/^Live/);
  await phone.press(/^Olivia /);
  await phone.hears();
  await phone.leave();
  // Heard before the app comes back, so the sound cannot merely have begun again on return.
  await phone.hears();
  await phone.comeBack();
  await phone.finds('Say Hello!');
  await phone.hears();
  expect(await phone.faults()).toEqual([]);
});

test('a friend calls while the app is away', async ({ backend, handset }) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const sam = await handset({ member: SAM });
  const alex = await handset({ member: ALEX });
  await sam.finds('Start Chat');
  // Sam is away before Alex calls, so the call has to be there still on return.
  await sam.leave();
  await alex.press(/^Chat/);
  await alex.press('Friends');
  await alex.press(/^Sam/);
  await alex.press('Voice Call');
  await alex.sees('Ringing…');
  await sam.comeBack();
  await sam.sees('Want to chat with you');
  await sam.press('Voice Call');
  for (const phone of [sam, alex]) await phone.hears();

  // They still hear each other while one uses another app.
  await sam.leave();
  for (const phone of [sam, alex]) await phone.hears();
  await sam.comeBack();
  await sam.press('End');
  await alex.sees('The other user has ended the call.');
  // Recording may take a moment to stop, so both phones are asked until nothing is left.
  for (const phone of [sam, alex]) await expect.poll(() => phone.recording()).toEqual([]);
});

test('a pressed notification starts the app at its place', async ({ handset }) => {
  const data = { pnType: 'tab', tab: 'forum', push_id: '77', is_from_ol: '1' };
  const phone = await handset({ member: SAM, openedBy: data });
  await phone.finds('Forum Broadcast');
});

test('a live room that a notification has opened stays under the first press', async ({
  handset,
}) => {
  const data = { pnType: 'radio_live', user_id: OLIVIA, push_id: '78', is_from_ol: '1' };
  const phone = await handset({ member: SAM, openedBy: data });
  // This press must neither close the room nor end its sound.
  await phone.press('More');
  await phone.hears();
  await phone.sees('Share');
});

test('a pressed notification leads out of a live room, which goes on', async ({ handset }) => {
  const phone = await handset({ member: SAM });
  await phone.press(/^Live/);
  await phone.press(/^Olivia /);
  await phone.hears();
  await phone.leave();
  // The profile opens over the room. Back leaves only the profile, and a press on Olivia brings
  // the room up again.
  await phone.follow({ pnType: 'share_profile', userId: '102', is_from_ol: '1' });
  await phone.sees(/Honor Badge Wall/);
  await phone.hears();
  await phone.press('Back');
  await phone.press('Olivia');
  await phone.finds('Say Hello!');
  expect(await phone.faults()).toEqual([]);
});
