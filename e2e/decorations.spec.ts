import type { Page } from '@playwright/test';
import { button, expect, test } from './journey';

async function openDecorations(page: Page) {
  await button(page, 'Settings').click();
  await button(page, 'My decoration').click();
}
const frame = (page: Page, name: string) => page.getByRole('radio', { name });

test('what is chosen on one phone is worn on the other, and outlives what that one chooses', async ({
  backend,
  member,
}) => {
  const { id } = await backend.control<{ id: number }>('token', { email: 'sam@orlem.example' });
  const [phone, tablet] = [await member(id), await member(id)];
  await Promise.all([phone, tablet].map(openDecorations));
  await button(tablet, /^Profile Frame/).click();
  await expect(frame(tablet, 'Crown')).toBeChecked();

  await button(phone, /^Profile Frame/).click();
  await frame(phone, 'Aurora').click();
  await button(phone, 'Cancel').click();
  await button(phone, /^Profile Frame/).click();
  await expect(frame(phone, 'Crown')).toBeChecked();
  await frame(phone, 'Laurel').click();
  await button(phone, 'Save').click();
  await expect(frame(tablet, 'Laurel')).toBeChecked();
  await button(tablet, 'Cancel').click();

  await button(tablet, /^List Tag/).click();
  await frame(tablet, 'Music').click();
  await backend.control('refuse', { place: 'radio_user_custom_reward' });
  await button(tablet, 'Save').click();
  await button(tablet, 'OK').click();
  await backend.control('fault', { route: '/.ws', cut: true });
  await button(tablet, 'Save').click();
  await button(tablet, 'OK').click();
  await backend.control('mend');
  // The connection comes back in its own time, and a save waits for it no longer than five seconds.
  const [save, refusal] = [button(tablet, 'Save'), button(tablet, 'OK')];
  await expect(async () => {
    if (await refusal.isVisible()) await refusal.click();
    if (await save.isVisible()) await save.click({ timeout: 1_000 });
    await expect(save).toBeHidden({ timeout: 6_000 });
  }).toPass();

  // Apps that start now show both.
  const published = await (await fetch(`${backend.origin}/custom_reward_setting.json`)).json();
  const owned = await (await fetch(`${backend.origin}/reward.json`)).json();
  const worn = (kind: string) =>
    owned.en[id][kind].find((one: { id: number }) => one.id === published.en[id][kind]).text;
  expect([worn('streamer_avatar'), worn('tag')]).toEqual(['Laurel', 'Music']);
});
