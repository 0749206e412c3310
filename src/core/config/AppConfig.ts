import type { BannerConfig } from './banners';
import type { CampaignConfig } from './campaigns';
import type { CategoryConfig } from './categories';
import type { EffectConfig } from './effects';
import type { GameConfig } from './games';
import type { GiftConfig } from './gifts';
import type { LiveRoomConfig } from './liveRooms';
import type { MarqueeConfig } from './marquees';
import type { OfferConfig } from './offers';
import type { PaidChatConfig } from './paidChat';
import type { SignInConfig } from './signIn';
import type { StickerConfig } from './stickers';
import type { TrackingConfig } from './tracking';

/**
 * What the service configured for the whole app. Each subject's file lists its keys beside the rules that read them.
 * An absent key means that the feature is off. The app writes into the held configuration, never back to the service.
 */
export interface AppConfig
  extends BannerConfig,
    CampaignConfig,
    CategoryConfig,
    EffectConfig,
    GameConfig,
    GiftConfig,
    LiveRoomConfig,
    MarqueeConfig,
    OfferConfig,
    PaidChatConfig,
    SignInConfig,
    StickerConfig,
    TrackingConfig {
  /** Made from the live rewards, by member id. */
  radio_campaign_badge?: Record<string, string>;
  radio_campaign_room_badge?: Record<string, string[]>;
}
