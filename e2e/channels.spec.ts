/*
 * Sets up a call between two members through the backend, then has gallery pages enter its channel
 * and checks who hears and sees whom. The channel name from placeCall is typed into the pages by
 * openChannels, together with a member's id and token. What happens is judged in two ways: by the
 * notices the page prints, and by the number that flow reads from the count openChannels has
 * started. That count must be running before a call button is pressed, so openChannels comes first
 * in these tests.
 */
import type { Page } from '@playwright/test';
import { ALEX, type Backend, button, expect, SAM, test } from './journey';
import { countPackets, flow } from './packets';

interface Member {
  id: number;
  token: string;
}

const ROBIN = 143;
const MIA = 101;
const gallery = { address: '/gallery' };

const member = (backend: Backend, id: number) => backend.control<Member>('token', { id });

/** Places a call, and answers the name of its channel. */
async function placeCall(backend: Backend, caller: Member, callee: Member): Promise<string> {
  // The message comes first, so that the caller's list of rooms, asked for below, has one with the
  // callee in it.
  await backend.control('act', { action: 'message', id: caller.id, to: callee.id, text: 'hi' });
  // Speaks to the service as the caller, whose token goes along in the query. The status is not
  // looked at: a refusal does not throw here, but shows later as fields that are missing.
  const ask = async (path: string, options?: RequestInit) =>
    (await fetch(`${backend.origin}${path}?token=${caller.token}`, options)).json();
  const rooms: { id: number; other: Member }[] = await ask('/api/rooms');
  const room = rooms.find(({ other }) => other.id === callee.id);
  const { call } = await ask(`/api/rooms/${room?.id}/room_histories/call`, { method: 'POST' });
  // Unanswered it would end after a minute, and its channel with it.
  await backend.control('act', { action: 'answer', id: callee.id, to: caller.id });
  return call.roomname;
}

/** Opens the page of voice channels, with a count of what arrives. */
async function openChannels(page: Page, { id, token }: Member, channel: string): Promise<void> {
  // The count lives in the page itself, so a reload after this point would lose it.
  await page.evaluate(countPackets);
  await button(page, 'Channels').click();
  await page.getByLabel('Channel').fill(channel);
  await page.getByLabel('Token').fill(token);
  await page.getByLabel('Member').fill(String(id));
}

/** The first notice of the other one's voice; the member's own (0) may stand before or after it. */
const heard = (page: Page, id: number) =>
  page.getByText(new RegExp(`^AgoraUserSpeaking (0,)?${id},`)).first();

test('the two of a call hear each other, and nobody else gets in', async ({ backend, phone }) => {
  const [alex, sam] = [await member(backend, ALEX), await member(backend, SAM)];
  const channel = await placeCall(backend, alex, sam);
  const [one, two, third] = [await phone(gallery), await phone(gallery), await phone(gallery)];
  await openChannels(one, alex, channel);
  await openChannels(two, sam, channel);
  // The third page gets the right channel name and Robin's own token. What keeps it out below is
  // therefore that Robin is not one of the two in the call.
  await openChannels(third, await member(backend, ROBIN), channel);
  await button(one, 'Call').click();
  await button(two, 'Call').click();
  await expect(one.getByText(`AgoraUserJoined ${SAM}`)).toBeVisible();
  await expect(two.getByText(`AgoraUserJoined ${ALEX}`)).toBeVisible();
  await expect(heard(one, SAM)).toBeVisible();
  // The notices tell what the page believes; the count tells that something really arrives. It is
  // polled in both directions because the flow needs time to build up.
  for (const page of [one, two]) await expect.poll(() => flow(page)).toBeGreaterThan(30);

  await button(third, 'Call').click();
  await expect(third.getByText('You cannot do this here.')).toBeVisible();
  // One look without polling is enough, as the refusal is already on the screen and the count has
  // been running since before the press.
  expect(await flow(third)).toBe(0);

  await test.step('a closed microphone is silent for the other', async () => {
    await button(two, 'Mute').click();
    await expect(one.getByText(`AgoraUserMute ${SAM} true`)).toBeVisible();
    // The microphone is closed on the second page, so the effect is measured on the first. The
    // number has to fall from above 30 to 0, which works because flow follows the present traffic
    // and is not a running total.
    await expect.poll(() => flow(one)).toBe(0);
    await button(two, 'Unmute').click();
    await expect.poll(() => flow(one)).toBeGreaterThan(30);
  });

  await test.step('a sound is mixed into the voice', async () => {
    await button(two, 'Play').click();
    await expect.poll(() => flow(one)).toBeGreaterThan(30);
    await expect(two.getByText('AgoraAudioEffectFinish')).toBeVisible();
    // Measured once more after the effect has ended: the voice has to go on when the sound mixed
    // into it is over.
    await expect.poll(() => flow(one)).toBeGreaterThan(30);
  });

  await test.step('after a broken connection the call goes on', async () => {
    // The connection is cut a single time and no button is pressed afterwards, so the pages have
    // to find their way back by themselves.
    await backend.control('fault', { route: '/voice', cut: true, times: 1 });
    await expect.poll(() => flow(one)).toBeGreaterThan(30);
    // The same notice is expected after Leave at the end of the test. Its absence here tells a
    // short cut from a real departure.
    await expect(one.getByText(`AgoraUserOffline ${SAM}`)).toBeHidden();
  });

  await button(two, 'Leave').click();
  await expect(one.getByText(`AgoraUserOffline ${SAM}`)).toBeVisible();
});

test('a resident joins a member who calls alone', async ({ backend, phone }) => {
  const [alex, mia] = [await member(backend, ALEX), await member(backend, MIA)];
  const page = await phone(gallery);
  // No page is opened for Mia, so her arrival and her voice below have to come from the backend's
  // side.
  await openChannels(page, alex, await placeCall(backend, alex, mia));
  await button(page, 'Call').click();
  await expect(page.getByText(`AgoraUserJoined ${MIA}`)).toBeVisible();
  await expect(heard(page, MIA)).toBeVisible();
  await expect.poll(() => flow(page)).toBeGreaterThan(20);
});

test('the two of a video call see each other', async ({ backend, phone }) => {
  const [alex, sam] = [await member(backend, ALEX), await member(backend, SAM)];
  const channel = await placeCall(backend, alex, sam);
  const [one, two] = [await phone(gallery), await phone(gallery)];
  await openChannels(one, alex, channel);
  await openChannels(two, sam, channel);
  await button(one, 'Video call').click();
  await button(two, 'Video call').click();
  for (const page of [one, two]) {
    const widths = () =>
      page
        .locator('video')
        .evaluateAll((all) => (all as HTMLVideoElement[]).map(({ videoWidth }) => videoWidth));
    // Both pages must show two videos. The width of a video is 0 until its size is known, so a
    // page may pass through [640, 0] before it reaches [640, 640].
    await expect.poll(widths).toEqual([640, 640]);
  }
  await button(two, 'Leave').click();
  await expect(one.getByText(`AgoraVideoRemoteStateStopped ${SAM}`)).toBeVisible();
  // Of the two videos one has to go with the member who left; a count of 2 would mean that a dead
  // picture stays on the screen.
  await expect(one.locator('video')).toHaveCount(1);
});
