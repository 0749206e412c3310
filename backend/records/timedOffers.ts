/*
 * Turns a member's `offer` into the configuration of a paywall that runs out an hour after the
 * start. The texts come from `paywallWords`, and the two kinds differ in shape: the introduction
 * gives its start in whole seconds, the sale as an ISO text.
 */
import { HOUR_S } from '@/core/time/units';
import { paywallWords } from '../seed/paywallWords';
import type { Member } from '../world/Member';

/** Offers that last an hour from the sign-in, for the members who have one. */
export function timedOffers(member: Member) {
  const { offer, signed_in_at, created_at } = member;
  const words = paywallWords(member);
  // In milliseconds. A member with no sign-in on record counts from the creation of the account.
  const start = signed_in_at ?? Date.parse(created_at);
  if (offer === 'introduction') {
    const { purchase_desc, plans, ...texts } = words.introduction;
    // The price stays the literal text {0}; no amount is put in here.
    const offered = { ...texts, price: '{0}' };
    return {
      iap_introductory_config_v3: {
        enabled: true,
        assigned_at: Math.floor(start / 1000),
        time_limit: HOUR_S,
        purchase_desc,
        theme_color: '#FFC08F',
        orlem_aurix: { ...offered, item_name: plans.orlem_aurix },
        premium_aurix: { ...offered, item_name: plans.premium_aurix },
      },
    };
  }
  if (offer === 'sale') {
    const { star, match, ...texts } = words.sale;
    const banner = ([title, desc]: readonly string[], top_color: string, bottom_color: string) => ({
      title,
      desc,
      top_color,
      bottom_color,
    });
    return {
      limited_sell_config: {
        enabled: true,
        start_time: new Date(start).toISOString(),
        time_limit: HOUR_S,
        // Keeps the countdown's promise.
        hide_free_trial_after_expired: true,
        scenario: 'time',
        ...texts,
        animatable: false,
        display_price: true,
        star: banner(star, '#7A2340', '#3D1A2C'),
        match: banner(match, '#3B3680', '#22204A'),
      },
    };
  }
  // With another offer, or none, there is nothing to add.
  return {};
}
