import type { Handler } from '../http/ApiRequest';
import { gallery } from '../seed/gallery';
import { Refusal } from '../world/Refusal';
import { escapeHtml, htmlPage } from './htmlPage';

/** The pages that members may read while a partner is sought. */
export const galleryPages: Record<string, Handler> = {
  'GET /gallery/{key}': ({ id }) => {
    const index = gallery.findIndex(({ key }) => key === id);
    const page = gallery[index];
    if (!page) throw new Refusal('This page does not exist.');
    const next = gallery[(index + 1) % gallery.length] ?? page;
    const lines = page.lines.map((line) => `<p>${escapeHtml(line)}</p>`).join('');
    return htmlPage(
      page.title,
      `${lines}<a href="/gallery/${next.key}">Next: ${escapeHtml(next.title)}</a>`,
    );
  },
};
