/*
 * Runs live rooms with several members at once, mostly Sam as host and Alex as guest, each with a
 * page of their own on one backend. A room is more than its screen: when the screen goes, the room
 * can live on in a bubble that bears the host's name, and tapping that brings the screen back. The
 * tests therefore watch the Minimize button for the screen, the bubble for the room, and the join
 * and leave requests or the host's count for what the service believes. What one member does is
 * mostly checked on the other's page.
 */
import type { Page } from '@playwright/test';
import { hostRoom, isOpen } from './hostRoom';
import {
  ALEX,
  button,
  expect,
  type Fixtures,
  hold,
  idOf,
  mainTabs,
  requests,
  SAM,
  settle,
  tell,
  test,
} from './journey';
import { listen } from './matchNews';
import { openChat } from './openChat';
import { countPackets, flow } from './packets';

const microphone = { permissions: ['microphone'] };

/**
 * Needs the main tabs in sight, so a room that fills the screen has to be minimized before the
 * next one is entered. The wait for Minimize makes sure that callers go on with an open room.
 */
async function enter(page: Page, name: string | RegExp) {
  await mainTabs(page).getByRole('tab', { name: 'Live' }).click();
  await button(page, name).click();
  await expect(button(page, 'Minimize')).toBeVisible();
}

/** The room has no screen any more, and goes on in its bubble. */
async function expectBubble(page: Page, host: string) {
  await expect(button(page, 'Minimize')).toBeHidden();
  await expect(button(page, host)).toBeVisible();
}

/** Waits until the host reads that so many are in the room. */
const expectListeners = (sam: Page, count: number, options?: { timeout: number }) =>
  expect(button(sam, new RegExp(`^Sam\\D+${count}\\b`))).toBeVisible(options);

/** All connections break. The other devices are back at once. */
async function loseNetwork(page: Page, { control }: Fixtures['backend']) {
  // The cuts at the service hit everybody, and the mend lifts them for everybody. Being offline is
  // what keeps this page away afterwards, so it has to come first, and it lasts until the test
  // itself ends it.
  await page.context().setOffline(true);
  for (const route of ['GET /.ws', 'GET /voice', 'GET /socket.io'])
    await control('fault', { route, cut: true });
  await control('mend');
}

/** Sam hosts, and Alex has come. Residents would look in on a host who waits for long. */
async function together({ backend, member }: Pick<Fixtures, 'backend' | 'member'>) {
  await backend.control('silence');
  const [sam, alex] = await Promise.all([member(SAM, microphone), member(ALEX, microphone)]);
  await hostRoom(sam, 'Hello there');
  await enter(alex, /Sam Hello there/);
  return { sam, alex };
}

const said = (page: Page, text: string | RegExp) => page.getByRole('log').getByText(text);

test('a host opens a room, lets a guest speak, and ends it for both', async ({
  backend,
  member,
}) => {
  const { sam, alex } = await together({ backend, member });
  await expect(said(sam, 'Joined')).toBeVisible();
  const field = alex.getByRole('textbox', { name: 'Say Hello!' });
  await field.fill('What a view');
  await field.press('Enter');
  await expect(said(sam, 'What a view')).toBeVisible();

  // The same label stands for two steps: on the guest's page it asks for a seat, and on the
  // host's, among the viewers, it grants one.
  await button(alex, 'Go On-Air').click();
  await button(sam, 'Most Active Viewers, New').click();
  await button(sam, 'Go On-Air').click();
  await button(sam, 'Close').click();
  // His seat is there a moment before his voice is.
  await expect(button(alex, 'Mute')).toBeVisible();
  // His app was ended, and he goes on.
  await alex.reload();
  await button(alex, 'Yes').click();
  await expect(button(alex, 'Mute')).toBeVisible();
  // Speakers can't minimize the room.
  await button(alex, 'Minimize').click();
  await expect(alex.getByText('You cannot minimize the room while you are on-air.')).toBeVisible();

  await button(sam, 'End Livestream').click();
  // The button in the room only opens a dialog. Its twin is looked for inside that dialog, as the
  // name alone would fit both.
  await sam.getByRole('dialog').getByRole('button', { name: 'End Livestream' }).click();
  await expect(alex.getByText('Stream Ended')).toBeVisible();
  await expect(sam.getByText('Viewers')).toBeVisible();
  await button(sam, 'Leave').click();
  await expect(button(sam, /Open a Voice Room/)).toBeVisible();
});

