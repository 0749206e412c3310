/** @jest-environment node */
import { DAY, HOUR } from '@/core/time/units';
import { type Backend, startBackend } from './server';
import type { Member } from './world/Member';
import { products } from './world/products';

/**
 * Made anew for every test, so that balances, purchases and a moved clock don't leak from one to
 * the next.
 */
let backend: Backend;
let ann: Member;
let bob: Member;
beforeEach(async () => {
  // Port 0 lets the system choose a free port, which is why requests are built on
  // `backend.origin`.
  backend = await startBackend({ port: 0 });
  [ann, bob] = ['Ann', 'Bob'].map((name) => backend.world.members.add({ name, coin: 0 })) as [
    Member,
    Member,
  ];
});
afterEach(() => backend.close());

/**
 * The status is not looked at: refusals come back as JSON too, and the tests compare the body.
 */
async function ask(path: string, body: object) {
  const reply = await fetch(backend.origin + path, { method: 'POST', body: JSON.stringify(body) });
  return reply.json();
}

type Phone = 'android' | 'ios';

/** The phone of a member, with an account in its store. */
function phoneOf({ id, token }: Member, phone: Phone = 'android') {
  // Ann's and Bob's phones name the same store account, so only `buyer` tells their purchases
  // apart.
  const account = { account: 'phone', phone, language: 'en-US' };
  const store = (question: string, details: object = {}) =>
    ask(`/store/${question}`, { ...account, ...details });
  return {
    store,
    // Gives undefined when the store returns no purchase, as for a pack still held or a payment
    // still pending.
    buy: async (productId: string, more: object = {}) =>
      (await store('buy', { productId, buyer: String(id), ...more })).purchase,
    // A missing signature is left out of the JSON altogether, which the test of unwritten receipts
    // relies on.
    upload: ({ data, signature }: { data: string; signature?: string }) =>
      ask(`/mobileapi/receipt/${phone}`, { token, receipt_data: data, signature }),
    restore: (receipts: unknown) => ask('/mobileapi/receipt/android/batch', { token, receipts }),
    // Asks the store, not the member: what the store holds and what has been delivered can differ.
    owned: async () =>
      (await store('owned')).purchases.map(({ productId }: { productId: string }) => productId),
  };
}

const refused = { success: false, message: expect.any(String) };

it.each<Phone>(['android', 'ios'])(
  'credits a purchase once, and only to its buyer: %s',
  async (os) => {
    const [anns, bobs] = [phoneOf(ann, os), phoneOf(bob, os)];
    const { receipt } = await anns.buy('app.orlem.cans.300');
    // Bob goes first on purpose: his refused try must not use up the receipt that Ann uploads
    // next.
    expect(await bobs.upload(receipt)).toEqual(refused);
    expect(await anns.upload(receipt)).toMatchObject({
      success: true,
      coin: 300,
      increasing_coin: 300,
      membership: {},
    });
    // A repeated upload still succeeds, so an app that missed the first answer can ask again; the
    // balance stays at 300 and the increase is 0.
    expect(await anns.upload(receipt)).toMatchObject({
      success: true,
      coin: 300,
      increasing_coin: 0,
    });
    expect([ann.coin, bob.coin]).toEqual([300, 0]);
  },
);

it('delivers also to who has bought often with an iPhone, whose receipt names all purchases', async () => {
  const { buy, store, upload } = phoneOf(ann, 'ios');
  const productId = 'app.orlem.cans.100';
  // Runs 149 times without uploading anything; the purchase after the loop is the 150th.
  for (let count = 1; count < 150; count++) {
    await buy(productId);
    await store('finish', { productId });
  }
  const { receipt } = await buy(productId);
  // One upload delivers the whole history: 150 packs of 100 cans make 15,000.
  expect(await upload(receipt)).toMatchObject({ success: true, coin: 15_000 });
});

it('delivers nothing for receipts that the store has not written', async () => {
  const phone = phoneOf(ann);
  const { receipt } = await phone.buy('app.orlem.cans.100');
  // The text changes while the signature stays, so the two no longer belong together.
  const data = receipt.data.replace('cans.100', 'cans.1000');
  // Starts with a missing signature and the changed text, then goes on to homemade receipts and
  // values of the wrong type or a great length.
  const hostile: unknown[] = [
    { data: receipt.data },
    { data, signature: receipt.signature },
    { data: JSON.stringify({ productId: 'app.orlem.cans.100', orderId: '1', buyer: `${ann.id}` }) },
    { data: 'null', signature: {} },
    { data: { length: 1 }, signature: ['x'] },
    { data: '💰'.repeat(1000), signature: '0'.repeat(64) },
  ];
  for (const one of hostile) expect(await phone.upload(one as never)).toEqual(refused);
  // Covers lists with unusable entries as well as values that are no list, down to a missing one.
  for (const list of [[null], 'x', [{ receipt_data: {} }], [[]], undefined])
    expect(await phone.restore(list)).toEqual(refused);
  // The receipt is genuine, but an Android one sent to the address for iPhones.
  expect(await phoneOf(ann, 'ios').upload(receipt)).toEqual(refused);
  expect(ann.coin).toBe(0);
});

