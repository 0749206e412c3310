import type { Page } from '@playwright/test';
import { BARE_SKIN } from '../backend/pictures/bareSkin';
import { choosePicture } from './choosePicture';
import { ALEX, button, expect, hold, requests, SAM, settle, test } from './journey';

const phone = { permissions: ['microphone'] };

async function openEditor(page: Page) {
  await button(page, /^Settings/)
    .first()
    .click();
  await button(page, 'Edit').click();
  await expect(page.getByRole('heading', { name: 'Edit Profile' })).toBeVisible();
}

const photos = (page: Page) => page.getByRole('slider', { name: 'Picture' });

async function firstPixel(picture: HTMLElement | SVGElement) {
  const image = picture as HTMLImageElement;
  await image.decode();
  const canvas = document.createElement('canvas').getContext('2d');
  canvas?.drawImage(image, 0, 0);
  return [...(canvas?.getImageData(0, 0, 1, 1).data ?? [])];
}

const add = (page: Page, colour?: string) => choosePicture(page, 'Select a photo', colour);

test('a member looks after their pictures', async ({ backend, member }) => {
  await backend.control('pictures', { id: SAM, reviews: ['rejected', 'passed', 'passed'] });
  const page = await member(SAM);
  const updates = requests(page, /PUT .*\/api\/me$/, (request) => {
    const { name, profile_picture_id, picture_array, interest_texts } = request.postDataJSON();
    return [profile_picture_id, picture_array, name, interest_texts];
  });
  const uploads = requests(page, /POST .*normal_pictures/, () => 'picture');
  const said = page.getByRole('dialog');
  const photo = expect.any(Number);

  await test.step('what was refused leaves the profile, without a word', async () => {
    await openEditor(page);
    await expect(photos(page)).toHaveCount(2);
    await button(page, 'Back').last().click();
    await updates.toEqual([[photo, [photo], undefined, undefined]]);
  });

  await test.step('a picture that may not or cannot be checked stays on the phone', async () => {
    await button(page, 'Edit').click();
    await add(page, BARE_SKIN);
    await expect(said).toContainText('Do Not Upload Nudity Photos');
    await button(page, 'OK').click();
    await backend.control('fault', { route: 'POST /prod/image-moderation', cut: true });
    await add(page);
    await expect(said).toContainText('Failed to connect to server');
    await button(page, 'OK').click();
    await backend.control('mend');
    await uploads.toEqual([]);
  });

  await test.step('a good one is reviewed, and gets a white ground where it has none', async () => {
    const release = await hold(page, '**/mobileapi/user/picture*');
    await add(page, 'none');
    await expect(page.getByRole('progressbar')).toBeVisible();
    await button(page, 'Save').click();
    await expect(said).toContainText('Uploading, please wait');
    await button(page, 'OK').click();
    release();
    await expect(page.getByRole('progressbar')).toBeHidden();
    await expect(page.getByText('Reviewing', { exact: true })).toBeVisible();
    await expect(photos(page)).toHaveCount(3);
    await expect(button(page, 'Remove photo')).toHaveCount(2);
    const ground = photos(page).last().locator('img').evaluate(firstPixel);
    expect(await ground).toEqual([255, 255, 255, 255]);
  });

  await test.step('keys and fingers change the order', async () => {
    const addresses = () =>
      photos(page).evaluateAll((all) => all.map((one) => one.querySelector('img')?.src));
    const [first, second, third] = await addresses();
    await photos(page).first().press('ArrowRight');
    await expect.poll(addresses).toEqual([second, first, third]);

    const [from, to] = [
      await photos(page).last().boundingBox(),
      await photos(page).first().boundingBox(),
    ];
    if (!from || !to) throw new Error('There are no pictures.');
    await page.mouse.move(from.x + 50, from.y + 50);
    await page.mouse.down();
    await expect(photos(page).last()).not.toHaveCSS('box-shadow', 'none');
    await page.mouse.move(from.x, from.y + 50);
    await page.mouse.move(to.x + 40, to.y + 50);
    await page.mouse.up();
    await expect.poll(addresses).toEqual([third, second, first]);
    await button(page, 'Save').click();
    await expect(button(page, 'Edit')).toBeVisible();
    await updates.toHaveLength(2);
  });
});

