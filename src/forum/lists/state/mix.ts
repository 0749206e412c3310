import type { ArticleJson } from '@/models/ArticleJson';
import type { User } from '@/models/User';
import { type ForumRow, isListed, postRow } from './ForumRow';

/** The rows to mix in between the posts. */
export interface Between {
  /** Above all posts. */
  top?: readonly ForumRow[];
  hasPictures?: boolean;
  /** One at a time: a member on air, or a live from elsewhere. */
  lives?: readonly ForumRow[];
  /** Members on air, two at a time. */
  hosts?: readonly User[];
  hasAds?: boolean;
  recommended?: readonly ArticleJson[];
  /** Up to this many posts, others are recommended. */
  few?: number;
  /** The heading of recommended posts when there are no others. */
  greeting?: 'forumListView_noFollow';
}

/** Posts in a page of the service. */
export const PAGE = 50;
const STEP = 10;
const PICTURES_AT = 2;

/** Skips the first post of a page, so that nothing comes between two pages. */
const addLives = (page: readonly ForumRow[], number: number, lives: readonly ForumRow[]) =>
  page.flatMap((row, place) => {
    const count = number * (PAGE - 1) + place - 1;
    const live = place > 0 && count > 0 && count % STEP === 0 && lives[count / STEP - 1];
    return live ? [live, row] : [row];
  });

const addHostsAndAds = (
  page: readonly ForumRow[],
  number: number,
  { hosts = [], hasAds }: Between,
) =>
  page.flatMap((row, place): ForumRow[] => {
    if (place === 0 || place % STEP > 0) return [row];
    const first = 2 * ((number * PAGE + place) / STEP - 1);
    return [
      ...(hosts.length > 0
        ? [{ kind: 'hosts', key: `hosts ${first}`, hosts: hosts.slice(first, first + 2) } as const]
        : []),
      ...(hasAds ? [{ kind: 'ad', key: `ad ${first}` } as const] : []),
      row,
    ];
  });

function recommendedBeside(
  listed: readonly ForumRow[],
  { recommended = [], few = 0, greeting }: Between,
): ForumRow[] {
  const keys = new Set(listed.map(({ key }) => key));
  const rows = recommended
    .filter(({ id, user }) => user && !keys.has(String(id)))
    .map((post): ForumRow => ({ ...postRow(post), isRecommended: true }) as ForumRow);
  if (rows.length === 0 || listed.length > few) return [];
  const text = listed.length > 0 ? 'forumListView_moreRecommend' : greeting;
  return text ? [{ kind: 'words', key: text, text }, ...rows] : rows;
}

/** Mixes the additions into the posts, in place of earlier ones. */
export function mix(rows: readonly ForumRow[], between: Between): readonly ForumRow[] {
  const listed = rows.filter(isListed);
  const others = recommendedBeside(listed, between);
  if (listed.length === 0) return others;
  const mixed = [...(between.top ?? [])];
  for (let number = 0; number * PAGE < listed.length; number++) {
    const page = listed.slice(number * PAGE, (number + 1) * PAGE);
    mixed.push(...addHostsAndAds(addLives(page, number, between.lives ?? []), number, between));
  }
  if (between.hasPictures) mixed.splice(PICTURES_AT, 0, { kind: 'pictures', key: 'pictures' });
  return [...mixed, ...others];
}
