import type { Page } from '@playwright/test';
import { button, counting, expect, holdTime, settle, test } from './journey';
import { listenToSounds } from './sounds';

/** Puts a finger on the microphone, and answers how to move and to lift it. */
async function touchMicrophone(page: Page) {
  const box = await button(page, 'Press and hold to record').last().boundingBox();
  if (!box) throw new Error('There is no microphone');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  return {
    slideOff: () => page.mouse.move(x + 90, y),
    release: () => page.mouse.up(),
  };
}

/** A touch that lasts no time, however slow the machine is. */
async function slip(page: Page) {
  const { release } = await holdTime(page);
  const finger = await touchMicrophone(page);
  await expect(button(page, 'Recording').last()).toBeVisible();
  await finger.release();
  await release();
}

test('a voice is recorded, heard again, and uploaded', async ({ phone }) => {
  const page = await phone({ address: '/gallery' });
  const timer = page.getByRole('timer');
  const sizes: number[] = [];
  await page.route('**/api/voices', async (route) => {
    sizes.push(route.request().postDataBuffer()?.length ?? 0);
    const isFirst = sizes.length === 1;
    await route.fulfill(
      isFirst ? { status: 400, body: 'Please try again' } : { json: { id: 1, duration: 2 } },
    );
  });
  await button(page, 'Voices').click();
  await button(page, 'Voice introduction').click();

  await test.step('a slip of the finger keeps nothing', async () => {
    await slip(page);
    await settle(page);
    await expect(button(page, 'Save')).toBeHidden();
  });

  await test.step('neither does a finger that slides off', async () => {
    const finger = await touchMicrophone(page);
    await expect(timer).toHaveText(counting);
    await finger.slideOff();
    await expect(page.getByText('Release to cancel')).toBeVisible();
    await finger.release();
    await settle(page);
    await expect(button(page, 'Save')).toBeHidden();
  });

  await test.step('a longer touch is kept and can be heard, and a slip leaves it as it was', async () => {
    const finger = await touchMicrophone(page);
    await expect(timer).toHaveText(counting);
    await finger.release();
    await expect(timer).toBeHidden();
    const length = page.getByText(counting).last();
    const seconds = await length.innerText();
    const played = await listenToSounds(page);
    await button(page, 'Play').last().click();
    await played.toBeGreaterThan(0);
    await expect(button(page, 'Stop')).toBeHidden();

    await slip(page);
    await expect(length).toHaveText(seconds);
  });

  await test.step('an upload that failed can be tried again', async () => {
    await button(page, 'Save').click();
    await page.getByRole('dialog', { name: 'Please try again' }).getByRole('button').click();
    await button(page, 'Save').click();
    await expect(page.getByRole('heading', { name: 'Voices', exact: true })).toBeVisible();
    expect(sizes).toEqual([sizes[1], sizes[1]]);
    expect(sizes[1]).toBeGreaterThan(1000);
  });
});

test('a closed recorder leaves no microphone on', async ({ phone }) => {
  const page = await phone({ address: '/gallery' });
  await page.evaluate(() => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      Object.assign(globalThis, { microphone: stream.getTracks()[0] });
      return stream;
    };
  });
  const state = () =>
    page.evaluate(() => (globalThis as { microphone?: MediaStreamTrack }).microphone?.readyState);
  await button(page, 'Voices').click();
  await touchMicrophone(page);
  await expect.poll(state).toBe('live');
  await page.goBack();
  await expect.poll(state).toBe('ended');
});
