/*
 * Answers with the hosts ranked by hourRanking, as a page of numbered cards. The handler takes the
 * order as it comes, adds to each host the title of their stream, and lets row turn the place into
 * a card. The style depends on that order, since it picks the first three cards by their position
 * in the list. With nobody ranked, a page with a trophy takes the place of the list.
 */
import type { Handler } from '../http/ApiRequest';
import { hourRanking } from '../world/hourRanking';
import { type Member, shownFace } from '../world/Member';
import { wordsFor } from '../world/words';
import { emblem, escapeHtml, face, htmlPage, listPage } from './htmlPage';

const words = {
  en: { title: 'Top hosts of this hour', empty: 'No one on the leaderboard yet' },
  zh: { title: '小時榜', empty: '排行榜還沒有人' },
  ko: { title: '시간별 랭킹', empty: '아직 순위에 오른 사람이 없어요' },
  ja: { title: '1時間ごとのランキング', empty: 'まだランキングに誰もいません' },
  ar: { title: 'أفضل المضيفين هذه الساعة', empty: 'لا أحد في الترتيب بعد' },
};

/** The first three stand on steps, the second and the third beside the first. */
const style = `<style>
  ol { list-style: none; display: grid; grid-template-columns: repeat(3, minmax(0, 1fr)); gap: 12px 8px;
    align-items: end; padding-top: 24px; }
  li { grid-column: 1 / -1; order: 3; }
  .place { width: 24px; text-align: center; font-weight: 600; color: var(--quiet); }
  .first { --size: 64px; grid-column: auto; grid-row: 1; display: grid; justify-items: center; gap: 12px;
    padding: 0; background: none; text-align: center; }
  .first:nth-child(1) { --size: 88px; --medal: #facc75; order: 2; }
  .first:nth-child(2) { --medal: #ccc; order: 1; }
  .first:nth-child(3) { --medal: #c99158; }
  .first .face { grid-area: 1 / 1; width: var(--size); height: var(--size); padding: 2px;
    border: 2px solid var(--medal); }
  .first:nth-child(1) .face { box-shadow: 0 0 48px #facc7566; }
  .first .place { grid-area: 1 / 1; align-self: start; z-index: 1; margin-inline-end: calc(var(--size) - 24px);
    border-radius: 50%; background: var(--medal); color: #2a1016; font-size: 14px; }
  .first div { width: 100%; min-height: 88px; padding: 12px 8px; border-radius: 16px; background: var(--raised); }
  .first:nth-child(1) div { min-height: 112px; background: var(--fill); }
  .first .line { margin-inline: auto; }
  .first small { white-space: normal; word-break: keep-all; text-wrap: balance; display: -webkit-box;
    -webkit-box-orient: vertical; -webkit-line-clamp: 2; }
</style>`;

/**
 * The index counts from 0 and the place from 1: index 2 shows 3 and is the last to get the class
 * first. Name and title are escaped because they go into HTML as text.
 */
const row = (host: Member, title: string, index: number) =>
  `<li class="card row${index < 3 ? ' first' : ''}"><span class="place">${index + 1}</span>${face(shownFace(host))}
    <div><h2 class="line" dir="auto">${escapeHtml(host.name ?? '')}</h2>
    <small class="line" dir="auto">${escapeHtml(title)}</small></div></li>`;

/** The hosts in the order of their earnings. The amounts stay secret until the hour is over. */
export const hourlyRanking: Handler = (request) => {
  const { world } = request;
  const { title, empty } = wordsFor(request, words);
  // Only the host is taken from each entry, so the rest of it does not reach the page. A host
  // without a stream gets an empty title.
  const rows = hourRanking(world).map(([host], index) =>
    row(host, world.streams.of(host)?.title ?? '', index),
  );
  // Here the sentence for an empty list becomes the page's title.
  if (rows.length === 0) return htmlPage(empty, emblem('trophy'));
  return listPage(title, `${style}<ol>${rows.join('')}</ol>`);
};
