import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Handler } from '../http/ApiRequest';
import { Content } from '../http/Content';
import { type Words, wordsFor } from '../world/words';

const marks: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"]/g, (mark) => marks[mark] ?? '');

const style = readFileSync(join(__dirname, 'page.css'), 'utf8');

/** The picture above a page's title. Like all pictures it loads lazily, so that the text can be read first. */
export const emblem = (thing: string, address = `/pictures/emoji/${thing}.webp`) =>
  `<img class="emblem" src="${address}" alt="" loading="lazy">`;

/** A round picture of a member or a thing. */
export const face = (address = '/drawn/img_avatar_default@2x.png', look = '') =>
  `<img class="face ${look}" src="${escapeHtml(address)}" alt="" loading="lazy">`;

/** A card of a list: a round emoji, the text beside it, and what can be done. */
export const row = (thing: string, said: string, action = '') =>
  `<section class="card row">${face(`/pictures/emoji/${thing}.webp`, 'sign')}<div>${said}</div>${action}</section>`;

/** The picture of the capsule machines. */
export const capsule = emblem('', '/drawn/discover_pearlGacha_icon@3x.png');

/** Languages by their letters. */
const languages = {
  ja: /[\u3040-\u30ff]/,
  'zh-Hant': /\p{Script=Han}/u,
  ko: /\p{Script=Hangul}/u,
  th: /\p{Script=Thai}/u,
  ar: /\p{Script=Arabic}/u,
};
const languageOf = (text: string) =>
  Object.entries(languages).find(([, letters]) => letters.test(text))?.[0] ?? 'en';

/** The app shows a page only when all of it has loaded, so typefaces follow afterwards. */
const typefaces = `addEventListener('load', () => {
  const link = document.createElement('link');
  link.rel = 'stylesheet';
  link.href = '/drawn/typefaces/faces.css';
  document.head.append(link);
});`;

const page =
  (form: 'scene' | 'list') =>
  (title: string, body: string, script = ''): Content =>
    new Content(
      `<!doctype html><html lang="${languageOf(title)}" dir="auto"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escapeHtml(title)}</title>
<style>${style}</style><body class="${form}"><main><h1>${escapeHtml(title)}</h1>${body}</main>
<script type="module">${typefaces}${script}</script></body></html>`,
      'text/html; charset=utf-8',
    );

/** A page about one thing, in the app's look. The script runs after the page's elements stand. */
export const htmlPage = page('scene');

/** A page of cards and rows. The app's bar above says the title. */
export const listPage = page('list');

/** A page with a few sentences about one thing. */
export const guide = (thing: string, title: string, ...lines: readonly string[]): Content =>
  htmlPage(
    title,
    emblem(thing) +
      (lines.length > 1
        ? `<ul class="card">${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`
        : `<p>${lines}</p>`),
  );

/** A title, then the paragraphs. */
export type Paragraphs = readonly [title: string, ...lines: string[]];

/** Handles requests for a page about one thing, whose words never change. */
export const about =
  (thing: string, words: Words<Paragraphs>): Handler =>
  (request) =>
    guide(thing, ...wordsFor(request, words));

/**
 * The same where the app has several addresses. It chooses among them by the region whose live rooms the member sees,
 * which tells nothing of what they read.
 */
export const aboutAt = (
  addresses: readonly string[],
  thing: string,
  words: Words<Paragraphs>,
): Record<string, Handler> =>
  Object.fromEntries(addresses.map((address) => [`GET ${address}`, about(thing, words)]));

/** For pages that have no words of their own for it. */
export const unreached = {
  en: 'Orlem can’t be reached. Please check your connection and try again.',
  zh: '無法連線，請檢查網路後再試一次。',
  ko: '연결할 수 없어요. 네트워크를 확인하고 다시 시도해 주세요.',
};

/** Script that sends messages to the app: on a phone to the web view, in a browser to the window or frame around. */
export const sendToApp = `
  const sendToApp = (text, origin) => window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(text)
    : (window.opener ?? window.parent).postMessage(text, origin);
  const twiceEncoded = (value) => encodeURIComponent(encodeURIComponent(JSON.stringify(value)));
`;

/**
 * Script for requests to this server, with a record or a form. A second press waits for the same answer, and a request
 * with a key is carried out once. Without an answer `isLost` is true and the error says `failed`.
 */
export const post = (failed: string) => `
  let coming;
  const ask = async (address, fields, key) => {
    document.querySelector('main').ariaBusy = true;
    try {
      const reply = await fetch(address, {
        method: 'POST',
        headers: fields instanceof FormData
          ? { 'idempotency-key': key }
          : { 'content-type': 'application/json', 'idempotency-key': key },
        body: fields instanceof FormData ? fields : JSON.stringify(fields),
      });
      return await reply.json();
    } catch {
      return { isLost: true, error: { message: ${JSON.stringify(failed)} } };
    } finally {
      document.querySelector('main').ariaBusy = false;
      coming = undefined;
    }
  };
  const post = (address, fields, key = '') => (coming ??= ask(address, fields, key));
  const say = (text) => { document.querySelector('[role=status]').textContent = text; };
`;
