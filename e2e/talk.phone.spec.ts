import { SAM, test } from './handset';

test('somebody is heard', async ({ handset }) => {
  const phone = await handset({ member: SAM, allowed: ['notifications', 'location'] });
  await phone.press('Start Chat');
  await phone.answers('microphone', 'allow');
  await phone.hears();
});
