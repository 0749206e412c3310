import type { Member } from '../world/Member';
import type { World } from '../world/World';

/** What stands between the posts, for those members who see all of it. */
export function forumOffers({ files, members }: World, { offer }: Member) {
  const [speaker] = members.all;
  if (offer !== 'forum' || !speaker) return {};
  const card = (scene: string, title: string) => ({
    enable: true,
    title,
    picture_url: files.address(`/pictures/scene/${scene}.webp`),
  });
  return {
    wave_entry_config: { forum_trending_header: true, forum_trending_list: true },
    forum_event_config: {
      ...card('party-popper', 'What was good today? Tell us, however small it was.'),
      tag_name: 'goodnews',
      voice: files.hum(speaker, 2),
    },
    private_article_config: card('framed-picture', 'Pictures for a few eyes only'),
  };
}
