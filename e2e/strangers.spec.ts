/*
 * Lets two members meet in two pages at the same time: matched for a call, asked to be friends,
 * and writing to each other. The clocks of the pages are moved by hand, so the limits of a call
 * pass without waiting, while the sound between them is measured by its flow. Steps build on each
 * other: a friendship from the first call is what the later messages and calls rest on.
 */
import type { Page } from '@playwright/test';
import {
  ALEX,
  button,
  counting,
  expect,
  freeze,
  holdTime,
  type MemberOptions,
  matchable,
  SAM,
  test,
} from './journey';
import { messageField, openChat } from './openChat';
import { countPackets, flow } from './packets';

const timer = (page: Page) => page.getByRole('timer');

test('two strangers are matched, talk, become friends, write, and call each other', async ({
  backend,
  member,
}) => {
  await backend.control('residents');
  // Both pages start blank, because the clock and the packet counter have to be in place before
  // the app's own code runs.
  const blank: MemberOptions = { ...matchable, address: 'about:blank' };
  const [sam, alex] = await Promise.all([member(SAM, blank), member(ALEX, blank)]);
  const both = [sam, alex];
  const forBoth = (act: (page: Page) => Promise<unknown>) => Promise.all(both.map(act));
  const hearEachOther = () => forBoth((page) => expect.poll(() => flow(page)).toBeGreaterThan(30));
  await forBoth(async (page) => {
    await page.clock.install();
    await page.addInitScript(countPackets);
    await page.goto('/');
  });

  await test.step('they press the same button, and hear each other', async () => {
    await forBoth((page) => button(page, 'Start Chat').last().click());
    await forBoth((page) => expect(timer(page)).toHaveText(/^06:\d\d$/));
    await hearEachOther();
  });

  await test.step('a phone’s clock that is set meanwhile changes nothing', async () => {
    // One phone is set an hour back and the other an hour ahead. A countdown taken from the time
    // of day would leave the sixth minute at once.
    await sam.clock.setSystemTime(Date.now() - 3_600_000);
    await alex.clock.setSystemTime(Date.now() + 3_600_000);
    await forBoth((page) => page.clock.runFor(1_000));
    await forBoth((page) => expect(timer(page)).toHaveText(/^06:\d\d$/));
  });

  await test.step('after half a minute an end is a question, and both say yes', async () => {
    // The jump of 31 seconds carries the call past the half minute after which End asks about
    // friendship.
    await forBoth((page) => page.clock.fastForward(31_000));
    await forBoth(freeze);
    await button(sam, 'End').click();
    await forBoth((page) => expect(page.getByText('Do you want to be friends?')).toBeVisible());
    // The sound has to stop with the question, before either has answered.
    await expect.poll(() => flow(sam)).toBe(0);
    await forBoth((page) => button(page, 'Accept').click());
    await forBoth((page) => expect(page.getByText("You're now friends!")).toBeVisible());
  });

  await test.step('friends talk without a limit, until one of them ends it', async () => {
    // Eight seconds are played through on the held clocks before they run freely again. From then
    // on the timer is compared with the pattern for counting, no longer with 06.
    await forBoth((page) => page.clock.runFor(8_000));
    await forBoth((page) => page.clock.resume());
    await forBoth((page) => expect(timer(page)).toHaveText(counting));
    await hearEachOther();
    await button(sam, 'End').click();
    await expect(alex.getByText('Call Ended')).toBeVisible();
    await button(alex, 'End').click();
  });

  await test.step('they find each other in the messages, and what they send is there at once', async () => {
    await Promise.all([openChat(sam, 'Alex'), openChat(alex, 'Sam')]);
    await messageField(sam).fill('That was nice!');
    await button(sam, 'Send').click();
    // The page of the receiver is neither reloaded nor pressed, so the message has to be brought
    // to it.
    await expect(alex.getByText('That was nice!').last()).toBeVisible();

    await button(alex, 'Voice Message').click();
    await expect(timer(alex)).toHaveText(counting);
    await button(alex, 'Send').click();
    await expect(button(sam, /^Voice Message, \d\d:\d\d$/)).toBeVisible();
  });

  await test.step('one calls, the other answers on the banner', async () => {
    await button(alex, 'Voice Call').click();
    await expect(sam.getByText('Want to chat with you')).toBeVisible();
    await button(sam, 'Voice Call').last().click();
    await forBoth((page) => expect(timer(page)).toHaveText(counting));
    await hearEachOther();
  });
});

