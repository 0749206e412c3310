/*
 * Shows a dialog in place of a store's payment window and turns the pressed button into an answer
 * for the caller. The dialog reports only an index, which is looked up in `answers`, so that list
 * and `buttons` have to keep the same order.
 */
import { alert } from '../alerts';
import { showDialog } from '../alerts/dialog';
import type { AlertButton } from '../alerts/types';
import { said } from '../lang/said';
import { words } from '../words';
import type { ProductType, StoreProduct } from './types';

/**
 * The position is the link to `buttons`: index 1, "Ask to buy", gives 'pending', and index 2, the
 * empty card, gives 'failed'.
 */
const answers = ['paid', 'pending', 'failed', 'cancelled'] as const;
type Answer = (typeof answers)[number];

const buttons = (): readonly AlertButton[] => [
  { text: said({ en: 'Buy', zh: '購買', ko: '구매' }) },
  { text: said({ en: 'Ask to buy', zh: '請家人核准', ko: '구매 승인 요청' }) },
  {
    text: said({
      en: 'Pay with an empty card',
      zh: '用餘額不足的卡付款',
      ko: '잔액이 없는 카드로 결제',
    }),
  },
  { text: said({ en: 'Cancel', zh: '取消', ko: '취소' }), style: 'cancel' },
];

/** The price, after a first one where there is one. */
function termsOf({ priceText, introductoryPrice }: StoreProduct, type: ProductType): string {
  // A plan with a first price of €4 and a regular one of €10 reads "€4 at first, then €10, until
  // you cancel". A pack shows its plain price even if a first one is set.
  const first = introductoryPrice?.text;
  if (type !== 'auto_renew_subscription') return priceText;
  return said({
    en: `${first ? `${first} at first, then ` : ''}${priceText}, until you cancel`,
    zh: `${first ? `首期 ${first}，之後 ` : ''}${priceText}，取消前自動續訂`,
    ko: `${first ? `첫 결제 ${first}, 이후 ` : ''}${priceText}, 해지할 때까지 자동 갱신`,
  });
}

/** Simulates the payment window of a phone's store. No money is charged. */
export const askForPayment = (product: StoreProduct, type: ProductType): Promise<Answer> =>
  new Promise((resolve) => {
    const title = said({ en: 'Test store', zh: '測試商店', ko: '테스트 스토어' });
    const message = `${product.id}\n${termsOf(product, type)}`;
    const sheet = { title, message, buttons: buttons(), cancelable: true, sheet: true };
    // Without an index from the dialog, 3 stands in, which is 'cancelled'.
    showDialog(sheet, (index = 3) => {
      const answer = answers[index] ?? 'cancelled';
      // A declined payment is explained first, and the promise resolves when OK is pressed, so the
      // caller doesn't go on behind the message.
      if (answer !== 'failed') return resolve(answer);
      alert(
        said({ en: 'Payment declined', zh: '付款遭拒', ko: '결제가 거절되었어요' }),
        said({ en: 'Nothing was bought.', zh: '沒有購買任何商品。', ko: '구매된 상품이 없어요.' }),
        [{ text: words.ok, onPress: () => resolve(answer) }],
      );
    });
  });
