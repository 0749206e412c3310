/*
 * Puts a host, a guest and a listener into one live room on three pages, and lets the listener
 * block first the guest and then the host. Being seen is checked by the names on the page, being
 * heard by `flow`, which has to rise above zero before the silence is asked for. The host has to
 * mute first, otherwise their voice would keep the count up after the guest is blocked.
 */
import type { Page } from '@playwright/test';
import { hostRoom } from './hostRoom';
import { ALEX, button, expect, idOf, mainTabs, SAM, test } from './journey';
import { countPackets, flow } from './packets';

const microphone = { permissions: ['microphone'] };

async function enter(page: Page) {
  await mainTabs(page).getByRole('tab', { name: 'Live' }).click();
  await button(page, /Sam Hello there/).click();
  await expect(button(page, 'Minimize')).toBeVisible();
}

test('whoever was blocked is neither seen nor heard in a live room, nor at the next visit, until the block is lifted', async ({
  backend,
  member,
}) => {
  await backend.control('silence');
  const THEO = await idOf(backend, 'Theo');
  const [sam, alex, theo] = await Promise.all(
    [SAM, ALEX, THEO].map((id) => member(id, microphone)),
  );
  if (!sam || !alex || !theo) throw new Error();
  // An init script runs in documents loaded after it is added, hence the reload. It stays in place
  // for the later reload too, so `flow` still has its numbers then.
  await theo.addInitScript(countPackets);
  await theo.reload();
  await hostRoom(sam, 'Hello there');
  await Promise.all([enter(alex), enter(theo)]);
  await button(alex, 'Go On-Air').click();
  await button(sam, 'Most Active Viewers, New').click();
  await button(sam, 'Go On-Air').click();
  await button(sam, 'Close').click();
  await expect(button(alex, 'Mute')).toBeVisible();
  // From now on there is only one voice.
  await button(sam, 'Mute').click();
  await expect.poll(() => flow(theo)).toBeGreaterThan(0);

  // `seat` and `taken` are looked up anew at each use, so they can be named before the block and
  // checked after it.
  const seat = button(theo, 'Alex').first();
  const taken = theo.getByText('Taken', { exact: true });
  await theo.getByRole('log').getByText('Alex').click();
  await button(theo, 'Block or report this user').click();
  await button(theo, 'Block This User').click();
  await button(theo, 'Block').click();
  await button(theo, 'OK').click();
  await expect(taken).toBeVisible();
  await expect(theo.getByText('Alex')).toHaveCount(0);
  await expect.poll(() => flow(theo)).toBe(0);

  await theo.reload();
  await enter(theo);
  await expect(taken).toBeVisible();
  await expect(theo.getByText('Alex')).toHaveCount(0);
  // On another phone.
  await backend.control('act', { id: THEO, action: 'unblock', to: ALEX });
  await expect(seat).toBeVisible();
  await expect.poll(() => flow(theo)).toBeGreaterThan(0);

  // The room is closed to whoever has blocked its host.
  await button(theo, /^Sam\b/)
    .first()
    .click();
  await button(theo, 'Block or report this user').click();
  await button(theo, 'Block This User').click();
  await button(theo, 'Block').click();
  await button(theo, 'OK').click();
  // Another room in the list shows that it has been drawn, so the missing room below is not just a
  // list that is still empty.
  await expect(button(theo, /Bedtime stories/)).toBeVisible();
  await expect(button(theo, /Sam Hello there/)).toHaveCount(0);
});