test('a yes outlives the app that it was said in, and keeps nobody waiting in a call', async ({
  member,
}) => {
  const [sam, alex] = await Promise.all([member(SAM, matchable), member(ALEX, matchable)]);
  const both = [sam, alex];
  for (const page of both) await button(page, 'Start Chat').last().click();
  for (const page of both) await expect(timer(page)).toHaveText(/^06:\d\d$/);
  // Both clocks are held first, then each is moved 31 seconds, past the point where End becomes a
  // question.
  for (const { pass } of await Promise.all(both.map(holdTime))) await pass(31);
  await button(sam, 'End').click();
  await expect(alex.getByText('Do you want to be friends?')).toBeVisible();
  await button(sam, 'Accept').click();
  // Sam's yes is given before the reload, and the call is gone with the page. Alex answers only
  // after that, so the first yes must have been kept elsewhere.
  await sam.reload();
  await expect(button(sam, 'Start Chat').last()).toBeVisible();

  await button(alex, 'Accept').click();
  const news = "You're friends now! You can chat anytime.";
  for (const page of both) await expect(page.getByText(news)).toBeVisible();
  // Alex learns that nobody is there any more, and can end the call.
  await expect(alex.getByText('The other user has left')).toBeVisible();
  await button(alex, 'End').click();

  for (const [page, friend] of [
    [sam, 'Alex'],
    [alex, 'Sam'],
  ] as const) {
    await page.getByRole('tab', { name: /^Chat/ }).click();
    await page.getByRole('tab', { name: 'Friends' }).click();
    // Entries in the list are known by the time at the end of their name, such as 3:05 PM, perhaps
    // followed by New. The new friend has to be the first of them.
    const friends = page.getByRole('button', { name: /[AP]M( New)?$/ });
    await expect(friends.first()).toHaveAccessibleName(new RegExp(`^${friend}`));
  }
});

test('two strangers write to each other, whatever time their phones show', async ({ member }) => {
  async function open(id: number, hoursAhead: number) {
    const page = await member(id, { address: 'about:blank' });
    // The clock is set before the app loads, so the app never sees the right time.
    await page.clock.install({ time: Date.now() + hoursAhead * 3_600_000 });
    await page.goto('/');
    await page.getByRole('tab', { name: /^Chat/ }).click();
    await button(page, 'Text Roulette').click();
    await button(page, 'Start Chatting').click();
    return page;
  }
  // One phone is an hour ahead and the other an hour behind, two hours apart.
  const [sam, alex] = await Promise.all([open(SAM, 1), open(ALEX, -1)]);
  // Either the full three minutes or a time just below them will do, as the countdown may not have
  // begun.
  for (const page of [sam, alex]) await expect(timer(page)).toHaveText(/^0(2:\d\d|3:00)$/);
  await messageField(sam).fill('Who are you?');
  await button(sam, 'Send').click();
  await expect(alex.getByText('Who are you?')).toBeVisible();
  // Once a message is written, 03:00 is no longer accepted: the time has to be running on both
  // sides.
  for (const page of [sam, alex]) await expect(timer(page)).toHaveText(/^02:\d\d$/);
  await button(sam, 'Leave').click();
  // Leaving is asked about first.
  await expect(sam.getByRole('dialog')).toBeVisible();
});
