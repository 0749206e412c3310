/*
 * Lists the topic categories of a call and cuts a list of topics into pages of three.
 */
import type { MatchTopics } from '@/api/routes/sideServices';
import { Strings } from '@/i18n/Strings';
import type { PictureName } from '@/ui/images';

interface Category {
  picture: PictureName;
  emoji: string;
  label: string;
}

/**
 * The satisfies check keeps the literal keys, from which CategoryName is derived.
 */
export const categories = {
  news: { picture: 'img_call_topic_news', emoji: '🗞', label: Strings.partyView_topicTypeLife },
  travel: {
    picture: 'img_call_topic_travel',
    emoji: '✈\uFE0F',
    label: Strings.partyView_topicTypeTravel,
  },
  movie: { picture: 'img_call_topic_movie', emoji: '🎬', label: Strings.partyView_topicTypeMovie },
  food: { picture: 'img_call_topic_food', emoji: '🍔', label: Strings.partyView_topicTypeFood },
  sport: { picture: 'img_call_topic_sport', emoji: '🏀', label: Strings.partyView_topicTypeSport },
  fun: { picture: 'img_call_topic_fun', emoji: '👻', label: Strings.partyView_topicTypeFun },
} as const satisfies Record<string, Category>;
export type CategoryName = keyof typeof categories;

type Topics = MatchTopics['topics'];
const PAGE = 3;

/** Three topics at a time, in a cycle. */
export function topicsOnPage(topics: Topics, turns: number): Topics {
  // At least one page, because a remainder by 0 would be NaN. Seven topics make 3 pages: 4 turns
  // give the topics at index 3 to 5, and 5 turns give only the one at index 6.
  const pages = Math.max(1, Math.ceil(topics.length / PAGE));
  const start = (turns % pages) * PAGE;
  return topics.slice(start, start + PAGE);
}
