/*
 * Has two friends call each other in real pages, and checks both sides of each call: ringing,
 * answering, declining, hanging up, and what happens when the voice service or the backend is slow
 * or silent. openFriends prepares the pair and returns the caller's action and the banner of the
 * one called. The steps of a test share their pages, so each has to leave both members free for
 * the next. Faults are set before the action that they are to disturb.
 */
import type { Page } from '@playwright/test';
import {
  ALEX,
  type Backend,
  button,
  counting,
  expect,
  hold,
  holdTime,
  type MemberOptions,
  mainTabs,
  requests,
  SAM,
  settle,
  test,
} from './journey';
import { messageField, openChat } from './openChat';
import { countPackets, flow } from './packets';

const alert = (page: Page, name: string) => page.getByRole('dialog', { name });

const phone = { permissions: ['microphone'] };

/** A member in the chat with a friend, who is elsewhere in the app. */
async function openFriends(
  backend: Backend,
  member: (id: number, options: MemberOptions) => Promise<Page>,
) {
  // Sent before either page opens, so the chat is there when they load.
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const alex = await member(ALEX, phone);
  const sam = await member(SAM, phone);
  for (const page of [alex, sam]) {
    // An init script runs only in documents that load after it was added. The reload puts the
    // packet counter in place before any call connects.
    await page.addInitScript(countPackets);
    await page.reload();
  }
  // Sam stays on the main tabs, so a call shows as a banner there, while Alex waits in the chat.
  await expect(mainTabs(sam)).toBeVisible();
  await openChat(alex, 'Sam');
  const call = () => button(alex, 'Voice Call').click();
  return { alex, sam, call, banner: sam.getByText('Want to chat with you') };
}

test('friends call each other', async ({ backend, member }) => {
  // Set for Sam alone, which is why only that page is expected to show an advertisement during the
  // call.
  await backend.control('set', { id: SAM, fields: { ad_disabled: false } });
  const { alex, sam, call, banner } = await openFriends(backend, member);

  await test.step('one answers on the banner, and they hear each other', async () => {
    await call();
    await expect(alex.getByText('Ringing…')).toBeVisible();
    await expect(banner).toBeVisible();
    await button(sam, 'Voice Call').click();
    for (const page of [alex, sam]) {
      await expect(page.getByRole('timer')).toHaveText(counting);
      // A running timer does not prove that sound arrives, so the packets are measured on both
      // pages as well.
      await expect.poll(() => flow(page)).toBeGreaterThan(30);
    }
    await expect(sam.getByText('Advertisement')).toBeVisible();
    await expect(alex.getByText('Advertisement')).toBeHidden();
  });

  await test.step('the other one hangs up, and says that it was good', async () => {
    await button(alex, 'End').click();
    await expect(sam.getByText('The other user has ended the call.')).toBeVisible();
    // Both sides have something to close before they are free again: Sam the notice that the call
    // has ended, Alex the question how it was.
    await button(sam, 'End').click();
    await expect(mainTabs(sam)).toBeVisible();
    await button(alex, '5').click();
    await expect(messageField(alex)).toBeVisible();
  });

  await test.step('a call is looked at, and declined', async () => {
    await call();
    await banner.click();
    await expect(sam.getByText('Your friend is calling')).toBeVisible();
    await button(sam, 'Decline').click();
    await expect(mainTabs(sam)).toBeVisible();
    await alert(alex, 'Call Declined').getByRole('button').click();
    await expect(messageField(alex)).toBeVisible();
  });

  await test.step('a call is missed, and the next one rings at once', async () => {
    await call();
    await expect(banner).toBeVisible();
    // Alex gives up before anybody answers. The next call follows as soon as the banner has gone,
    // so nothing left of the first may hold it back.
    await button(alex, 'End').click();
    await expect(banner).toBeHidden();
    await call();
    await expect(banner).toBeVisible();
    await button(alex, 'End').click();
    await expect(banner).toBeHidden();
  });

  await test.step('whoever has lost the microphone to another app is told so, and hears the other one all the same', async () => {
    await call();
    await expect(banner).toBeVisible();
    // Replaced only while it rings, so that placing the call is not disturbed. The change lasts as
    // long as the page is not loaded again, which is why this step comes last.
    await alex.evaluate(() => {
      navigator.mediaDevices.getUserMedia = async () => {
        throw new DOMException('In use', 'NotReadableError');
      };
    });
    await button(sam, 'Voice Call').click();
    const missing = alert(alex, "You haven't enabled microphone access for this app.");
    await button(missing, 'Later').click();
    // Only Alex's page is measured, since Alex sends nothing but must still receive.
    await expect.poll(() => flow(alex)).toBeGreaterThan(30);
    await button(alex, 'End').click();
  });
});

