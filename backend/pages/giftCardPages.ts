/*
 * Lets a member exchange pearls for gift cards at one address: GET builds the page, POST carries
 * out an exchange. Both draw the cards with the same function, so the page's script can put the
 * reply's shelf in place of the old one without loading the page again. The member is looked up
 * for each request by the token in its field t. The pearls shown on the page travel back with the
 * choice.
 */
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { type GiftCard, giftCards } from '../world/GiftCards';
import { wordsFor } from '../world/words';
import { listPage, post, row } from './htmlPage';

/**
 * Typed by the card's name, so that a new name does not compile until it has an emoji here.
 */
const emojis: Readonly<Record<GiftCard['name'], string>> = {
  convenience: 'shopping-bags',
  coffee: 'hot-beverage',
  cinema: 'clapper-board',
  books: 'books',
};

const words = {
  zh: {
    title: '兌換禮物卡',
    names: { convenience: '便利商店', coffee: '咖啡店', cinema: '電影院', books: '書店' },
    balance: '你有 {0} 顆珍珠',
    more: '每天回來就能收集珍珠。',
    price: '{0} 顆珍珠',
    button: '兌換',
    own: '我的禮物卡',
    given: '兌換成功！結帳時出示代碼：{0}',
    changed: '你的珍珠數量變了，這是目前的數量。',
    failed: '無法連線，請檢查網路後再試一次。',
  },
  en: {
    title: 'Gift cards',
    names: { convenience: 'Corner shop', coffee: 'Café', cinema: 'Cinema', books: 'Bookshop' },
    balance: 'You have {0} pearls',
    more: 'Come back every day to find some.',
    price: '{0} pearls',
    button: 'Get it',
    own: 'Your cards',
    given: 'It’s yours! Show this code in the shop: {0}',
    changed: 'Your pearls have changed. Here is what you have now.',
    failed: 'The shop can’t be reached. Please check your connection and try again.',
  },
  ko: {
    title: '기프트 카드 교환',
    names: { convenience: '편의점', coffee: '카페', cinema: '영화관', books: '서점' },
    balance: '보유 진주 {0}개',
    more: '매일 들르면 진주를 모을 수 있어요.',
    price: '진주 {0}개',
    button: '교환하기',
    own: '내 기프트 카드',
    given: '교환했어요! 계산할 때 이 코드를 보여 주세요: {0}',
    changed: '보유 진주가 바뀌었어요. 지금 남은 진주예요.',
    failed: '연결할 수 없어요. 네트워크를 확인하고 다시 시도해 주세요.',
  },
};

const style = `<style>
  #shelf { display: grid; gap: 12px; }
  .balance { margin: 0; }
  .balance b { color: var(--strong); }
  .row > button { flex: none; min-height: 44px; background: var(--fill); }
  .heading { margin-top: 12px; font-size: 18px; }
  [role=status]:empty { display: none; }
</style>`;

const PLACE = '/Web/event/2023/08_gift_exchange/';

/** What the member has, and what there is to get for it. */
function shelf(request: ApiRequest): string {
  const said = wordsFor(request, words);
  const { members, giftCards: given } = request.world;
  const member = members.withToken(request.text('t'));
  // Without a member for the token the balance is 0, so the page still appears, with the button
  // disabled for each card that costs more than that.
  const pearls = member?.pearl ?? 0;
  const card = ({ name, worth }: GiftCard, more: string, action?: string) =>
    row(emojis[name], `<h2>${said.names[name]}</h2><small>NT$${worth} · ${more}</small>`, action);
  const offers = giftCards.map((offer) => {
    const { name, pearls: price } = offer;
    const label = `${said.button} ${said.names[name]}`;
    // A balance equal to the price is enough: 50 pearls enable a card for 50, 49 do not.
    const state = pearls < price ? 'disabled' : '';
    return card(
      offer,
      said.price.replace('{0}', String(price)),
      `<button value="${name}" aria-label="${label}" ${state}>${said.button}</button>`,
    );
  });
  const own = (member ? given.of(member) : []).map((one) => card(one.card, one.code));
  // The script reads data-pearls and sends it with the choice, so the number stands there as plain
  // digits, apart from the sentence that shows it.
  return `<p class="balance" data-pearls="${pearls}"><b>${said.balance.replace('{0}', String(pearls))}</b><br>${said.more}</p>
    ${offers.join('')}${own.length > 0 ? `<h2 class="heading">${said.own}</h2>${own.join('')}` : ''}`;
}

/** Where members in Taiwan exchange pearls for cards of shops. */
export const giftCardPages: Record<string, Handler> = {
  // The script listens on the whole shelf, since the buttons inside are replaced after an
  // exchange. A click beside a button has no value and is ignored.
  [`GET ${PLACE}`]: (request) => {
    const said = wordsFor(request, words);
    return listPage(
      said.title,
      `${style}<p role="status"></p><div id="shelf">${shelf(request)}</div>`,
      `${post(said.failed)}
      const shelf = document.querySelector('#shelf');
      shelf.onclick = async ({ target: { value } }) => {
        if (!value) return;
        const { pearls } = shelf.querySelector('[data-pearls]').dataset;
        const reply = await post(location.href, { card: value, pearls });
        say(reply.error?.message ?? reply.said);
        if (reply.error) return;
        shelf.innerHTML = reply.shelf;
        shelf.querySelector('[value=' + value + ']').focus();
        scrollTo(0, 0);
      };`,
    );
  },
  [`POST ${PLACE}`]: (request) => {
    const { world, text, number } = request;
    const said = wordsFor(request, words);
    const member = world.members.withToken(text('t'));
    // The exchange gets the number of pearls that the member saw. When it gives no card, the reply
    // says that the pearls have changed; its shelf is built after the exchange and shows the
    // present balance.
    const own = member && world.giftCards.exchange(member, text('card'), number('pearls'));
    return {
      said: own ? said.given.replace('{0}', own.code) : said.changed,
      shelf: shelf(request),
    };
  },
};
