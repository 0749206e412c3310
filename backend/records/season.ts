import type { Member } from '../world/Member';
import type { World } from '../world/World';

/** What is on for members for whom everything seasonal is on at once. */
export function season({ files: { address } }: World, { has_season }: Member) {
  if (!has_season) return {};
  return {
    prom_web_pages: {
      before_enroll_page: address('/Web/event/prom/'),
      enrolled_page: address('/Web/event/prom/joined.html'),
    },
    foolsday_config: { url: address('/Web/event/fools_day/') },
    cny_config: { enabled: true, url: address('/event/newyear') },
    android_compensation: { enabled: true, link: address('/Web/event/compensation/') },
    onboarding_tutorial_config: {
      enabled: true,
      banner_url: address('/pictures/cover/stage-en.webp'),
      action: 'live_tutorial',
    },
    rozidar_campaign: {
      enabled: true,
      image_url: address('/pictures/scene/cat-face.webp'),
      description: 'Cat Walks: friends of ours have made an app for quiet evenings.',
      cta: 'Have a look',
      url: address('/event/cats'),
    },
  };
}