test('a friend who is called into a live room comes by the chat, and reads what was said, or that it is over', async ({
  backend,
  member,
}) => {
  await backend.control('silence');
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'hi' });
  const [sam, alex] = await Promise.all([member(SAM, microphone), member(ALEX, microphone)]);
  await hostRoom(sam, 'Hello there');
  await button(sam, 'Say Hello!').click();
  await sam.getByRole('textbox', { name: 'Say Hello!' }).fill('Who is here?');
  await sam.keyboard.press('Enter');
  await button(sam, /summon friends/).click();
  await button(sam, 'Share').first().click();
  await expect(button(sam, 'Shared')).toBeVisible();
  await sam.goBack();

  await openChat(alex, 'Sam');
  await expect(alex.getByRole('list').getByText('Come to my live room!')).toBeVisible();
  await button(alex, 'Tap to join').click();
  // This was said before Alex came in, so he can't have heard it live; the room has to hand it to
  // him on entering.
  await expect(said(alex, 'Who is here?')).toBeVisible();
  await expect(said(alex, /^Welcome to the live room/)).toBeVisible();
  await button(sam, 'End Livestream').click();
  await sam.getByRole('dialog').getByRole('button', { name: 'End Livestream' }).click();
  await button(alex, 'Close').click();
  // The same invitation is tapped again after the end, so the chat entry has to find out anew
  // whether the room is still there.
  await button(alex, 'Tap to join').click();
  await expect(alex.getByRole('dialog', { name: 'The livestream has ended.' })).toBeVisible();
});

test('a guest who loses the network is counted out after a while, and hears the room again when it is back', async ({
  backend,
  member,
}) => {
  await backend.control('silence');
  const [sam, alex] = await Promise.all([member(SAM, microphone), member(ALEX, microphone)]);
  // evaluate works on the page as it stands, so this comes before Alex enters, and a reload would
  // wipe it out.
  await alex.evaluate(countPackets);
  await hostRoom(sam, 'Hello there');
  await enter(alex, /Sam Hello there/);
  // The host counts too: 2 is Sam with Alex, and 1 is Sam alone.
  await expectListeners(sam, 2);
  await expect.poll(() => flow(alex)).toBeGreaterThan(0);

  await loseNetwork(alex, backend);
  // The three minutes begin when the service has noticed, which may be a moment later on a busy machine.
  await expect(async () => {
    // Each try moves the clock on by another 180 seconds and then allows 15 real ones for the
    // count to fall. If the first jump came before the loss was noticed, the next one covers it.
    await backend.control('clock', { seconds: 180 });
    await expectListeners(sam, 1, { timeout: 15_000 });
  }).toPass();

  await alex.context().setOffline(false);
  await expectListeners(sam, 2);
  // The count only tells that Alex is listed again; the packets show that sound reaches him.
  await expect.poll(() => flow(alex)).toBeGreaterThan(0);
});

test('a guest who goes on listening on another phone leaves the room on the first', async ({
  backend,
  member,
}) => {
  const { sam, alex } = await together({ backend, member });
  const other = await member(ALEX, microphone);
  await enter(other, /Sam Hello there/);
  await expect(alex.getByText("You're in a live room on another phone now.")).toBeVisible();
  await button(alex, 'OK').click();
  await expect(button(alex, 'Minimize')).toBeHidden();
  // Still 2 and not 3: a member with two phones counts once. It must not drop to 1 either, as the
  // first phone's leaving may not take the second one out.
  await expectListeners(sam, 2);
  await expect(button(other, 'Minimize')).toBeVisible();
});