test('a member introduces themselves in writing and by voice, and a call takes nothing of it', async ({
  backend,
  member,
}) => {
  const interests = ['Tea', 'Rain', 'Jazz'].map((title, i) => ({ id: 900 + i, title }));
  await backend.control('set', { id: SAM, fields: { interests, intro: undefined } });
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const page = await member(SAM, phone);
  const updates = requests(page, /PUT .*\/api\/me$/, (request) => {
    const { intro, voice_id } = request.postDataJSON();
    return { intro, voice_id };
  });
  const intro = page.getByRole('textbox', { name: 'Edit Info' });
  const clock = page.getByRole('timer');
  const openIntro = () => page.getByText('Tea', { exact: true }).click();

  await test.step('looking changes nothing', async () => {
    await openEditor(page);
    await openIntro();
    await expect(intro).toHaveValue('Tea');
    await button(page, 'Back').last().click();
    await button(page, 'Back').last().click();
    await expect(button(page, 'Edit')).toBeVisible();
    await settle(page);
    await updates.toEqual([]);
  });

  await test.step('a recording goes on while the member writes', async () => {
    await button(page, 'Edit').click();
    await openIntro();
    await button(page, 'Record A Voice Message').click();
    await expect(clock).toHaveText(/Recording\s+\d\d:(?!00)/);
    await intro.press('End');
    await intro.pressSequentially(' and ');
    await button(page, 'Music').click();
    await expect(clock).toHaveText(/Recording\s+\d\d:(?!0[0-2])/);
  });

  await test.step('a call ends it, and keeps what was said', async () => {
    await backend.control('act', { action: 'call', id: ALEX, to: SAM });
    await expect(page.getByText('Want to chat with you')).toBeVisible();
    await expect(clock).toHaveText(/^\d\d:(?!0[0-2])\d\d$/);
    await backend.control('act', { action: 'hangup', id: ALEX, to: SAM });
    await expect(page.getByText('Want to chat with you')).toBeHidden();
  });

  await test.step('everything is saved together', async () => {
    await button(page, 'Back').last().click();
    await expect(page.getByText('Tea and Music, ')).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
    await button(page, 'Save').click();
    await updates.toEqual([{ intro: 'Tea and Music, ', voice_id: expect.any(Number) }]);
  });

  await test.step('a removed voice leaves the profile', async () => {
    await button(page, 'Edit').click();
    await page.getByText('Tea and Music, ').click();
    await button(page, 'Remove').click();
    await expect(button(page, 'Record A Voice Message')).toBeVisible();
    await button(page, 'Back').last().click();
    await button(page, 'Save').click();
    await updates.toHaveLength(2);
    const voice = async () =>
      (await backend.control<{ voice?: object }>('token', { id: SAM })).voice;
    await expect.poll(voice).toBeUndefined();
  });
});

test('a student proves their school by the link in the mail to it', async ({ backend, member }) => {
  const { id } = await backend.control<{ id: number }>('token', { email: 'wei@orlem.example' });
  const page = await member(id, { address: '/?lang=en' });
  const address = page.getByRole('textbox', { name: '驗證學生身份' });
  const said = page.getByRole('dialog');

  await openEditor(page);
  await page.getByText('學校', { exact: true }).click();
  await page.getByRole('radio', { name: 'Riverside University' }).click();
  await button(page, 'Confirm').click();
  await address.fill('wei@elsewhere.example.tw');
  await button(page, 'Submit').click();
  await expect(said.last()).toContainText('Verification failed');
  await button(page, 'OK').click();

  await page.getByText('學校', { exact: true }).click();
  await page.getByRole('radio', { name: 'Riverside University' }).click();
  await button(page, 'Confirm').click();
  await address.fill('wei@riverside.example.tw');
  await button(page, 'Submit').click();
  await expect(said.last()).toContainText('Mail sent');
  await button(page, 'OK').click();
  await expect(page.getByText('Riverside University')).toBeVisible();

  const mails = await backend.control<{ to: string; link: string }[]>('mails');
  expect(mails).toEqual([{ to: 'wei@riverside.example.tw', link: expect.any(String) }]);
  await page.goto(mails[0]?.link ?? '');
  await expect(said).toContainText(/Your school email has been successfully verified|信箱驗證成功/);
});
