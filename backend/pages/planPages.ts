import type { ApiRequest, Handler } from '../http/ApiRequest';
import { accountOf } from '../routes/store';
import { productWithId } from '../world/products';
import { escapeHtml, htmlPage } from './htmlPage';

const planRow = (productId: string) => {
  const { amount = 1, unit = 'month' } = productWithId(productId)?.membership ?? {};
  return `<form method="post"><p><b>${escapeHtml(productId)}</b><br>
    Renews every ${amount > 1 ? `${amount} ${unit}s` : unit}</p>
    <button name="productId" value="${escapeHtml(productId)}">End this plan</button></form>`;
};

const planPage = (request: ApiRequest) => {
  const plans = request.world.store.plans(accountOf(request));
  return htmlPage(
    'Your plans',
    plans.map(planRow).join('') || '<p>No plan runs on this account.</p>',
  );
};

/** Where the owner of a store account ends subscriptions. */
export const planPages: Record<string, Handler> = {
  'GET /store/subscriptions': planPage,
  'POST /store/subscriptions': (request) => {
    request.world.store.end(accountOf(request), request.text('productId'));
    return planPage(request);
  },
};
