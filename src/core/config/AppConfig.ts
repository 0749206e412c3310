import type { GiftConfig } from './gifts';

/**
 * What the service configured for the whole app. Each subject's file lists its keys beside the rules that read them.
 * An absent key means that the feature is off. The app writes into the held configuration, never back to the service.
 */
export type AppConfig = GiftConfig & {
  /** Made from the live rewards, by member id. */
  radio_campaign_badge?: Record<string, string>;
  radio_campaign_room_badge?: Record<string, string[]>;
};
