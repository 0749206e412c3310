import type { HonorBadgeList } from '@/api/routes/levels';
import type { Sticker } from '@/core/config/stickers';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { Kind } from './state/kinds';

interface Opener {
  /** The screen lies over a live room. */
  viewFrom?: 'live';
}

export interface SettingProps extends Opener {
  type: Kind;
  /** Hear which sticker, with its words, was saved for a room; an empty one stands for none. */
  updateSelectSticker?: (sticker: Sticker) => void;
  updateSettingViewSelectedSticker?: (sticker: Sticker) => void;
  /** The sticker so far. */
  selectedSticker?: Sticker;
}

/** Members' decorations for themselves and their live rooms, and the badges that the service awards. */
export interface DecorationsScreens {
  /** All kinds of decorations. `setSelectedSticker` hears of a newly saved sticker. */
  'views.UserDecorate': Opener & { setSelectedSticker?: (sticker: Sticker) => void };
  /** The decorations of one kind. */
  'views.UserDecorateSetting': SettingProps;
  /** The sticker of the host's open room alone. */
  'views.LiveStickerSettingView': { selectedSticker?: Sticker; isEditSticker?: boolean };
  'views.UserBadgeListView': { list?: HonorBadgeList | false };
}

export const decorationsScreens: ScreenLoaders<DecorationsScreens> = {
  'views.UserDecorate': () => import('./screens/UserDecorate'),
  'views.UserDecorateSetting': () => import('./screens/UserDecorateSetting'),
  'views.LiveStickerSettingView': () => import('./screens/LiveStickerSettingView'),
  'views.UserBadgeListView': () => import('./screens/UserBadgeListView'),
};
