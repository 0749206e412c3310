/*
 * Turns receipts of the two app stores into cans and memberships. Each request differs in how it
 * sends its receipts, but they all end as a list of transactions from the world's store, and one
 * function hands these over. It refuses in steps, with a message that fits the first step that
 * leaves nothing, and only then touches the wallet.
 */
import type { common, ReceiptReply } from '@/api/routes/common';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import type { Member } from '../world/Member';
import { productWithId } from '../world/products';
import type { Transaction } from '../world/Store';
import { type Reader, say, type Words, wordsFor } from '../world/words';

/**
 * Membership fields may be absent; these make sure that the app gets each of the four flags.
 */
const nothing = {
  is_premium: false,
  is_premium_aurix: false,
  is_star_premium: false,
  is_match_premium: false,
};
/**
 * The member's own values come last, so they win over the defaults.
 */
export const wholeMembership = ({ membership }: Member) => ({ ...nothing, ...membership });

/**
 * A refusal is a normal answer with success false, not an error that is thrown.
 */
const refuse = (reader: Reader, words: Words): ReceiptReply => ({
  success: false,
  message: wordsFor(reader, words),
});

/** Hands over what receipts say. Each purchase counts once, for its buyer, and only while its product is in the list. */
function redeem({ world, me }: ApiRequest, transactions: readonly Transaction[]): ReceiptReply {
  if (transactions.length === 0)
    return refuse(
      me,
      say('This receipt is not valid.', '這張收據無效。', '올바른 영수증이 아니에요.'),
    );
  // The buyer is kept as text, hence String. Purchases of others are dropped quietly as long as
  // one is the member's own.
  const own = transactions.filter(({ buyer }) => buyer === String(me.id));
  if (own.length === 0)
    return refuse(
      me,
      say(
        'This was bought for another member.',
        '這是其他用戶購買的商品。',
        '다른 회원이 구매한 상품이에요.',
      ),
    );
  // Products that are no longer known fall out here; the rest of the receipt still counts.
  const bought = own.flatMap(({ orderId, productId }) => {
    const product = productWithId(productId);
    return product ? [{ order: orderId, product }] : [];
  });
  if (bought.length === 0)
    return refuse(
      me,
      say(
        'This is not for sale any more.',
        '這個商品已停止販售。',
        '더 이상 판매하지 않는 상품이에요.',
      ),
    );

  const { wallet } = world;
  // Asked before deliver, so that it goes by the purchases as they stood before this request. A
  // purchase sent again is then not new, and the popup stays away.
  const isNew = bought.some(({ order, product }) => product.grants && !wallet.purchases.has(order));
  const cans = bought.map(({ product, order }) => wallet.deliver(me, product, order));
  world.spotlights.light(me);
  if (bought.some(({ product }) => product.badges)) world.events.emit('badges', { member: me });
  // Asked after deliver, when the wallet knows these orders.
  const hasPlan = bought.some(({ order }) => wallet.runs(order));
  return {
    success: true,
    purchased: true,
    coin: me.coin,
    increasing_coin: cans.reduce((sum, count) => sum + count, 0),
    membership: hasPlan ? wholeMembership(me) : {},
    display_popup: isNew && hasPlan && Boolean(me.membership.is_premium),
  };
}

type Receipts = 'purchaseIosProduct' | 'purchaseAndroidProduct' | 'restoreAndroidProduct';

export const receipts: HandlersFor<Pick<typeof common, Receipts>> = {
  /** An iPhone's receipt holds everything, with the signature at its end. It grows with each purchase. */
  purchaseIosProduct: (request) => {
    // The length of a text is otherwise limited, and a receipt may be longer than that.
    const sent = request.text('receipt_data', Number.POSITIVE_INFINITY);
    const text = Buffer.from(sent, 'base64').toString();
    // The first group is greedy, so the text is cut at its last dot: "a.b.c9" gives the data "a.b"
    // and the signature "c9". The s flag lets the data hold line breaks.
    const [, data = '', signature = ''] = /^(.*)\.(\w+)$/s.exec(text) ?? [];
    return redeem(request, request.world.store.read(data, signature));
  },
  purchaseAndroidProduct: (request) => {
    const { text, world } = request;
    return redeem(request, world.store.read(text('receipt_data'), text('signature')));
  },
  /** A bad receipt does not hold up the others. */
  restoreAndroidProduct: (request) =>
    redeem(
      request,
      request.list('receipts').flatMap((receipt) => {
        // Object() turns null or a bare number into an object, so that taking it apart cannot
        // throw. Missing fields become the text "undefined".
        const { receipt_data, signature } = Object(receipt);
        return request.world.store.read(String(receipt_data), String(signature));
      }),
    ),
};
