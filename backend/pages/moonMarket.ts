/*
 * Builds a page with one button, which sends the message fundraising_check to the app. The page
 * itself takes no cans: it puts the number from the request into a sentence, and what follows the
 * press is up to the app. The words are chosen for the request.
 */
import type { Handler } from '../http/ApiRequest';
import { wordsFor } from '../world/words';
import { htmlPage, sendToApp } from './htmlPage';

/**
 * The 100 cans stand in the text of the button in each language, so another price means changing
 * all four.
 */
const words = {
  en: {
    title: 'Buy the moon',
    offer: 'It is for sale, and 100 of you are enough.',
    button: 'Sponsor with 100 cans',
    balance: 'You have {0} cans',
  },
  zh: {
    title: '一起買下月亮',
    offer: '月亮正在出售，只要 100 個人就夠了。',
    button: '贊助 100 個罐頭',
    balance: '你有 {0} 個罐頭',
  },
  ko: {
    title: '다 함께 달을 사요',
    offer: '달이 매물로 나왔어요. 100명이면 충분해요.',
    button: '100캔으로 후원하기',
    balance: '{0}캔 보유 중',
  },
  ar: {
    title: 'اشتروا القمر',
    offer: 'القمر معروض للبيع، ويكفي مئة منكم.',
    button: 'ساهم بـ 100 علبة',
    balance: 'لديك {0} علبة',
  },
};

const style = `<style>
  main { gap: 0; overflow: hidden; border-radius: 16px; background: var(--raised); }
  main > * { margin: 0 16px 12px; }
  .moon { order: -1; height: 264px; margin: 0 0 16px; padding: 52px; object-fit: contain;
    width: 100%; background: radial-gradient(circle, #ffd98a66, #8a3fa033 48%, #8a3fa000 72%), #1b1433; }
  #balance { margin-bottom: 16px; }
</style>`;

/** The shop of the first of April, which sells the moon. */
export const moonMarket: Handler = (request) => {
  const { title, offer, button, balance } = wordsFor(request, words);
  // The number comes from the request and is grouped the English way in all languages: 12000
  // becomes 12,000.
  const cans = request.number('cans').toLocaleString('en');
  return htmlPage(
    title,
    `${style}<img class="moon" src="/pictures/emoji/full-moon-face.webp" alt="" loading="lazy"><p>${offer}</p>
    <button>${button}</button><small id="balance">${balance.replace('{0}', cans)}</small>`,
    // The message is no secret, so any page may hear it.
    `${sendToApp} document.querySelector('button').onclick = () => sendToApp('fundraising_check', '*');`,
  );
};