test('a second device offers a host the stream back as soon as the first has gone, which leaves it there', async ({
  backend,
  member,
}) => {
  const [first, second] = [await member(SAM, microphone), await member(SAM, microphone)];
  await hostRoom(first, 'Hello there');
  const question = second.getByText('Your stream did not end successfully.');
  // That no question appears means something only once the app has had its answer and time to act
  // on it. The wait is set up before the reload so that the answer can't be missed.
  const answer = second.waitForResponse(/last_available_stream_record/);
  await second.reload();
  await answer;
  await settle(second);
  await expect(question).toBeHidden();

  // Muting before the loss gives the stream a state that can be recognized: at the end the second
  // device has to show the same button pressed, though nobody touched it there.
  await button(first, 'Mute').click();
  await loseNetwork(first, backend);
  await expect(question).toBeVisible();
  await button(second, 'Yes').click();
  await isOpen(second);

  await first.context().setOffline(false);
  await expect(first.getByText("You're in a live room on another phone now.")).toBeVisible();
  // The first device is online again and could try to win the stream back. Only after things have
  // settled does a working Mute button show that the second one has kept it.
  await settle(second);
  await expect(second.getByRole('button', { name: 'Mute', pressed: true })).toBeEnabled();
});

test('cans in a live room are told to its region, and when it ends, those that nobody has drawn are back with their giver', async ({
  backend,
  member,
}) => {
  const { sam, alex } = await together({ backend, member });
  const jamie = await member(await idOf(backend, 'Jamie'), {
    ...microphone,
    address: 'about:blank',
  });
  const news = listen(jamie);
  await jamie.goto('/');
  // One has_call means that Jamie's connection stands. Cans given earlier could be announced
  // before this page is able to hear of them.
  await news('has_call').toHaveLength(1);
  const cans = async () => (await backend.control<{ coin: number }>('token', { id: ALEX })).coin;
  const before = await cans();
  await backend.control('act', { id: ALEX, action: 'envelope', to: SAM, text: 900 });
  // The cans leave the giver at once, not when somebody draws them: from 2000 they would go to
  // 1100 here, and to 2000 again at the end.
  expect(await cans()).toBe(before - 900);
  await jamie.getByText('Sam’s live room is raffling 900 cans!').click();
  await expect(button(jamie, 'Minimize')).toBeVisible();
  await button(sam, 'End Livestream').click();
  await sam.getByRole('dialog').getByRole('button', { name: 'End Livestream' }).click();
  await expect(alex.getByText(/Nobody drew 900 cans/)).toBeVisible();
  // Jamie came into the room but drew nothing, so the whole 900 return and not just a part.
  expect(await cans()).toBe(before);
});

