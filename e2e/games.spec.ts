import { button, expect, mainTabs, PIXEL, SAM, test } from './journey';

test('a round of a game is paid once, also after it broke off, and the first place doubles its cans', async ({
  backend,
  member,
}) => {
  const cans = async () => (await backend.control<{ coin: number }>('token', { id: SAM })).coin;
  await backend.control('set', { id: SAM, fields: { coin: 10 } });
  const sam = await member(SAM);
  await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
  await sam.getByRole('button', { name: /Bedtime stories/ }).click();
  const openGames = async () => {
    await button(sam, 'More').last().click();
    await button(sam, 'Game Lobby').click();
  };
  await openGames();
  const game = sam.frameLocator('iframe[title="Night Pairs"]');

  await button(sam, 'Night Pairs').click();
  await game.getByRole('button', { name: 'Play for 10 cans' }).dblclick();
  await expect(game.locator('#coin')).toHaveText('0');
  await button(sam, 'Close').click();
  await openGames();
  await button(sam, 'Night Pairs').click();
  await game.getByRole('button', { name: 'Play the round you paid for' }).click();

  const cards = game.locator('#table button');
  await expect(cards).toHaveCount(16);
  const names = await cards.evaluateAll((all) => all.map((card) => card.getAttribute('name')));
  await backend.control('clock', { seconds: 20 });
  for (const name of new Set(names)) {
    // By key: the panel may still be on its way up, and a finger would meet the card below.
    for (const card of await game.locator(`#table button[name="${name}"]`).all())
      await card.press('Enter');
    await expect(game.locator(`#table .found[name="${name}"]`)).toHaveCount(2);
  }
  await expect(game.getByText('Nobody was better today!')).toBeVisible();
  expect(await cans()).toBe(20);
});

test('a game hall has its way in above the games, and is passed on as one', async ({ member }) => {
  const pixel = await member(PIXEL, { address: 'about:blank' });
  await pixel.addInitScript(() =>
    Object.assign(navigator, {
      share: async ({ text }: ShareData) => Object.assign(globalThis, { shared: text }),
    }),
  );
  await pixel.goto('/');
  // The first cans to play with come up by themselves.
  await button(pixel, 'Start play').click();
  await button(pixel, 'Close').click();
  await mainTabs(pixel).getByRole('tab', { name: 'Game' }).click();
  await button(pixel, '思涵').click();
  await expect(button(pixel, 'More').last()).toBeVisible();
  await button(pixel, 'More').last().click();
  await button(pixel, 'Share').click();
  await button(pixel, 'Other').click();
  await expect
    .poll(() => pixel.evaluate(() => Object(globalThis).shared))
    .toMatch(/^Come and play with me/);
  // Guests come to play here, so no first words are suggested.
  await expect(pixel.getByText('喜歡你的聲音❤️')).toBeHidden();
});
