import { Content } from '../http/Content';

const marks: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"]/g, (mark) => marks[mark] ?? '');

const style = `
  :root { color-scheme: dark; font: 16px/1.5 -apple-system, system-ui, sans-serif; }
  body { margin: 0; min-height: 100vh; color: #f4efe9;
    display: grid; align-content: center; justify-items: center; padding: 32px; box-sizing: border-box; }
  main { width: 100%; max-width: 360px; display: grid; gap: 12px; text-align: center; text-wrap: balance; }
  h1 { font-size: 22px; font-weight: 800; margin: 0; } p { margin: 0 0 12px; color: #b7aea6; }
  button, input { font: inherit; min-height: 48px; border-radius: 24px; border: 0; padding: 0 20px; }
  button { background: linear-gradient(90deg, #7b39fb, #1b6fea, #0074e2); color: white; font-weight: 600; cursor: pointer; }
  button:disabled, [aria-busy=true] button { opacity: 0.4; cursor: default; }
  /* A second tap is not meant for what the answer to the first one has brought up. */
  [aria-busy=false] { animation: settle 0.5s; }
  @keyframes settle { from, to { pointer-events: none; } }
  input { background: #1d1b1e; color: inherit; text-align: center; }
  .emblem { order: -1; justify-self: center; height: 112px; margin-bottom: 12px; }
`;

/** What a page is about, as a picture above its title. */
export const emblem = (thing: string, address = `/pictures/emoji/${thing}.webp`) =>
  `<img class="emblem" src="${address}" alt="">`;

/** The machines whose capsules hold something. */
export const capsule = emblem('', '/drawn/discover_pearlGacha_icon@3x.png');

/** By the letters in which it is written. */
const languages = {
  ja: /[\u3040-\u30ff]/,
  'zh-Hant': /\p{Script=Han}/u,
  ko: /\p{Script=Hangul}/u,
  th: /\p{Script=Thai}/u,
  ar: /\p{Script=Arabic}/u,
};
const languageOf = (text: string) =>
  Object.entries(languages).find(([, letters]) => letters.test(text))?.[0] ?? 'en';

/** A page in the app's look. The script runs after the page's elements stand. */
export const htmlPage = (title: string, body: string, script = ''): Content =>
  new Content(
    `<!doctype html><html lang="${languageOf(title)}" dir="auto"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escapeHtml(title)}</title>
<link rel="stylesheet" href="/drawn/typefaces/faces.css"><style>${style}</style><main><h1>${escapeHtml(title)}</h1>${body}</main>
<script type="module">${script}</script></html>`,
    'text/html; charset=utf-8',
  );

/** What a page calls to speak to the app that shows it: on a phone the web view, in a browser the frame around it. */
export const sendToApp = `
  const sendToApp = (text, origin) => window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(text)
    : (window.opener ?? window.parent).postMessage(text, origin);
  const twiceEncoded = (value) => encodeURIComponent(encodeURIComponent(JSON.stringify(value)));
`;

/**
 * What a page calls to ask this server. Whoever presses twice gets one answer, and what is asked for with a key is done
 * once. When no answer comes, `isLost` is true and the error says `failed`.
 */
export const post = (
  failed = 'Orlem can’t be reached. Please check your connection and try again.',
) => `
  let coming;
  const ask = async (address, fields, key) => {
    document.querySelector('main').ariaBusy = true;
    try {
      const reply = await fetch(address, {
        method: 'POST',
        headers: { 'content-type': 'application/json', 'idempotency-key': key },
        body: JSON.stringify(fields),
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
