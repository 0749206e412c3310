/*
 * Lets two handsets chat as friends, with words, a voice message and a picture, and then disturbs
 * them with a full phone and an alarm. The message sent through the backend at the start gives
 * both a conversation for openChat to open. The steps build on each other: the voice message
 * recorded early on is played again in the last one.
 */
import { ALEX, expect, type Handset, SAM, test } from './handset';

const openChat = async (phone: Handset, name: string) => {
  await phone.press(/^Chat/);
  await phone.press('Friends');
  await phone.press(new RegExp(`^${name}`));
  await phone.finds('Voice Message');
};

test('friends write, show and tell each other something', async ({ backend, handset, os }) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const sam = await handset({ member: SAM });
  const alex = await handset({ member: ALEX });
  await openChat(sam, 'Alex');
  await openChat(alex, 'Sam');

  await sam.type('Type a message...', 'Good evening');
  await sam.press('Send');
  await alex.sees('Good evening');

  await sam.press('Voice Message');
  await sam.sees(/^Recording/);
  await sam.press('Send');
  await alex.press(/^Voice Message, /);
  await expect.poll(() => alex.deeds('play')).toContainEqual(expect.stringContaining('/'));

  // Taken before the sending, so that shown can tell the new picture from those already on Alex's
  // screen.
  const before = await alex.pictures();
  const choosePicture = async () => {
    await sam.press('Picture');
    const library = 'Choose From Library';
    await (os === 'ios' ? sam.dialog(library) : sam.press(library));
    await sam.window('choose a picture', 'done');
  };
  await choosePicture();
  const shown = async () =>
    (await alex.pictures()).find((one) => one.startsWith('http') && !before.includes(one));
  await expect.poll(shown).toBeTruthy();
  // It does not tell where it was taken.
  const picture = await fetch(String(await shown()));
  expect(picture.ok).toBe(true);
  expect(await picture.text()).not.toContain('Exif');

  await test.step('a full phone says so when a picture finds no room', async () => {
    await sam.fill(true);
    await choosePicture();
    expect(await sam.dialog('OK')).toContain('Failed to upload picture');
    // The phone gets its room back because the last step may record on it again.
    await sam.fill(false);
  });

  await test.step('an alarm ends what plays and, on an iPhone, what is recorded', async () => {
    await alex.press(/^Voice Message, /);
    await alex.finds(/^Stop, /);
    await alex.interrupt();
    await alex.finds(/^Voice Message, /);
    // Leaves this step alone; the interrupted recording is checked on iOS.
    if (os === 'android') return;
    await sam.press('Voice Message');
    await sam.sees(/^Recording/);
    await sam.interrupt();
    expect(await sam.dialog('OK')).toContain('The recording has failed');
  });
});
