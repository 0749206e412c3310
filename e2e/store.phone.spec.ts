/*
 * Buys cans and a membership on a phone whose store is played by the test, and disturbs the way
 * between payment and delivery. Each test opens the store for the same member with no cans, so the
 * balance tells how many packs were credited. Faults are set on the receipt route before the
 * payment, and are mended, or run out, before the cans are expected.
 */
import { expect, type Handset, test } from './handset';
import type { Backend } from './journey';
import type { Payment } from './phone/modules/store';

/** A phone on which the store is open, with the plans for what the member's other tab is about. */
async function openStore(
  backend: Backend,
  handset: (options: object) => Promise<Handset>,
  tab: 'star' | 'forum',
): Promise<Handset> {
  const { id } = await backend.control<{ id: number }>('token', { email: 'plain@orlem.example' });
  const fields = { coin: 0, tabs: [tab, 'personal'], default_tab: 'personal' };
  // The member's fields are set before the handset opens, so that the app starts with them.
  await backend.control('set', { id, fields });
  await backend.control('residents', { seconds: 0 });
  return handset({ member: id });
}

const pack = /^100 cans/;
const route = 'POST /mobileapi/receipt/';

/** Buys the pack, and answers the store's window. */
async function buy(phone: Handset, payment: Payment = 'pay') {
  await phone.press('Purchase');
  await phone.press(pack);
  await phone.pays(payment);
}

/** The member is told that it is paid, and comes later. */
async function hearOfPayment(phone: Handset) {
  await phone.sees('Payment received');
  await phone.press('OK');
}

/** The member is told that the cans are there, and nothing more. */
async function arrive(phone: Handset, balance: string) {
  expect(await phone.dialog('OK')).toMatch(/purchased 100 cans/);
  await phone.sees(balance);
  // Waiting until the phone is quiet gives a second message time to appear; it would stand in the
  // way of the last check.
  await phone.settles();
  await phone.finds('Purchase');
}

test('cans come once, whatever happens to their delivery', async ({ backend, handset, os }) => {
  const phone = await openStore(backend, handset, 'forum');

  await buy(phone, 'cancel');
  // After a cancelled payment the packs are still on the screen, so Purchase isn't pressed again.
  await phone.press(pack);
  // The connection goes after the store's window was asked for and before it is paid, so the
  // receipt can't be delivered at first.
  await phone.connect(false);
  await phone.pays('pay');
  await new Promise((resolve) => setTimeout(resolve, 500));
  await phone.connect(true);
  await arrive(phone, '100');

  if (os === 'ios') await phone.keepsOldReceipt();
  await buy(phone);
  await arrive(phone, '200');

  // The answer takes two seconds, and the member leaves the app meanwhile. The balance of 300
  // shows that the pack came, and came once.
  await backend.control('fault', { route, late: 2000, times: 1 });
  await buy(phone);
  await phone.leave();
  await phone.comeBack();
  await arrive(phone, '300');

  // Eight seconds are long enough for the interim message, which is left unanswered here.
  await backend.control('fault', { route, late: 8000, times: 1 });
  await buy(phone);
  await phone.sees('Payment received');
  // The news that it is there takes its place.
  await arrive(phone, '400');
});

test('what is paid is not sold again, and comes by itself when the service is back', async ({
  backend,
  handset,
}) => {
  const phone = await openStore(backend, handset, 'forum');
  await backend.control('fault', { route, status: 500 });
  await buy(phone);
  await hearOfPayment(phone);
  await phone.press('Purchase');
  // No payment is answered this time: the pack is already paid, so the press brings the message
  // instead of the store's window. Another pack can still be chosen.
  await phone.press(pack);
  await hearOfPayment(phone);
  await phone.press('Purchase');
  await phone.press(/^1000 cans/);
  await phone.pays('cancel');
  await phone.leave();
  await backend.control('mend');
  await phone.comeBack();
  // The pack was pressed twice and paid once, so the balance is 100 and not 200.
  await arrive(phone, '100');
});

test('cans that had to be allowed, or were not delivered, come by themselves', async ({
  backend,
  handset,
}) => {
  const phone = await openStore(backend, handset, 'forum');
  await buy(phone, 'ask');
  expect(await phone.dialog('OK')).toMatch(/approv/i);
  await phone.allows();
  await arrive(phone, '100');

  await backend.control('fault', { route, cut: true });
  await buy(phone);
  await hearOfPayment(phone);
  await backend.control('mend');
  // After the cut the cans come with a new start of the app, with no further press on the pack.
  await phone.restart();
  await arrive(phone, '200');
});

test('free days are promised as long as the store account gets them, and bought', async ({
  backend,
  handset,
  os,
}) => {
  const phone = await openStore(backend, handset, 'star');
  const more = 'More offers and discounts';
  if (os === 'ios') {
    await phone.press(more);
    await phone.press(/7-day free trial/);
    await phone.press('Start Free Trial');
  } else await phone.press('Free Trial');
  // Object() turns a missing payment into an empty object, so on Android the check of the token
  // fails rather than the destructuring.
  const { token } = Object(await phone.window('payment', 'pay'));
  if (os === 'android') expect(token).toMatch(/^first-time/);
  expect(await phone.dialog('OK')).toMatch('Upgraded successfully!');
  await phone.sees('Purchased');

  // The plan has ended, and the account has had its free days.
  const { id } = await backend.control<{ id: number }>('token', { email: 'plain@orlem.example' });
  // Emptying the membership before the restart makes the plans purchasable again, while the store
  // account keeps its past.
  await backend.control('set', { id, fields: { membership: {} } });
  await phone.restart();
  await phone.press(more);
  await phone.sees(/\$9\.99/);
  expect((await phone.words()).filter((text) => /free trial/i.test(text))).toEqual([]);
});
