import { ALEX, expect, SAM, test } from './handset';

test('an app that was started without connection goes on as soon as there is one', async ({
  handset,
}) => {
  const phone = await handset({ member: SAM, isOffline: true });
  await phone.sees('Failed to connect to server');
  await phone.press('Retry');
  await phone.sees('Failed to connect to server');
  await phone.connect(true);
  await phone.finds('Start Chat');
  await phone.loses('Failed to connect to server');
});

test('a message without an answer holds up no others for long, and arrives once', async ({
  backend,
  handset,
}) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const phone = await handset({ member: SAM });
  await phone.press(/^Chat/);
  await phone.press('Friends');
  await phone.press(/^Alex/);
  await phone.finds('Voice Message');
  await phone.settles();
  await backend.control('fault', { route: 'POST /api/rooms', late: 300_000, times: 1 });
  for (const text of ['first', 'second']) {
    await phone.type('Type a message...', text);
    await phone.press('Send');
  }
  const { token } = await backend.control<{ token: string }>('token', { id: ALEX });
  const arrived = async () => {
    const [room] = await (await fetch(`${backend.origin}/api/rooms?token=${token}`)).json();
    const address = `${backend.origin}/mobileapi/room/histories?room_id=${room.id}&token=${token}`;
    const { histories } = await (await fetch(address)).json();
    return histories.map(({ message }: { message: string }) => message);
  };
  await expect.poll(arrived, { timeout: 30_000 }).toEqual(['hi', 'first', 'second']);
});

test('a phone that has changed networks learns what was told to its lost connection', async ({
  backend,
  handset,
}) => {
  const phone = await handset({ member: SAM });
  await phone.finds('Start Chat');
  await phone.settles();
  await phone.leaveHouse();
  await backend.control('act', { action: 'match', id: ALEX, to: SAM });
  await phone.changeNetwork();
  await phone.sees("You're friends now! You can chat anytime.");
});