test('a call rings beside a live room, which goes on when it is declined, and ends when it is taken', async ({
  backend,
  member,
}) => {
  const { alex, sam, call, banner } = await openFriends(backend, member);
  const bubble = button(sam, 'Olivia');
  // Keeps the last part of each address, so a request to listen_histories/join is noted as "join".
  // The list shows the order of visits and any that are repeated.
  const visits = requests(sam, /listen_histories\/(join|leave)$/, (request) =>
    request.url().replace(/.*\//, ''),
  );
  await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
  await button(sam, /Bedtime stories/).click();
  await expect(button(sam, 'Minimize')).toBeVisible();
  await visits.toEqual(['join']);
  await call();
  await banner.click();
  await button(sam, 'Decline').click();
  await expect(bubble).toBeVisible();
  await expect.poll(() => flow(sam)).toBeGreaterThan(30);
  // Still a single entry: declining has neither left the room nor entered it a second time.
  await visits.toEqual(['join']);

  await alert(alex, 'Call Declined').getByRole('button').click();
  await call();
  await banner.click();
  await button(sam, 'Answer').click();
  await expect(sam.getByRole('timer')).toHaveText(counting);
  // Taking the call leaves the room once, and does not join it again.
  await visits.toEqual(['join', 'leave']);
  await expect.poll(() => flow(alex)).toBeGreaterThan(30);
});

test('a call connects when the voice service answers again, and fails when it does not', async ({
  backend,
  member,
}) => {
  const { alex, sam, call } = await openFriends(backend, member);
  const pages = [alex, sam];
  // From here until it is mended the voice service gives no answer, so an answered call stays at
  // "Connecting…".
  await backend.control('fault', { route: '/voice', silent: true });
  // Listening begins before the call, because the sockets may open as soon as it is answered.
  // Awaiting both before the service is mended makes sure that each page has first asked in vain.
  const asked = Promise.all(
    pages.map((page) => page.waitForEvent('websocket', (one) => one.url().includes('/voice'))),
  );
  await call();
  await button(sam, 'Voice Call').click();
  await expect(sam.getByText('Connecting…')).toBeVisible();
  await asked;
  await backend.control('mend');
  for (const page of pages) {
    await expect(page.getByRole('timer')).toHaveText(counting);
    await expect.poll(() => flow(page)).toBeGreaterThan(30);
  }
  await button(alex, 'End').click();
  await button(alex, '5').click();
  await button(sam, 'End').click();

  await backend.control('fault', { route: '/voice', silent: true });
  await call();
  await expect(alex.getByText('Ringing…')).toBeVisible();
  await button(sam, 'Voice Call').click();
  for (const page of pages) await expect(page.getByRole('status')).toHaveText('Connecting…');
  // The clocks are held only once both pages show that they are connecting. Then they move on
  // together, so that the wait for a failure does not take its real time.
  const clocks = await Promise.all(pages.map(holdTime));
  await Promise.all(clocks.map(({ pass }) => pass(30)));
  for (const page of pages) await expect(page.getByText('Failed to connect')).toBeVisible();
});

test('a slow service keeps nobody in a call', async ({ backend, member }) => {
  const { alex, sam, call, banner } = await openFriends(backend, member);
  const placing = '**/room_histories/call*';

  await test.step('the end of what an earlier run has left open does not end the next call', async () => {
    const cleaning = '/api/me/new_hangup_ongoing_calls';
    // Delays one answer to the clean-up that the app asks for when it starts, so that the new call
    // is placed while the old ones are still being ended.
    await backend.control('fault', { route: `POST ${cleaning}`, delay: 1500, times: 1 });
    // Awaited from before the reload, as the request may go out while the app is still starting.
    const cleaned = alex.waitForResponse(new RegExp(cleaning));
    await alex.reload();
    await openChat(alex, 'Sam');
    await call();
    await cleaned;
    await expect(banner).toBeVisible();
    // The banner is checked again after a pause, since a late end of the call would show only
    // then.
    await settle(sam);
    await expect(banner).toBeVisible();
    await button(alex, 'End').click();
    await expect(banner).toBeHidden();
  });

  await test.step('whoever has gone before the call is placed leaves nobody ringing', async () => {
    await backend.control('fault', { route: 'POST /api/rooms', delay: 1000, times: 1 });
    // End is pressed after the request has gone out but before its delayed answer. The call
    // therefore still comes into being and has to be stopped afterwards, which the awaited stop
    // confirms.
    const placed = alex.waitForRequest(placing);
    const takenBack = alex.waitForResponse(/\/room_histories\/\d+\/stop/);
    await call();
    await placed;
    await button(alex, 'End').click();
    await expect(messageField(alex)).toBeVisible();
    await takenBack;
    await settle(sam);
    await expect(banner).toBeHidden();
  });

  await test.step('a call whose answer gets lost rings for nobody', async () => {
    await backend.control('fault', { route: 'POST /api/rooms', lost: true, times: 2 });
    // Without an answer there is no number by which to stop this one call, so the request awaited
    // here is the one that ends whatever is ongoing.
    const takenBack = alex.waitForResponse(/\/new_hangup_ongoing_calls/);
    await call();
    await takenBack;
    await alex.getByRole('dialog').getByRole('button').click();
    await expect(messageField(alex)).toBeVisible();
    await settle(sam);
    await expect(banner).toBeHidden();
  });

  await test.step('of two who call each other at once, one hears that the line is busy, and is called', async () => {
    await openChat(sam, 'Alex');
    // Holds Sam's request back until place is called. Alex's call thus surely comes second to
    // Sam's press but before Sam's call is placed, and the outcome does not hang on which page is
    // faster.
    const place = await hold(sam, placing);
    const placed = sam.waitForRequest(placing);
    await button(sam, 'Voice Call').click();
    await placed;
    await call();
    const busy = alert(alex, 'The user is busy.');
    await expect(busy).toBeVisible();
    // Now Sam's call goes through and rings at Alex, although the busy notice is still open there.
    place();
    const ringing = alex.getByText('Want to chat with you');
    await expect(ringing).toBeVisible();
    await busy.getByRole('button').click();
    await button(sam, 'End').click();
    await expect(ringing).toBeHidden();
    for (const page of [alex, sam]) await expect(messageField(page)).toBeVisible();
  });

  await test.step('whoever is thrown out of the app keeps nobody in the call', async () => {
    await call();
    await expect(banner).toBeVisible();
    // Sam still has the chat open from the step before, with a call button of its own, so the last
    // one is taken to answer.
    await button(sam, 'Voice Call').last().click();
    await expect(alex.getByRole('timer')).toBeVisible();
    // The page goes without End having been pressed, and Alex has to be told all the same.
    await sam.reload();
    await expect(alex.getByText('The other user has ended the call.')).toBeVisible();
    await button(alex, 'End').click();
  });

  await test.step('whoever ends a call gets out of it', async () => {
    await call();
    await button(sam, 'Voice Call').click();
    await expect(alex.getByRole('timer')).toBeVisible();
    // The service falls silent only after the call has connected. Leaving must not wait for an
    // answer to the request that ends it.
    await backend.control('fault', { route: 'POST /api/room_histories', silent: true });
    await button(alex, 'End').click();
    await button(alex, '5').click();
    await expect(messageField(alex)).toBeVisible();
  });
});

test('a call rings on both phones of a member, and in each window, until one answers', async ({
  backend,
  member,
}) => {
  const { alex, sam, call, banner } = await openFriends(backend, member);
  const second = await member(SAM, phone);
  const chats = second.getByRole('tab', { name: /^Chat/ });
  await chats.click();
  // A page in the same context shares Sam's session, as a second window does, while the one above
  // stands for another phone.
  const window = await sam.context().newPage();
  await window.goto('/');
  await expect(mainTabs(window)).toBeVisible();
  const others = [second, window].map((page) => page.getByText('Want to chat with you'));
  await call();
  for (const rings of [banner, ...others]) await expect(rings).toBeVisible();
  await button(sam, 'Voice Call').click();
  for (const rings of others) await expect(rings).toBeHidden();
  // Refuses 00:00 and 00:01 and accepts 00:02, so the call has lasted a little after the others
  // stopped ringing.
  for (const page of [alex, sam])
    await expect(page.getByRole('timer')).toHaveText(/^\d\d:(?!0[01])/);
  // A call that was answered on one phone must not count as missed on the other.
  await expect(second.getByText('Missed Call')).toBeHidden();

  // A phone that starts anew ends only its own calls.
  await second.reload();
  await chats.click();
  await expect(second.getByRole('button', { name: /^Alex/ }).first()).toBeVisible();
  for (const page of [alex, sam]) await expect(page.getByRole('timer')).toHaveText(/^\d\d:\d\d$/);
});
