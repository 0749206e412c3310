import { button, expect, SAM, test } from './journey';

test('a cat is found by five answers and a meow, and its post carries the meow', async ({
  backend,
  member,
}) => {
  await backend.control('set', { id: SAM, fields: { enable_orlem_cat_divination: true } });
  const page = await member(SAM, { permissions: ['microphone'] });

  await test.step('five answers lead to the microphone', async () => {
    await page.getByRole('tab', { name: 'Random' }).click();
    await button(page, '我是什麼貓 貓咪鑑定').click();
    await button(page, '開始鑑定').click();
    for (const answer of [
      '翻過去繼續睡',
      '我自己的被窩',
      '已讀，看心情',
      '輕輕推下去',
      '給抱，三秒',
    ])
      await button(page, answer).click();
  });

  await test.step('a meow has its length', async () => {
    const microphone = button(page, '錄音');
    await microphone.click();
    await expect(page.getByRole('status')).toHaveText('錄音需超過3秒！');
    await microphone.hover();
    await page.mouse.down();
    await expect(page.getByRole('timer')).toHaveText(/^\d\d:(?!0[0-3])/);
    await page.mouse.up();
    await expect(page.getByRole('img', { name: /喵星來的黑貓國王[\s\S]*100%/ })).toBeVisible();
  });

  await test.step('others see the card and hear the meow', async () => {
    await button(page, '分享').click();
    await page.getByText('Orlem Forum').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Accept' }).click();
    await button(page, 'Next Step').click();
    await button(page, 'Publish').click();
    await expect(button(page, '再測一次')).toBeVisible();
    const { token } = await backend.control<{ token: string }>('token', { id: SAM });
    const query = `favor_language=2&limit=100&token=${token}`;
    const { data } = await (await fetch(`${backend.origin}/api/articles?${query}`)).json();
    expect(data).toContainEqual(
      expect.objectContaining({
        tag_names: ['Orlem貓咪鑑定', '測出你是什麼貓'],
        picture: expect.anything(),
        voice: expect.objectContaining({ duration: expect.any(Number) }),
      }),
    );
  });
});
