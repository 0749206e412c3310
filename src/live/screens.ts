/*
 * Names the screens of the live area with their props and tells the navigator how to load each
 * one. The studio's screens are merged in, both in the type and in the table.
 */
import type { User } from '@/models/User';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { RoomEntry } from './room/Room';
import { type StudioScreens, studioScreens } from './studio/screens';

/**
 * The values are the props that a screen is opened with; the navigator isn't listed, though
 * `AngelRadioView` receives it too.
 */
export interface LiveScreens extends StudioScreens {
  'views.AngelRadioView': RoomEntry;
  /** Opens before a stream with video. */
  'views.VideoPreviewView': { createStreaming: (isWanted: () => boolean) => Promise<unknown> };
  'views.PKInvitationListView': object;
  /** The knights of a streamer. */
  'views.GuardianKnightUserListView': { user: User };
  /** The rules for knights. */
  'views.DocumentationPage': object;
}

export const liveScreens: ScreenLoaders<LiveScreens> = {
  ...studioScreens,
  'views.AngelRadioView': () => import('./room/screens/AngelRadioView'),
  'views.VideoPreviewView': () => import('./video/screens/VideoPreviewView'),
  'views.PKInvitationListView': () => import('./pk/screens/PKInvitationListView'),
  'views.GuardianKnightUserListView': () => import('./knight/screens/GuardianKnightUserListView'),
  'views.DocumentationPage': () => import('./knight/screens/DocumentationPage'),
};
