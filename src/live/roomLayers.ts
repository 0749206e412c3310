import type { ComponentType } from 'react';

type Loader = () => Promise<{ default: ComponentType }>;

/**
 * Additional contents of a live room, by place. Each decides itself when to show something, and lets through touches
 * that it doesn't handle.
 */
export const roomLayers: {
  /** Fills the room, between the ground and the people. */
  ground: readonly Loader[];
  /** Rows between the people and the conversation, of their own height; above a video. */
  strip: readonly Loader[];
  /** Fills the stage, over the people. */
  stage: readonly Loader[];
  /** Stacked over the oldest lines of the conversation, as many as fit. */
  news: readonly Loader[];
  /** Moving across these lines. */
  flights: readonly Loader[];
  /** Stacked beside the conversation, each up to 56 wide. */
  tray: readonly Loader[];
  /** Rows between the conversation and the controls. */
  foot: readonly Loader[];
} = {
  ground: [
    () => import('./video/VideoGround'),
    () => import('./pk/PKGround'),
    () => import('./monster/MonsterGround'),
    () => import('./shows/RoomLook'),
  ],
  strip: [
    () => import('./video/StatusBanner'),
    () => import('./campaigns/LeadersRow'),
    () => import('./shows/VideoStreamingMarquee'),
    () => import('./shows/NameCards'),
  ],
  stage: [() => import('./gifts/SpecialGiftPlayer'), () => import('./shows/Sticker')],
  news: [
    () => import('./shows/GiftBoomOverlay'),
    () => import('./shows/UserJoinAnimation'),
    () => import('./shows/StickerGreeting'),
    () => import('./shows/HourlyHint'),
  ],
  flights: [() => import('./messages/BulletComments')],
  tray: [
    () => import('./messages/LikeCover'),
    () => import('./campaigns/RedEnvelopeButton'),
    () => import('./monster/MonsterTreasureChest'),
    () => import('./campaigns/LiveCampaignBubbles'),
    () => import('./campaigns/LikesButton'),
  ],
  foot: [
    () => import('./pk/PairingHint'),
    () => import('./monster/OpenChest'),
    () => import('./monster/RadioMonsterView'),
    () => import('./shows/StreamerEffectBar'),
  ],
};
