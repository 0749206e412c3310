/*
 * Takes a handset through two journeys: an email login that goes on through the permission prompts
 * until a chat can be started, and a share from the settings that ends in a window of the phone
 * itself.
 */
import { expect, SAM, test } from './handset';

test("a phone that stores nothing more, and one without Google's services, let their members in", async ({
  handset,
  os,
}) => {
  // Android is the run without Google's services. Tracking is allowed beforehand, so the loop
  // below has three permissions left to answer.
  const phone = await handset({ hasGoogle: os === 'ios', allowed: ['tracking'] });
  await phone.fill(true);
  await phone.press('Email login');
  await phone.type('Email Address', 'sam@orlem.example');
  await phone.type('Password', 'orlem2027');
  await phone.press('Login');
  for (const permission of ['notifications', 'microphone', 'location'] as const) {
    await phone.press(new RegExp(`^Allow ${permission}`, 'i'));
    await phone.answers(permission, 'allow');
  }
  if (os === 'android') {
    // No map is drawn there, and the phone doesn't know where it is.
    await phone.press('Choose a location');
    await phone.press('Taipei');
    await phone.press('OK');
    await phone.dialog('Confirm');
  }
  await phone.press('Allow Access');
  await phone.finds('Start Chat');
});

test("the phone's own sheet opens from a dialog, and stays", async ({ handset }) => {
  const phone = await handset({ member: SAM });
  await phone.press('Settings');
  await phone.press('Share with your friends');
  await phone.press('Other');
  // The dialog has to be gone first, so what is checked next no longer depends on it.
  await phone.loses('Other');
  expect(await phone.window('share')).toMatchObject({ message: expect.stringContaining('http') });
});