it('sums up what a restore finds, whatever else is among it', async () => {
  const phone = phoneOf(ann);
  // Only the first two are Ann's. Of the 130 coins expected below, the pack brings 100 and the
  // plan 30; Bob's 1000 must not appear.
  const bought = [
    await phone.buy('app.orlem.cans.100'),
    await phone.buy('app.orlem.aurix.month.1'),
    await phoneOf(bob).buy('app.orlem.cans.1000'),
  ];
  const receipts = bought.map(({ receipt: { data, signature } }) => ({
    receipt_data: data,
    signature,
  }));
  // The damaged entry stands first, to show that it doesn't stop those after it, and the first
  // receipt comes twice, to show that it counts once.
  const reply = await phone.restore([{ receipt_data: 'damaged' }, ...receipts, receipts[0]]);
  expect(reply).toMatchObject({
    success: true,
    coin: 130,
    increasing_coin: 130,
    membership: {
      category: 'vip_aurix',
      product_id: 'app.orlem.aurix.month.1',
      amount: 1,
      is_premium: true,
      is_premium_aurix: true,
      is_star_premium: true,
      is_match_premium: true,
    },
    display_popup: true,
  });
  // Nothing is new the second time, so the increase is 0 and no popup is asked for.
  expect(await phone.restore(receipts)).toMatchObject({ increasing_coin: 0, display_popup: false });
});

it('keeps packs until they are delivered, and plans until they end', async () => {
  const phone = phoneOf(ann);
  const pack = 'app.orlem.cans.100';
  const [star, vip] = ['app.orlem.star.month.1', 'app.orlem.vip.month.1'];
  await phone.buy(pack);
  // The first pack is not finished yet, so the store sells no second one.
  expect(await phone.buy(pack)).toBeUndefined();
  await phone.store('finish', { productId: pack });
  await phone.upload((await phone.buy(star)).receipt);
  await phone.store('finish', { productId: star });
  // Finishing removes the pack from what is owned, but a plan stays.
  expect(await phone.owned()).toEqual([star]);

  // The store swaps the plans at once, before the new receipt is uploaded.
  const late = await phone.buy(vip, { replaces: [star] });
  expect(await phone.owned()).toEqual([vip]);
  // In between, the old plan has ended and the new one is not delivered, so only the mark of the
  // used trial is left.
  expect(ann.membership).toEqual({ star_free_trial_redeemed: true });
  await phone.upload(late.receipt);
  expect(ann.membership).toMatchObject({ product_id: vip, is_premium: true });

  const page = `${backend.origin}/store/subscriptions?phone=android&account=phone`;
  await expect((await fetch(page)).text()).resolves.toContain(vip);
  const inTaiwan = await fetch(page, { headers: { 'accept-language': 'zh-TW' } });
  await expect(inTaiwan.text()).resolves.toContain('1 個月後自動續訂');
  // Posting a product's id to the same page ends that plan.
  const ended = await fetch(page, {
    method: 'POST',
    body: new URLSearchParams({ productId: vip }),
  });
  await expect(ended.text()).resolves.toContain('No plan runs');
  expect(ann.membership).toEqual({ star_free_trial_redeemed: true });
  // The old receipt is still accepted, but it doesn't bring the ended plan back.
  expect(await phone.upload(late.receipt)).toMatchObject({ success: true, membership: {} });
});

it("lets an iPhone's account change within a family of plans, and pay for two families", async () => {
  const phone = phoneOf(ann, 'ios');
  const [star, vip, aurix] = ['star.month.1', 'vip.month.1', 'aurix.month.1'].map(
    (id) => `app.orlem.${id}`,
  );
  // No purchase names what it replaces. The account ends with star and aurix, so aurix has taken
  // the place of vip, while star belongs to another family.
  for (const id of [star, vip, aurix]) await phone.upload((await phone.buy(id ?? '')).receipt);
  expect(await phone.owned()).toEqual([star, aurix]);
  expect(ann.membership).toMatchObject({ product_id: aurix, is_premium_aurix: true });
});

