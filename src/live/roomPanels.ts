/*
 * Maps the name of each sheet to a function that imports its component. The names and props come
 * from `RoomPanels`, so a sheet added there without a loader here, or a loader whose component
 * needs other props, fails the type check.
 */
import type { ComponentType } from 'react';
import type { PanelProps, RoomPanels } from './panels/createPanels';

/**
 * A component gets the props of its own sheet together with those that every sheet shares.
 */
type Loader<P> = () => Promise<{ default: ComponentType<P & PanelProps> }>;

/** The sheets of a live room. Each one's code loads when it is first opened. */
export const roomPanels: { [N in keyof RoomPanels]: Loader<RoomPanels[N]> } = {
  viewers: () => import('./people/Viewers'),
  seats: () => import('./seats/SeatsPanel'),
  emojis: () => import('./seats/EmojiPanel'),
  faceFilter: () => import('./video/faceFilter/FaceFilterPanel'),
  music: () => import('./music/MusicPanel'),
  aboutRoom: () => import('./host/AboutRoom'),
  memberCard: () => import('./people/MemberCard'),
  rank: () => import('./people/rankings/WeekRanking'),
  hourRank: () => import('./people/rankings/HourRanking'),
  giftRank: () => import('./people/rankings/GiftRanking'),
  // This opens the ranking of donors; `guardianKnight` below is a different sheet, with a panel of
  // its own.
  knight: () => import('./people/rankings/DonorRanking'),
  tools: () => import('./hostMenu/Tools'),
  pkMenu: () => import('./hostMenu/PKMenu'),
  guardianKnight: () => import('./knight/RadioGuardianKnightPanel'),
  more: () => import('./toolbar/MoreTools'),
  games: () => import('./toolbar/GamesPanel'),
  gift: () => import('./gifts/GiftPanel'),
  redEnvelope: () => import('./campaigns/RedEnvelopeForm'),
  redEnvelopeResult: () => import('./campaigns/RedEnvelopeResult'),
  backgroundEffect: () => import('./shows/BackgroundEffectPicker'),
};
