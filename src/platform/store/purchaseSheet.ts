import { alert } from '../alerts';
import { showDialog } from '../alerts/dialog';
import type { AlertButton } from '../alerts/types';
import type { ProductType, StoreProduct } from './types';

const answers = ['paid', 'pending', 'failed', 'cancelled'] as const;
type Answer = (typeof answers)[number];

const buttons: readonly AlertButton[] = [
  { text: 'Buy' },
  { text: 'Ask to buy' },
  { text: 'Pay with an empty card' },
  { text: 'Cancel', style: 'cancel' },
];

/** Simulates the payment window of a phone's store. No money is charged. */
export const askForPayment = (
  { id, priceText, introductoryPrice }: StoreProduct,
  type: ProductType,
): Promise<Answer> =>
  new Promise((resolve) => {
    const renews = type === 'auto_renew_subscription' ? ', until you cancel' : '';
    const first = introductoryPrice ? `${introductoryPrice.text} at first, then ` : '';
    const message = `${id}\n${first}${priceText}${renews}`;
    const title = 'Test store';
    showDialog({ title, message, buttons, cancelable: true, sheet: true }, (index = 3) => {
      const answer = answers[index] ?? 'cancelled';
      if (answer !== 'failed') return resolve(answer);
      alert('Payment declined', 'Nothing was bought.', [
        { text: 'OK', onPress: () => resolve(answer) },
      ]);
    });
  });
