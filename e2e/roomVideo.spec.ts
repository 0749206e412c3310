/*
 * Takes a host through preview, stream and end, with a guest who joins in between, and checks at
 * each stage which devices are open. `watchDevices` wraps `getUserMedia` in the host's page and
 * hands back a poll over the collected tracks that are still live. The three steps build on each
 * other: each starts from the screen and the devices that the one before has left.
 */
import type { Page } from '@playwright/test';
import { ALEX, button, expect, mainTabs, SAM, test } from './journey';

/** Notes what the page opens from now on: `await devices.toEqual(['video'])` waits for what is open. */
async function watchDevices(page: Page) {
  await page.evaluate(() => {
    const tracks: MediaStreamTrack[] = [];
    Object.assign(globalThis, { tracks });
    const { mediaDevices } = navigator;
    // Bound, since the browser's method refuses to run without its `mediaDevices`.
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      // Tracks stay in the list after they stop; their `readyState` tells later which of them are
      // live.
      tracks.push(...stream.getTracks());
      return stream;
    };
  });
  return expect.poll(() =>
    page.evaluate(() =>
      (Object(globalThis).tracks as MediaStreamTrack[])
        .filter(({ readyState }) => readyState === 'live')
        .map(({ kind }) => kind)
        .sort(),
    ),
  );
}

test('hosts see themselves first, then their guests see them, and nothing stays open', async ({
  member,
}) => {
  const options = { permissions: ['microphone', 'camera'] };
  const host = await member(ALEX, options);
  await mainTabs(host).getByRole('tab', { name: 'Live' }).click();
  // Has to come before the first press that opens a device, as tracks handed out earlier would not
  // be in the list.
  const devices = await watchDevices(host);

  await test.step('the preview opens the camera alone', async () => {
    await button(host, 'Go Live').click();
    await host.getByRole('textbox').fill('Look who is here');
    await button(host, 'Go Live').last().click();
    await host.getByRole('dialog').getByRole('button', { name: 'Video' }).click();
    await devices.toEqual(['video']);
    await expect(host.locator('video')).toBeVisible();
  });

  await test.step('two presses begin one stream, which guests see', async () => {
    await button(host, 'Go Live').last().dblclick();
    // The list is exact and sorted: a second stream left open by the second press would make it
    // ['audio', 'audio', 'video', 'video'].
    await devices.toEqual(['audio', 'video']);
    const guest = await member(SAM, options);
    await mainTabs(guest).getByRole('tab', { name: 'Live' }).click();
    await button(guest, /^Alex Look who is here/).click();
    // The width stays 0 until the video knows the size of its picture, so more than 0 shows that
    // the stream arrives, not just that the element is there.
    await expect
      .poll(() => guest.locator('video').evaluate((video) => Object(video).videoWidth))
      .toBeGreaterThan(0);
  });

  await test.step('with the stream everything closes', async () => {
    await button(host, 'End Livestream').first().click();
    await host.getByRole('dialog').getByText('End Livestream').last().click();
    await expect(host.getByText('Stream Ended')).toBeVisible();
    await devices.toEqual([]);
  });
});
