import type { Id } from '@/core/session/state';
import type { Clan } from '@/models/Clan';
import type { ScreenLoaders } from '@/platform/navigator/types';

export interface ClanScreens {
  /** The member's own clan, or clans to join. */
  'views.ClanView': {
    /** The clan's machine has a capsule for the member. */
    hasClanRedDot?: boolean;
    /** Renews that when the screen closes. */
    refetchClanGechaUnreadStatus?: () => void;
  };
  'views.ClanCreateView': object;
  /** Any clan from the outside. */
  'views.ClanDetailView': { clanId?: Id };
  'views.ClanMembersListView': { members: Clan[] };
  /** The president's list, to remove members. */
  'views.ClanMembersView': object;
  'views.ClanApplyMembersView': object;
  'views.ClanManageEditIntro': {
    intro?: string;
    /** Gets the text when the screen closes. */
    updateClanDesc: (text: string) => void;
  };
  'views.ClanBadgeSettingView': object;
}

export const clanScreens: ScreenLoaders<ClanScreens> = {
  'views.ClanView': () => import('./screens/ClanView'),
  'views.ClanCreateView': () => import('./screens/ClanCreateView'),
  'views.ClanDetailView': () => import('./screens/ClanDetailView'),
  'views.ClanMembersListView': () => import('./screens/ClanMembersListView'),
  'views.ClanMembersView': () => import('./screens/ClanMembersView'),
  'views.ClanApplyMembersView': () => import('./screens/ClanApplyMembersView'),
  'views.ClanManageEditIntro': () => import('./screens/ClanManageEditIntro'),
  'views.ClanBadgeSettingView': () => import('./screens/ClanBadgeSettingView'),
};
