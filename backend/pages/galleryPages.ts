import type { Handler } from '../http/ApiRequest';
import { gallery } from '../seed/gallery';
import { Refusal } from '../world/Refusal';
import { guide } from './htmlPage';
import { translated } from './translated';

/** The pages that members may read while a partner is sought. */
export const galleryPages: Record<string, Handler> = {
  'GET /gallery/{key}': (request) => {
    const index = gallery.findIndex(({ key }) => key === request.id);
    const page = gallery[index];
    if (!page) throw new Refusal('This page does not exist.');
    const next = gallery[(index + 1) % gallery.length] ?? page;
    const { title, lines } = translated(request, page.words);
    const onward = translated(request, { en: 'Next:', zh: '下一篇：' });
    return guide(
      page.emoji,
      title,
      ...lines,
      `<a href="/gallery/${next.key}">${onward} ${translated(request, next.words).title}</a>`,
    );
  },
};
