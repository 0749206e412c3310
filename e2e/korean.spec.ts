import type { Page } from '@playwright/test';
import { button, expect, mainTabs, matchable, test } from './journey';
import { sendResident } from './matchNews';

/** Names and signs are shorter, or begin with capital letters. */
const english = /[a-z’]{2,} [a-z’]{2,}/;

/** The app chooses among the languages in these files. */
const forEverybody = /(config|reward|setting)\.json$/;

/** All texts in an answer but those of members who have written of themselves. */
function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return [value];
  return Object(value).intro ? [] : Object.values(Object(value)).flatMap(textsIn);
}

/** What the service answers in English from now on, also where the app doesn't show it yet. */
function listen(page: Page) {
  const answers: Promise<string[]>[] = [];
  page.on('requestfinished', (request) => {
    if (forEverybody.test(new URL(request.url()).pathname)) return;
    const answer = request.response().then((response) => response?.json());
    // Pictures and pages can't be read so.
    answers.push(answer.then(textsIn, () => []));
  });
  return async () => (await Promise.all(answers)).flat().filter((text) => english.test(text));
}

/** Reads the screen as it stands now, and the pages in it. */
async function expectNoEnglish(page: Page) {
  for (const frame of page.frames())
    expect(await frame.locator('body').ariaSnapshot()).not.toMatch(english);
}

test('a Korean finds a partner, gives, plays and goes live without a word of English', async ({
  backend,
  phone,
}) => {
  await backend.control('country', { country: 'KR' });
  await backend.control('videos', { seconds: 1 });
  await sendResident(backend);
  // Otherwise the day's free gift comes before all others.
  const free = 'POST /api/professions/draw_free_daily_present';
  await backend.control('fault', { route: free, reply: {} });
  const storage = { ...matchable.storage, ATT_KEY: 'true' };
  const page = await phone({ ...matchable, storage, address: 'about:blank' });
  const answersInEnglish = listen(page);
  // The browser itself speaks English.
  await page.goto('/?lang=ko');
  const field = (name: string) => page.getByRole('textbox', { name });
  const reads = (text: string) => expect(page.getByText(text).first()).toBeVisible();

  await button(page, '이메일 로그인').click();
  await field('이메일').fill('sam@orlem.example');
  await field('비밀번호').fill('forgotten');
  await button(page, '로그인').click();
  await reads('이메일 주소 또는 비밀번호가 맞지 않아요.');
  await button(page, '뒤로').click();

  const byPhone = button(page, '휴대폰 번호로 로그인');
  await byPhone.click();
  // A picture of it fills the screen, and leads on.
  await expect(page.getByRole('button')).toHaveCount(1);
  await byPhone.click();
  const form = page.frameLocator('iframe');
  await form.getByLabel('휴대폰 번호').fill('+82 10 1234 5678');
  await form.getByRole('button', { name: '인증번호 받기' }).click();
  await expect(form.getByLabel('인증번호')).toBeVisible();
  await expectNoEnglish(page);
  const codes = await backend.control<Record<string, string>>('codes');
  await form.getByLabel('인증번호').fill(codes['+821012345678'] ?? '');
  await form.getByRole('button', { name: '인증하기' }).click();
  await expect(field('닉네임')).toBeVisible();

  // What newcomers are asked is the app's own.
  const members = await backend.control<{ id: number }[]>('members');
  const profile = { name: '지우', gender: false, birthday: '1999-04-07', coin: 100 };
  const region = { languages: [10], favor_languages: [10], login_mission_enabled_config: {} };
  await backend.control('set', { id: members.at(-1)?.id, fields: { ...profile, ...region } });
  await page.reload();

  await button(page, '무료 보상').click();
  await button(page, '보기').first().click();
  await reads('보상을 받았어요.');
  await expectNoEnglish(page);
  await button(page, '닫기').click();
  await reads('5캔을 받았어요');
  await button(page, '확인').click();
  await button(page, '뒤로').click();

  await button(page, '설정').click();
  for (const [code, answer] of [
    ['ORLEM', '50캔을 받았어요.'],
    ['ORLEM', '이미 사용한 코드예요.'],
    ['ORELM', '없는 코드예요. 다시 확인해 주세요.'],
  ] as const) {
    await button(page, '쿠폰 코드 입력').click();
    await page.getByRole('dialog').getByRole('textbox').fill(code);
    await button(page, '등록하기').click();
    await reads(answer);
    await page.getByRole('dialog').getByRole('button').click();
  }
  // Who has mistyped it is asked again.
  await button(page, '취소').click();
  await button(page, '뒤로').click();

  await button(page, '대화 시작').click();
  await expect(button(page, '끊기')).toBeVisible();
  await expectNoEnglish(page);
  await button(page, '끊기').click();
  await button(page, '건너뛰기').click();

  await mainTabs(page).getByRole('tab', { name: '라이브' }).click();
  await page.getByRole('button', { name: /바다 옆 노래방/ }).click();
  await button(page, /응원하세요/)
    .last()
    .click();
  await page.getByRole('button', { name: /^쿠키/ }).click();
  await reads('쿠키(10)');
  await expectNoEnglish(page);
  await button(page, '닫기').last().click();
  await button(page, '더보기').last().click();
  await button(page, '게임 로비').click();
  await button(page, '별 잡기').click();
  const game = page.frameLocator('iframe[title="별 잡기"]');
  await expect(game.getByRole('button', { name: '10캔으로 플레이' })).toBeVisible();
  await expectNoEnglish(page);
  await button(page, '닫기').last().click();
  await button(page, '최소화').click();
  await button(page, '나가기').click();

  await button(page, '방송 시작').click();
  await page.getByRole('textbox').fill('첫 방송');
  await button(page, '방송 시작').last().click();
  await button(page, '음성').click();
  await expect(button(page, '음소거')).toBeEnabled();
  await expectNoEnglish(page);
  expect(await answersInEnglish()).toEqual([]);
});
