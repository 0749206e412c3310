import { type Handset, SAM, test } from './handset';

/** From the first question to the last one. */
async function signUp(phone: Handset, isIPhone: boolean) {
  if (isIPhone) await phone.answers('tracking', 'deny');
  await phone.press('Register');
  await phone.type('Email Address', 'lea@mail.example');
  await phone.type('Password', 'abcdefg1');
  await phone.press('Sign Up');
  await phone.type('Nickname', 'Lea');
  await phone.press('Continue');
  await phone.press('Female');
  await phone.press('Continue');
  await phone.press('Select your birthday');
  await phone.picks(1999, 4, 7);
  if (isIPhone) await phone.press('OK');
  await phone.press('Continue');
  for (const question of ['Specify your voice type.', /^Tips for choosing/]) {
    await phone.sees(question);
    await phone.press('Skip');
  }
  await phone.press(/Friends$/);
  await phone.press('Continue');
  for (const permission of ['notifications', 'microphone', 'location'] as const) {
    await phone.press(new RegExp(`^Allow ${permission}`, 'i'));
    await phone.answers(permission, 'allow');
  }
  await phone.press('Allow Access');
  await phone.press('Skip');
}

test('a newcomer signs up, is asked for the microphone, and hears somebody', async ({
  backend,
  handset,
  os,
}) => {
  await backend.control('country', { country: 'JP' });
  await backend.control('residents', { seconds: 0 });
  const phone = await handset();
  await signUp(phone, os === 'ios');
  await phone.press('Start Chat');
  await phone.hears();
});

test('a member who is asked for the microphone at the match tab still finds a partner', async ({
  backend,
  handset,
  os,
}) => {
  await backend.control('residents', { seconds: 0 });
  const allowed = ['notifications', 'location', 'tracking'] as const;
  const phone = await handset({ member: SAM, allowed });
  await phone.press('Start Chat');
  // After "Only this time" the phone asks at each start.
  await phone.answers('microphone', os === 'android' ? 'once' : 'allow');
  await phone.hears();
  // After the app was ended in a match, the next one can be found.
  await phone.restart();
  await phone.press('Start Chat');
  if (os === 'android') await phone.answers('microphone', 'allow');
  await phone.hears();
});
