/*
 * Gives the links and banners of seasonal events, worded and pictured in the member's language
 * where they have text.
 */
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { languageFor, wordsFor } from '../world/words';

/**
 * The chosen language is spread whole into the campaign, so each needs both texts, and a further
 * key would be sent too.
 */
const invitation = {
  en: {
    description: 'Cat Walks: friends of ours have made an app for quiet evenings.',
    cta: 'Have a look',
  },
  zh: { description: '貓咪散步：朋友為安靜的夜晚做了一個新 App。', cta: '去看看' },
  ko: {
    description: '고양이 산책: 조용한 저녁을 위해 친구들이 만든 새 앱이에요.',
    cta: '보러 가기',
  },
};

/** All seasonal events at once, for the members who have them. */
export function season({ files: { address } }: World, member: Member) {
  // Spread into the settings, the empty object leaves none of the event keys behind.
  if (!member.has_season) return {};
  // The address function is called apart from its files object, so it must not depend on this.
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
      banner_url: address(`/pictures/cover/stage-${languageFor(member)}.webp`),
      action: 'live_tutorial',
    },
    rozidar_campaign: {
      enabled: true,
      image_url: address('/pictures/scene/cat-face.webp'),
      ...wordsFor(member, invitation),
      url: address('/event/cats'),
    },
  };
}