it('lets passes run one after the other, and end by themselves', async () => {
  const phone = phoneOf(ann);
  // The week is bought first and still shows after the day's upload: the second pass waits for its
  // turn.
  for (const productId of ['app.orlem.lite.week.1', 'app.orlem.lite.day.1']) {
    const { receipt } = await phone.buy(productId);
    await phone.store('finish', { productId });
    const membership = { is_premium: true, product_id: 'app.orlem.lite.week.1' };
    expect(await phone.upload(receipt)).toMatchObject({ success: true, membership });
  }
  const { clock } = backend.world;
  // The passes last 7 + 1 days together. An hour before the end of the eighth day the day pass
  // runs, and an hour later nothing is left.
  clock.move(7 * DAY + 23 * HOUR);
  expect(ann.membership).toMatchObject({ is_premium: true, product_id: 'app.orlem.lite.day.1' });
  clock.move(HOUR);
  expect(ann.membership).toEqual({});
});

it('keeps a pass for later while a plan takes the place of another one', async () => {
  const phone = phoneOf(ann);
  const [week, month] = ['app.orlem.vip.week.1', 'app.orlem.vip.month.1'];
  await phone.upload((await phone.buy(week)).receipt);
  // Given while the week's plan runs, so the pass has to wait.
  backend.world.wallet.deliver(ann, products.lite[0], 'reward');
  await phone.upload((await phone.buy(month, { replaces: [week] })).receipt);
  // Three days are longer than the one-day pass lasts, so it could not show at the end if its time
  // had been running beside the plan.
  backend.world.clock.move(3 * DAY);
  await fetch(`${backend.origin}/store/subscriptions?phone=android&account=phone`, {
    method: 'POST',
    body: new URLSearchParams({ productId: month }),
  });
  expect(ann.membership).toMatchObject({ is_premium: true, product_id: products.lite[0].id });
});

it.each([
  ['all that it brings', { is_premium: true, is_star_premium: true, is_match_premium: true }],
  ['a part of it', { is_premium: true }],
  ['nothing', {}],
])('leaves a plan that no store has sold after a day of VIP: %s', (_, membership) => {
  // Set directly, without any purchase behind it, so the wallet has to remember it in order to
  // bring it back.
  ann.membership = membership;
  backend.world.wallet.deliver(ann, products.lite[0], 'reward');
  expect(ann.membership).toMatchObject({ is_premium: true, is_match_premium: true });
  backend.world.clock.move(DAY);
  // Compared exactly, so nothing of the day's VIP may remain, even where the member had nothing
  // before.
  expect(ann.membership).toEqual(membership);
});

it('delivers a purchase that needs approval once it is approved', async () => {
  const phone = phoneOf(ann);
  expect(await phone.buy('app.orlem.cans.100', { isPending: true })).toBeUndefined();
  expect(await phone.owned()).toEqual([]);
  // Time alone brings the approval; the purchase then shows up as owned without another call to
  // buy.
  backend.world.clock.move(10_000);
  expect(await phone.owned()).toEqual(['app.orlem.cans.100']);
});

it.each([
  ['en-US', '$14.99', '$', '$11.49'],
  ['zh-Hant-TW', 'NT$590.00', 'NT$', 'NT$450.00'],
  ['ja', '¥2,290', '¥', '¥1,750'],
  ['ko-KR', '₩12,900', '₩', '₩9,900'],
])(
  'writes prices as the stores of the country do: %s',
  async (language, priceText, currencySymbol, text) => {
    const phone = phoneOf(ann);
    const id = 'app.orlem.vip.intro.v4.month.1';
    // The language given here overrides the account's `en-US`, and the unknown id should simply be
    // missing from the answer.
    const asked = { ids: [id, 'unknown'], type: 'auto_renew_subscription', language };
    const [product, ...others] = (await phone.store('products', asked)).products;
    expect(others).toEqual([]);
    expect(product).toMatchObject({ id, priceText, currencySymbol, introductoryPrice: { text } });
    await phone.buy(id);
    const [again] = (await phone.store('products', asked)).products;
    // The introductory price is for the first purchase only, so it is gone once the plan has been
    // bought.
    expect(again).not.toHaveProperty('introductoryPrice');
  },
);

it('offers each bundle once, with what it brings', async () => {
  const phone = phoneOf(ann);
  const offer = () => ask('/api/me/get_stair_bundle_info', { token: ann.token });
  // The offers follow the order of this list: each delivered bundle makes way for the next, and
  // after the last the answer is an empty object.
  for (const { id, cans } of products.bundles) {
    expect(await offer()).toMatchObject({ products: { android: [id] }, cans: { [id]: cans } });
    await phone.upload((await phone.buy(id)).receipt);
  }
  expect(await offer()).toEqual({});
  // The totals of all the bundles together.
  expect(ann).toMatchObject({
    coin: 1300,
    speed_boosts: 8,
    badges: [expect.any(String), expect.any(String)],
  });
});
