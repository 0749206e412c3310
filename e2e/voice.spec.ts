import type { Page } from '@playwright/test';
import { button, expect, test } from './journey';

/** Puts a finger on the microphone, and answers how to move and to lift it. */
async function touchMicrophone(page: Page) {
  const box = await button(page, 'Press and hold to record').last().boundingBox();
  if (!box) throw new Error('There is no microphone');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  return {
    hold: (ms: number) => page.waitForTimeout(ms),
    slideOff: () => page.mouse.move(x + 90, y),
    release: () => page.mouse.up(),
  };
}

test('a voice is recorded, heard again, and uploaded', async ({ phone }) => {
  const page = await phone({ address: '/gallery' });
  const sent: number[] = [];
  await page.route('**/api/voices', async (route) => {
    sent.push(route.request().postDataBuffer()?.length ?? 0);
    const isFirst = sent.length === 1;
    await route.fulfill(
      isFirst ? { status: 500, body: 'Please try again' } : { json: { id: 1, duration: 2 } },
    );
  });
  await button(page, 'Voices').click();
  await button(page, 'Voice introduction').click();

  await test.step('a slip of the finger keeps nothing', async () => {
    const slip = await touchMicrophone(page);
    await slip.hold(500);
    await slip.release();
    await expect(button(page, 'Save')).toBeHidden();
  });

  await test.step('neither does a finger that slides off', async () => {
    const finger = await touchMicrophone(page);
    await finger.hold(1200);
    await finger.slideOff();
    await expect(page.getByText('Release to cancel')).toBeVisible();
    await finger.release();
    await expect(button(page, 'Save')).toBeHidden();
  });

  await test.step('two seconds are kept and can be heard', async () => {
    const finger = await touchMicrophone(page);
    await finger.hold(2100);
    await finger.release();
    await expect(page.getByText('00:02')).toBeVisible();
    await button(page, 'Play').last().click();
    await expect(page.getByText('00:01')).toBeVisible();
    await expect(button(page, 'Stop')).toBeHidden();
  });

  await test.step('a slip leaves the kept voice as it was', async () => {
    const slip = await touchMicrophone(page);
    await slip.hold(300);
    await slip.release();
    await expect(page.getByText('00:02')).toBeVisible();
  });

  await test.step('an upload that failed can be tried again', async () => {
    await button(page, 'Save').click();
    await page.getByRole('dialog', { name: 'Please try again' }).getByRole('button').click();
    await button(page, 'Save').click();
    await expect(page.getByRole('heading', { name: 'Voices', exact: true })).toBeVisible();
    expect(sent).toHaveLength(2);
    expect(sent[1]).toBeGreaterThan(2000);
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
