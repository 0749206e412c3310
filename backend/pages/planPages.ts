/*
 * Lists the plans of a store account as small forms and ends a plan when its button is pressed.
 * Each form posts to the address of the page itself, with the product's id as the value of the
 * button. Both routes answer through planPage, so the owner sees the list again after ending a
 * plan.
 */
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { accountOf } from '../routes/store';
import { productWithId } from '../world/products';
import { languageFor, wordsFor } from '../world/words';
import { escapeHtml, htmlPage } from './htmlPage';

const words = {
  en: {
    title: 'Your plans',
    none: 'No plan runs on this account.',
    renews: 'Renews after {0}',
    end: 'End this plan',
  },
  zh: {
    title: '你的方案',
    none: '這個帳號沒有進行中的方案。',
    renews: '{0}後自動續訂',
    end: '取消訂閱',
  },
  ko: {
    title: '내 구독',
    none: '이 계정에서 이용 중인 구독이 없어요.',
    renews: '{0} 뒤에 자동으로 갱신돼요',
    end: '구독 해지하기',
  },
};

const planRow = (request: ApiRequest, productId: string) => {
  const { renews, end } = wordsFor(request, words);
  // A product that is unknown or has no membership counts as one month, so its row still names a
  // period. With 3 and 'month' the English row reads "Renews after 3 months".
  const { amount = 1, unit = 'month' } = productWithId(productId)?.membership ?? {};
  const language = languageFor(request);
  // "zh" alone stands for simplified signs.
  const time = new Intl.NumberFormat(language === 'zh' ? 'zh-Hant' : language, {
    style: 'unit',
    unit,
    unitDisplay: 'long',
  });
  return `<form method="post"><p><b>${escapeHtml(productId)}</b><br>
    ${renews.replace('{0}', time.format(amount))}</p>
    <button name="productId" value="${escapeHtml(productId)}">${end}</button></form>`;
};

const planPage = (request: ApiRequest) => {
  const { title, none } = wordsFor(request, words);
  const plans = request.world.store.plans(accountOf(request));
  const rows = plans.map((productId) => planRow(request, productId));
  // Without plans the joined rows are an empty string, which gives way to the sentence in none.
  return htmlPage(title, rows.join('') || `<p>${none}</p>`);
};

/** Where the owner of a store account ends subscriptions. */
export const planPages: Record<string, Handler> = {
  'GET /store/subscriptions': planPage,
  'POST /store/subscriptions': (request) => {
    // This must come before planPage, which reads the plans anew.
    request.world.store.end(accountOf(request), request.text('productId'));
    return planPage(request);
  },
};
