import { ALEX, expect, SAM, test } from './handset';

test('what a friend was sent without an answer outlives the app, and arrives once', async ({
  backend,
  handset,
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
  // The text arrives, but nobody says so. The voice has to wait behind it.
  await backend.control('fault', { route: 'POST /api/rooms', lost: true });
  await backend.control('fault', { route: 'GET /mobileapi/room/histories', cut: true });
  await phone.type('Type a message...', 'Good evening');
  await phone.press('Send');
  await phone.sees('Retry');
  await phone.press('Voice Message');
  await phone.sees(/^Recording/);
  await phone.press('Send');
  await phone.sees(/^00:\d\d$/);

  await phone.restart();
  await backend.control('mend');
  const { token } = await backend.control<{ token: string }>('token', { id: ALEX });
  const arrived = async () => {
    const [room] = await (await fetch(`${backend.origin}/api/rooms?token=${token}`)).json();
    const address = `${backend.origin}/mobileapi/room/histories?room_id=${room.id}&token=${token}`;
    const { histories } = await (await fetch(address)).json();
    return histories.map(({ message, audio }: { message?: string; audio?: string }) =>
      audio ? 'a voice' : message,
    );
  };
  await expect.poll(arrived, { timeout: 30_000 }).toEqual(['hi', 'Good evening', 'a voice']);

  await openChat();
  await phone.sees('Good evening');
  await phone.press(/^Voice Message, /);
  expect(await phone.words()).not.toContain('Retry');
  await phone.restart();
  await openChat();
  await phone.settles();
  expect(await arrived()).toHaveLength(3);
});
