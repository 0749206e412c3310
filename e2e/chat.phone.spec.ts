import { ALEX, type Handset, SAM, test } from './handset';

const openChat = async (phone: Handset, name: string) => {
  await phone.press(/^Chat/);
  await phone.press('Friends');
  await phone.press(new RegExp(`^${name}`));
};

test('friends write, show and tell each other something', async ({ backend, handset }) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const allowed = ['notifications', 'microphone', 'tracking'] as const;
  const sam = await handset({ member: SAM, allowed });
  const alex = await handset({ member: ALEX, allowed });
  await openChat(sam, 'Alex');
  await openChat(alex, 'Sam');

  await sam.type('Type a message...', 'Good evening');
  await sam.press('Send');
  await alex.sees('Good evening');

  await sam.press('Voice Message');
  await sam.press('Send');
  await alex.press(/^Play/);
});
