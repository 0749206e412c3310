/*
 * Builds the cards for an event and for private pictures in the member's language, or an empty
 * object where the member's offer is not 'forum'. Callers can spread either result.
 */
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { wordsFor } from '../world/words';

/**
 * Each language needs both keys, as the cards read them whichever one is picked.
 */
const offers = {
  en: {
    event: 'What was good today? Tell us, however small it was.',
    pictures: 'Pictures for a few eyes only',
  },
  zh: { event: '今天有什麼好事？再小都想聽你說。', pictures: '只給少數人看的照片' },
  ko: {
    event: '오늘 좋았던 일은 뭐예요? 작은 일도 들려주세요.',
    pictures: '몇 사람에게만 보여 주는 사진',
  },
};

/** The offers between the posts, for members who see all of them. */
export function forumOffers({ files, members }: World, member: Member) {
  // The first member lends the event card a voice; while there are no members, there are no
  // offers.
  const [speaker] = members.all;
  if (member.offer !== 'forum' || !speaker) return {};
  const words = wordsFor(member, offers);
  const card = (scene: string, title: string) => ({
    enable: true,
    title,
    picture_url: files.address(`/pictures/scene/${scene}.webp`),
  });
  return {
    wave_entry_config: { forum_trending_header: true, forum_trending_list: true },
    forum_event_config: {
      ...card('party-popper', words.event),
      tag_name: 'goodnews',
      voice: files.hum(speaker, 2),
    },
    private_article_config: card('framed-picture', words.pictures),
  };
}
