import { ALEX, expect, SAM, test } from './handset';

interface Arrived {
  message?: string;
  audio?: string;
  picture?: object;
}

test('what was sent to a friend without an answer outlives the app, and arrives once', async ({
  backend,
  handset,
  os,
}) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const phone = await handset({ member: SAM });
  const openChat = async () => {
    await phone.press(/^Chat/);
    await phone.press('Friends');
    await phone.press(/^Alex/);
    await phone.finds('Voice Message');
  };
  await openChat();
  await phone.settles();
  // The text arrives, but nobody says so. The others have to wait behind it.
  await backend.control('fault', { route: 'POST /api/rooms', lost: true });
  await backend.control('fault', { route: 'GET /mobileapi/room/histories', cut: true });
  await phone.type('Type a message...', 'Good evening');
  await phone.press('Send');
  await phone.sees('Retry');
  await phone.press('Voice Message');
  await phone.sees(/^Recording/);
  await phone.press('Send');
  await phone.sees(/^00:\d\d$/);
  await phone.press('Picture');
  const library = 'Choose From Library';
  await (os === 'ios' ? phone.dialog(library) : phone.press(library));
  await phone.window('choose a picture', 'done');
  await phone.sees('0 %');
  await phone.type('Type a message...', 'Sleep well');
  await phone.settles();

  await phone.restart();
  await openChat();
  await phone.press(/^Voice Message, /);
  await expect.poll(() => phone.deeds('play')).toContainEqual(expect.stringContaining('documents'));
  await backend.control('mend');
  const { token } = await backend.control<{ token: string }>('token', { id: ALEX });
  const arrived = async () => {
    const [room] = await (await fetch(`${backend.origin}/api/rooms?token=${token}`)).json();
    const address = `${backend.origin}/mobileapi/room/histories?room_id=${room.id}&token=${token}`;
    const { histories } = await (await fetch(address)).json();
    return histories.map(
      ({ message, audio, picture }: Arrived) =>
        message ?? (audio && 'a voice') ?? (picture && 'a picture'),
    );
  };
  const all = ['hi', 'Good evening', 'a voice', 'a picture'];
  await expect.poll(arrived, { timeout: 30_000 }).toEqual(all);

  // What was still being written is there, too.
  await phone.sees('Good evening');
  expect(await phone.words()).not.toContain('Retry');
  await phone.press('Send');
  await expect.poll(arrived).toEqual([...all, 'Sleep well']);
  expect(await phone.faults()).toEqual([]);
});

const THEO = 102;
const WORDS = 'The last tram home. Somebody was humming.';

test('a post outlives the app, behind the camera and without a connection, and is published once', async ({
  backend,
  handset,
  os,
}) => {
  const storage = {
    FORUM_FILTER_KEY: JSON.stringify({ filterLanguages: [1], sortBy: 0 }),
    forumCreateHint: 'true',
  };
  const phone = await handset({ member: THEO, storage });
  const choose = async (source: string) => {
    await phone.press('Select Photo');
    await (os === 'ios' ? phone.dialog(source) : phone.press(source));
  };
  const publish = async () => {
    await phone.press('Next Step');
    await phone.press('Publish');
  };
  await phone.press(/^Forum/);
  await phone.press('Create Post');
  await phone.type('What’s on your mind?', WORDS);
  await choose('Take Photo');
  await phone.leave();
  await phone.settles();
  await phone.restart();
  await choose(os === 'ios' ? 'Choose from Library' : 'Choose From Library');
  await phone.window('choose a picture', 'done');
  await phone.finds('Remove photo');

  await backend.control('fault', { route: 'POST /api/articles', cut: true });
  await backend.control('fault', { route: 'DELETE /api/requests', cut: true });
  await publish();
  expect(await phone.dialog('OK')).toContain('Your post is kept');
  await phone.restart();
  await phone.finds('Remove photo');
  await backend.control('mend');
  await publish();
  await phone.sees(WORDS);

  await phone.restart();
  await phone.press(/^Forum/);
  await phone.press('Create Post');
  await phone.finds('Select Photo');
  expect(await phone.buttons()).not.toContain('Remove photo');
  const { token } = await backend.control<{ token: string }>('token', { id: THEO });
  const address = `${backend.origin}/api/articles?favor_language=1&limit=100&token=${token}`;
  const { data } = await (await fetch(address)).json();
  const published = data.filter(({ title }: { title: string }) => title === WORDS);
  expect(published).toEqual([expect.objectContaining({ picture: expect.anything() })]);
});
