/*
 * Asks for a score from 0 to 10 and a reason, and passes both to the app. The handler only writes
 * the page; the answer does not return to it but leaves through sendToApp as a submit_form message
 * with the entries score and words. The slider starts at 8, so a member who just presses the
 * button sends 8 and an empty reason.
 */
import type { Handler } from '../http/ApiRequest';
import { wordsFor } from '../world/words';
import { emblem, htmlPage, sendToApp } from './htmlPage';

const words = {
  en: {
    title: 'Would you tell a friend about Orlem?',
    ends: ['Never', 'Gladly'],
    hint: 'What would make it better?',
    send: 'Send',
  },
  zh: {
    title: '你會把 Orlem 介紹給朋友嗎？',
    ends: ['絕對不會', '非常樂意'],
    hint: '怎麼做會更好？',
    send: '送出',
  },
  ko: {
    title: '친구에게 Orlem을 추천하시겠어요?',
    ends: ['전혀 아니에요', '꼭 할게요'],
    hint: '어떤 점이 더 좋아지면 좋을까요?',
    send: '보내기',
  },
};

/** The slider and the field look as they do in the app. */
const style = `<style>
  [type=range] { appearance: none; min-height: 44px; margin: 0; padding: 0; cursor: pointer;
    background: linear-gradient(90deg, #0090ff calc(100% * var(--share)), var(--fill) 0)
    center / calc(100% - 28px) 4px no-repeat; }
  ::-webkit-slider-thumb { appearance: none; width: 28px; height: 28px; border-radius: 50%; background: white;
    box-shadow: 0 2px 8px #00000080; }
  ::-moz-range-thumb { width: 28px; height: 28px; border: 0; border-radius: 50%; background: white; }
  .ends { display: grid; grid-template-columns: 1fr auto 1fr; align-items: center; margin-top: -12px; }
  .ends :first-child { text-align: start; }
  .ends :last-child { text-align: end; }
  output { color: var(--strong); font-size: 22px; font-weight: 800; }
  textarea { min-height: 88px; padding: 12px; border: 1.5px solid transparent; border-radius: 12px; resize: none;
    background: var(--fill); color: var(--strong); font: inherit; }
  textarea:focus { outline: 0; border-color: #0090ff; }
</style>`;

/** Asks how gladly members would recommend the app, and why. */
export const survey: Handler = (request) => {
  const { title, ends, hint, send } = wordsFor(request, words);
  // The first label stands at the end with 0 and the second at the end with 10, so their order in
  // words matters.
  const [never, gladly] = ends;
  // The script calls show once at the start, because the markup leaves the output empty and
  // --share unset. At 8 of 10 the share is 0.8, which colours 80% of the track. The score is
  // turned into a number before it is sent, since the value of an input is a string.
  return htmlPage(
    title,
    `${style}${emblem('', '/drawn/img_match_cat@3x.png')}
    <input type="range" min="0" max="10" value="8" aria-label="${title}" aria-describedby="ends">
    <div class="ends" id="ends"><small>${never}</small><output></output><small>${gladly}</small></div>
    <textarea placeholder="${hint}" aria-label="${hint}"></textarea>
    <button>${send}</button>`,
    `${sendToApp}
    const [score, reason, chosen] = ['input', 'textarea', 'output'].map((name) => document.querySelector(name));
    const show = () => {
      chosen.value = score.value;
      score.style.setProperty('--share', score.value / score.max);
    };
    score.oninput = show;
    show();
    document.querySelector('button').onclick = () => {
      const data = [{ id: 'score', value: Number(score.value) }, { id: 'words', value: reason.value }];
      sendToApp(twiceEncoded({ type: 'submit_form', form: { data } }), '*');
    };`,
  );
};