test('a room goes on in its bubble, and is left when another one opens', async ({ member }) => {
  const sam = await member(SAM, microphone);
  // The greedy pattern removes everything up to the last slash, so an address that ends in
  // /listen_histories/join is noted as "join". The list then reads as the order of visits.
  const visits = requests(sam, /listen_histories\/(join|leave)$/, (request) =>
    request.url().replace(/.*\//, ''),
  );
  await enter(sam, /Bedtime stories/);
  await visits.toEqual(['join']);
  await button(sam, 'Minimize').click();
  await mainTabs(sam).getByRole('tab', { name: 'Forum' }).click();
  // The forum names hosts who are on air as well, below the bubble.
  await button(sam, 'Olivia').last().click();
  await expect(sam.getByText('Mic 2')).toBeVisible();
  // Coming back through the bubble is no new visit, so no second join may be sent.
  await visits.toEqual(['join']);

  await button(sam, 'Minimize').click();
  await enter(sam, /Songs for a slow evening/);
  // The order matters as much as the number: the old room is left before the new one is joined.
  await visits.toEqual(['join', 'leave', 'join']);
});

test('no way out of a room, however quick, leaves the member in one without a screen', async ({
  member,
}) => {
  const sam = await member(SAM, microphone);
  const rooms: string[] = [];
  sam.on('request', (request) => {
    // From an address that ends in 42/listen_histories/join this takes "42". Other requests don't
    // match, and the empty array leaves id undefined. As Bedtime stories is entered first, its
    // number is rooms[0].
    const [, id] = /(\d+)\/listen_histories\/join$/.exec(request.url()) ?? [];
    if (id) rooms.push(id);
  });
  await enter(sam, /Bedtime stories/);
  await button(sam, 'Minimize').click();
  await expectBubble(sam, 'Olivia');

  await enter(sam, /Tell me your small/);
  // The finger has just let go of the room that it has pulled aside.
  await button(sam, 'Minimize').evaluate(async (minimize) => {
    const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
    // Climbs from the button to the nearest element that is wider inside than it shows, which is
    // the one that scrolls sideways. The pull of 60 pixels, the pause and the click all run within
    // the page, since the time between separate commands from the test would be uncertain.
    let pages = minimize.parentElement;
    while (pages && pages.scrollWidth <= pages.clientWidth) pages = pages.parentElement;
    pages?.scrollBy(60, 0);
    await pause(50);
    (minimize as HTMLElement).click();
    // By then the pages would have turned.
    await pause(400);
  });
  await expectBubble(sam, 'Cleo');

  // A shared room is opened while another one is on its way.
  await button(sam, /Songs for a slow evening/).click();
  await tell(sam, 'OnNotificationOpened', { pnType: 'radio_share_live', share_id: rooms[0] });
  await expect(button(sam, /Topics Bedtime stories/)).toBeVisible();
  await button(sam, 'Minimize').click();
  await expectBubble(sam, 'Olivia');
  // The room that was overtaken a moment ago is entered after all, which shows that its broken-off
  // opening blocks nothing.
  await enter(sam, /Songs for a slow evening/);
});

test('a notification leads out of a room, which goes on, and takes no host off the air', async ({
  backend,
  member,
}) => {
  const press = (page: Page, keys: object) => tell(page, 'OnNotificationOpened', keys);
  const profile = { pnType: 'share_profile', userId: '102' };
  const { sam, alex } = await together({ backend, member });
  await press(alex, profile);
  await expect(alex.getByText('Honor Badge Wall')).toBeVisible();
  await alex.goBack();
  await expectBubble(alex, 'Sam');

  await press(sam, profile);
  await expect(sam.getByText('Honor Badge Wall')).toBeVisible();
  await sam.goBack();
  // A profile may cover the host's room, but a tab would take its screen away. So this wish is put
  // off, and it comes true at the very end, when the Forum is selected without another press.
  await press(sam, { tab: 'forum' });
  await expect(sam.getByText("You'll see it when your talk is over.")).toBeVisible();
  // Alex finds the room again through his bubble, which shows that Sam stayed on the air through
  // both notifications.
  await button(alex, 'Sam').click();
  await expect(alex.getByText('Mic 2')).toBeVisible();
  await button(sam, 'End Livestream').click();
  await sam.getByRole('dialog').getByRole('button', { name: 'End Livestream' }).click();
  await button(sam, 'Leave').click();
  await expect(mainTabs(sam).getByRole('tab', { name: 'Forum', selected: true })).toBeVisible();
});

test('a room whose screen is still on its way goes on in its bubble when a notification leads elsewhere', async ({
  member,
}) => {
  const sam = await member(SAM, microphone);
  // Holding back the file of the room's screen keeps the moment open in which the room is chosen
  // but can't be seen. enter() won't do here, as it would wait for a Minimize button that can't
  // come before the release.
  const release = await hold(sam, '**/AngelRadioView*');
  await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
  await button(sam, /Bedtime stories/).click();
  await expect(mainTabs(sam)).toBeHidden();
  await tell(sam, 'OnNotificationOpened', { tab: 'message' });
  await expect(mainTabs(sam).getByRole('tab', { name: /^Chat/, selected: true })).toBeVisible();
  release();
  // The screen that arrives late must not push itself over the chat; the room shows up as a bubble
  // only.
  await expectBubble(sam, 'Olivia');
  await button(sam, 'Olivia').click();
  await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
});

test('a room that the service refuses leaves nothing open, and the next try works', async ({
  backend,
  member,
}) => {
  const route = 'POST /api/professions/6232322/dial_free';
  const sam = await member(SAM, microphone);
  // The fault is good for one request, so the second try gets through without a mend.
  await backend.control('fault', { route, reply: { error: { message: 'Not now' } }, times: 1 });
  await mainTabs(sam).getByRole('tab', { name: /^Chat/ }).click();
  await sam.getByRole('tab', { name: 'Voice room' }).click();
  await button(sam, /Open a Voice Room/).click();
  await sam.getByRole('textbox').fill('Once more');
  await button(sam, 'Go Live').click();
  await expect(sam.getByText('Not now')).toBeVisible();
  await button(sam, 'OK').click();
  // The title isn't typed again: the form has to outlast the refusal with what was written in it.
  await button(sam, 'Go Live').click();
  await isOpen(sam);
});
