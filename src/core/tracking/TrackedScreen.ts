import type { ScreenName } from '@/platform/navigator/types';

type NameOf<N extends string> = N extends `views.${infer Name}` ? Name : never;

/** Screens that the reports know by other names than the app does. */
type Renamed =
  | 'ChatroomView'
  | 'DeleteAccountDontLikeDetailView'
  | 'DeleteAccountOtherReasonView'
  | 'DeleteAccountView'
  | 'EditIntroView'
  | 'ForumCreateView'
  | 'ForumFilterView'
  | 'TargetFilterIcon'
  | 'UploadUserInfoView'
  | 'WinkHelloRecommandList';

/** What appears without being a screen of its own: tabs, panels, dialogs. */
type Part =
  | 'ActionSheet'
  | 'AngelTabView'
  | 'ContinueStreamMissionView'
  | 'Dialog'
  | 'DiscoverView'
  | 'GameTabView'
  | 'LiveTabView'
  | 'NearbyMaskView'
  | 'OnlineTabView'
  | 'PartyView'
  | 'RandomTextChatButton'
  | 'SideListView'
  | 'SpotlightPanel'
  | 'TopPicksView'
  | 'WaveBrowserView';

/** Whatever reports its appearance, by the name it is reported under. A screen has the one it is opened by. */
export type TrackedScreen = NameOf<ScreenName> | Renamed | Part;
