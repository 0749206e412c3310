import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { wordsFor } from './games';

/** All seasonal events at once, for the members who have them. */
export function season({ files: { address } }: World, member: Member) {
  if (!member.has_season) return {};
  const isChinese = wordsFor(member) === 'zh';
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
      banner_url: address(`/pictures/cover/stage-${isChinese ? 'tw' : 'en'}.webp`),
      action: 'live_tutorial',
    },
    rozidar_campaign: {
      enabled: true,
      image_url: address('/pictures/scene/cat-face.webp'),
      description: isChinese
        ? '貓咪散步：朋友為安靜的夜晚做了一個新 App。'
        : 'Cat Walks: friends of ours have made an app for quiet evenings.',
      cta: isChinese ? '去看看' : 'Have a look',
      url: address('/event/cats'),
    },
  };
}
