/*
 * Sends links and notifications into the app at awkward moments and checks which screen ends up on
 * top. A link reaches a starting app through its address and a running one through tell. What
 * comes before the sign-in is kept until the main screen stands, and what comes later has to
 * respect a draft or a post on its way out. The Forum tab serves as the gauge: hidden means that a
 * screen covers the tabs, selected tells which tab lies below.
 */
import type { Page } from '@playwright/test';
import { button, expect, hold, requests, settle, tell, test } from './journey';

const tab = (page: Page) => page.getByRole('tab', { name: 'Forum' });
const openTab = (page: Page) => page.getByRole('tab', { name: 'Forum', selected: true });
/**
 * A missing key reads as null, so null means that no link is waiting any more.
 */
const parked = (page: Page) => page.evaluate(() => localStorage.getItem('DEEP_LINK_KEY'));
const opening = (link: string) => `/?link=${encodeURIComponent(link)}`;

async function signIn(page: Page) {
  await button(page, 'Email login').click();
  await page.getByLabel('Email Address').fill('sam@orlem.example');
  await page.getByRole('textbox', { name: 'Password' }).fill('orlem2027');
  await button(page, 'Login').click();
}

/** One screen lies above the tabs, and no second one. */
async function expectOneAbove(page: Page) {
  await expect(tab(page)).toBeHidden();
  // A second screen may come late, so things settle first. Going back takes one screen away; with
  // two of them the tabs would stay hidden.
  await settle(page);
  await page.goBack();
  await expect(tab(page)).toBeVisible();
}

const stranger = {
  storage: { ATT_KEY: 'true', LOCATION_KEY: '{"latitude":25,"longitude":121}' },
};

test('the last link from before the sign-in waits for the main screen', async ({
  backend,
  phone,
}) => {
  await backend.control('country', { country: '' });
  const page = await phone({ ...stranger, address: opening('orlem://open?tab=message') });
  await expect(button(page, 'Email login')).toBeVisible();
  // This starts the app anew with another link while the first is still unused. The selected Forum
  // tab at the end shows that the later link has won, since the first one asks for the messages.
  await page.goto(opening('orlem://open?forum_detail=123'));
  await signIn(page);
  await expect.poll(() => parked(page)).toBeNull();
  await expectOneAbove(page);
  await expect(openTab(page)).toBeVisible();
});

test('the phone is registered with the session, and a notification from before it opens once', async ({
  backend,
  phone,
}) => {
  await backend.control('country', { country: '' });
  const page = await phone(stranger);
  const registered = requests(page, /push_tokens$|push_reg/);
  await expect(button(page, 'Email login')).toBeVisible();
  await tell(page, 'DeviceState', { userId: 'u', pushToken: 'early' });
  await tell(page, 'OnNotificationOpened', { pnType: 'share_profile', userId: '102' });
  await settle(page);
  await registered.toEqual([]);

  await signIn(page);
  // The token told before the sign-in was "early". The one that is registered has to begin with
  // "browser-", so the early one must not turn up here.
  const token = expect.stringMatching(/^browser-/);
  const both = [{ push_token: token }, { token, is_sandbox: false }];
  await registered.toMatchObject(both);
  await expectOneAbove(page);
  // Still two: opening the profile and coming back registers nothing again.
  await registered.toHaveLength(2);
});

test('a link takes nothing away that is being written', async ({ member }) => {
  const page = await member(102, { permissions: ['microphone'] });
  const press = (keys: object) => tell(page, 'OnNotificationOpened', keys);
  const words = page.getByRole('textbox');
  await tab(page).click();
  await button(page, 'Create Post').click();
  await button(page, 'Accept').click();
  await words.fill('The last tram home');

  await press({ pnType: 'share_profile', userId: '101' });
  await expect(page.getByText('Honor Badge Wall')).toBeVisible();
  await page.goBack();
  await expect(words).toHaveValue('The last tram home');

  const question = page.getByRole('dialog', { name: /Discard Post/ });
  // A profile only covers the draft, but a tab lies below it, so going there would end the draft.
  // That is why this press brings up a question; the first answer keeps the words, the second
  // gives them up and lets the link through.
  await press({ tab: 'match' });
  await button(question, 'Continue').click();
  await expect(words).toHaveValue('The last tram home');
  await press({ tab: 'match' });
  await button(question, 'Discard').click();
  await expect(page.getByRole('tab', { name: 'Random', selected: true })).toBeVisible();
});

test('a link to a tab waits for a post that is on its way out', async ({ member }) => {
  const page = await member(102, { permissions: ['microphone'] });
  await tab(page).click();
  await button(page, 'Create Post').click();
  await button(page, 'Accept').click();
  await page.getByRole('textbox').fill('The last tram home');
  await button(page, 'Next Step').click();
  await page.getByRole('textbox').fill('tram');
  // Holding the request before the click makes sure that the notification arrives in the middle of
  // publishing, however fast the service is.
  const release = await hold(page, '**/api/articles*');
  await button(page, 'Publish').click();
  await tell(page, 'OnNotificationOpened', { tab: 'match' });
  await expect(page.getByText("You'll see it once your post is published.")).toBeVisible();
  await expect(button(page, 'Publish')).toBeVisible();
  release();
  await expect(page.getByRole('tab', { name: 'Random', selected: true })).toBeVisible();
  await expect(button(page, 'Publish')).toBeHidden();
});

test('a shared link leads to what it stands for, wherever the member is', async ({ member }) => {
  const page = await member(101);
  await expect(tab(page)).toBeVisible();
  await button(page, 'Settings').click();
  await expect(tab(page)).toBeHidden();
  await tell(page, 'OnLinkOpened', 'orlem://open?tab=forum');
  await expect(openTab(page)).toBeVisible();

  const link = await page.evaluate(async () => {
    // Encoded, both fields travel inside the one path parameter. With a bare ampersand, userId=102
    // would become a parameter of the request itself and be missing from the short link.
    const path = encodeURIComponent('pnType=share_profile&userId=102');
    const headers = { token: localStorage.getItem('USER_TOKEN') ?? '' };
    const reply = await fetch(`/shortener/encode?path=${path}`, { headers });
    return `${location.origin}/applinks/${(await reply.json()).code}`;
  });
  await tell(page, 'OnLinkOpened', link);
  await expectOneAbove(page);
  // The tab that the first link opened is still the one below, so the profile link has changed
  // nothing there.
  await expect(openTab(page)).toBeVisible();
});
