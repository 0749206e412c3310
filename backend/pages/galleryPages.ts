/*
 * Shows one gallery page, found by the key in its address, with a link to the one after it, so
 * that a reader can go round the whole gallery.
 */
import type { Handler } from '../http/ApiRequest';
import { gallery } from '../seed/gallery';
import { notThere } from '../world/refusals';
import { wordsFor } from '../world/words';
import { guide } from './htmlPage';

/** The pages that members may read while a partner is sought. */
export const galleryPages: Record<string, Handler> = {
  'GET /gallery/{key}': (request) => {
    // An unknown key gives -1, and so no page.
    const index = gallery.findIndex(({ key }) => key === request.id);
    const page = gallery[index];
    if (!page) throw notThere();
    // The remainder leads from the last page back to the first: of 5 pages, index 4 is followed by
    // 0.
    const next = gallery[(index + 1) % gallery.length] ?? page;
    const { title, lines } = wordsFor(request, page.words);
    const onward = wordsFor(request, { en: 'Next:', zh: '下一篇：', ko: '다음 글:' });
    return guide(
      page.emoji,
      title,
      ...lines,
      `<a href="/gallery/${next.key}">${onward} ${wordsFor(request, next.words).title}</a>`,
    );
  },
};
