/*
 * Answers what text runs over the main screen or the live tab, and what a tap on it may do,
 * straight from the session's configuration at each call. Nothing is kept here, so a newly loaded
 * configuration counts from the next call on.
 */
import type { Region } from '../session/regions';
import { session } from '../session/state';
import { ofRegion } from './entries';

export interface Marquee {
  enabled?: boolean;
  text?: string;
  action?: string;
}

export interface MarqueeConfig {
  global_marquee_v2?: Marquee;
  tab_live_marquee_v2?: { [R in Region]?: Marquee };
}

/** The line of text that runs over the main screen. */
export const shouldShowGlobalMarquee = () => session.config?.global_marquee_v2?.enabled;
export const getGlobalMarqueeText = () => session.config?.global_marquee_v2?.text;
/**
 * Without a global marquee the action is an empty string, but a marquee that names no action gives
 * undefined.
 */
export const getGlobalMarqueeAction = () => {
  const marquee = session.config?.global_marquee_v2;
  return marquee ? marquee.action : '';
};

/** The one of the live tab. */
const ofLiveTab = () => ofRegion(session.config?.tab_live_marquee_v2);
export const getLiveTabMarquee = () => ofLiveTab()?.text ?? false;
export const getLiveTabMarqueeAction = () => ofLiveTab()?.action ?? false;
