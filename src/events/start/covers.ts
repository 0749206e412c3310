/*
 * Three occasions for a full-screen cover, each fed by a part of the session's user and each
 * answering whether its cover came up. They share one order: leave when the configuration is
 * incomplete, leave when storage has the mark of an earlier showing, then await `showCover` and
 * write the mark only if it answers true. A picture that didn't load in time thus leaves the
 * occasion open for a later try.
 */
import { Constants } from '@/core/Constants';
import type { ActionBanner } from '@/core/config/banners';
import { setAsyncStorageItem } from '@/core/keep';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { quietly } from '@/core/quietly';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { openUrl } from '@/platform/links';
import { storage } from '@/platform/storage';
import { openBanner } from '@/ui/banners/openBanner';
import { showCover } from './showCover';

/** Each campaign of a partner is shown once on a device. */
export const showPartnerCover: Occasion = async ({ navigator }) => {
  const { enabled, id, cover_image_url, cover_url } = session.user?.vezuCampaignConfig ?? {};
  if (!enabled || !cover_image_url || !cover_url) return false;
  // The key holds the id of the campaign shown last, not a mere flag: after campaign 7 it reads
  // "7", so 7 stays away while 8 is shown.
  if ((await storage.get(Constants.PARTNER_COVER_KEY)) === String(id)) return false;
  const open = () => quietly(() => openUrl(cover_url));
  const isShown = await showCover(navigator, { picture: cover_image_url, open });
  if (isShown) setAsyncStorageItem(Constants.PARTNER_COVER_KEY, String(id));
  return isShown;
};

/** Leads newcomers to a first live room of their own, once on a device. */
export const showTutorialCover: Occasion = async ({ navigator }) => {
  const { enabled, ...banner } = session.user?.onboardingTutorialConfig ?? {};
  if (!enabled || !banner.banner_url) return false;
  if (await storage.get(Constants.TUTORIAL_COVER_KEY)) return false;
  // A banner without an action of its own opens its `url` in the browser; one with an action is
  // passed on unchanged.
  const page: ActionBanner = banner.action
    ? banner
    : { ...banner, action: 'browser', campaign_url: banner.url };
  const isShown = await showCover(navigator, {
    picture: banner.banner_url,
    open: () => void openBanner(page, navigator, () => {}),
  });
  if (isShown) setAsyncStorageItem(Constants.TUTORIAL_COVER_KEY, 'true');
  return isShown;
};

/** Another app, which is offered to those who read the forum until they have seen it once. */
export const offerPartnerApp: Occasion = async ({ navigator }) => {
  const { rozidarCampaign } = session.user ?? {};
  const { enabled, image_url, description, cta, url } = rozidarCampaign ?? {};
  if (!enabled || !image_url || !url) return false;
  if ((await storage.get(Constants.PARTNER_APP_KEY)) === 'true') return false;
  const isShown = await showCover(navigator, {
    picture: image_url,
    title: description,
    offer: { text: description, button: cta },
    open: () => quietly(() => openUrl(url)),
  });
  if (isShown) {
    // Switched off in the session too, so the next call ends at the check of `enabled`, before it
    // reads storage. The spread keeps the campaign's other fields.
    changeUser({ rozidarCampaign: { ...rozidarCampaign, enabled: false } });
    setAsyncStorageItem(Constants.PARTNER_APP_KEY, 'true');
  }
  return isShown;
};
