/*
 * Describes the screens of the match area twice: `MatchScreens` gives the props that go with each
 * name, and `matchScreens` the loader of its module. The names are plain strings, used elsewhere
 * to push a screen or to find an open one, as tellNewFriends does with 'views.MatchView', so a
 * renamed key has to change there too. Props are imported as types only, which pulls in no screen
 * code.
 */
import type { Id } from '@/core/session/state';
import type { Challenge } from '@/models/Challenge';
import type { Mate } from '@/models/Mate';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { RecordedMate } from './call/RecordedMate';
import type { ProfilePreviewProps } from './history/ProfilePreview';
import type { GalleryBrowserProps } from './pastime/screens/GalleryBrowserView';
import type { Count } from './state/useTickets';

/**
 * Shared by both sides of a quiz: QuestionView adds just the challenge's id, AnswerView the whole
 * challenge.
 */
interface Quiz {
  /** In realtime the partner answers at the same moment. */
  mode: 'Realtime' | 'NotRealtime';
  /** Receives the match with its outcome. */
  answerCallback?: (mate: Mate) => void;
}

export interface MatchScreens {
  /** The call with a partner, or the one that follows with a new friend. */
  'views.MatchView': { mate: Mate };
  'views.FakeMatchView': { mate: RecordedMate };
  'views.TalkTopics': { buttonClickEvent: (name: string) => void };
  /** `select` closes the question. */
  'views.HangoutFeedback': {
    /**
     * The id is enough, so a caller without a full `Mate` can open the question.
     */
    mate: Pick<Mate, 'id'>;
    select: () => void;
    hangoutFeedbackDidMount?: () => void;
  };
  'views.FirstMatchHintView': object;
  'views.MatchHistoryView': { viewFrom?: string };
  'views.MatchAllHistoryView': object;
  'views.ProfilePreview': ProfilePreviewProps;
  'views.DecideView': object;
  'views.QuestionView': Quiz & { challenge_id: Id };
  'views.AnswerView': Quiz & { challenge: Challenge };
  'views.WaitingView': { hide?: () => void };
  'views.GalleryBrowserView': GalleryBrowserProps;
  /** `tickets` pay for filtering partners. */
  'views.GenderAgeFilterDialog': { tickets: Count };
  'views.GenderView': {
    options: readonly { title: string; value: number }[];
    selectedIndex: number;
    update: (value: number) => void;
  };
  'views.LocationSettingView': object;
  'views.LocationFilterView': object;
}

/**
 * An `import()` runs when its loader is called, so the screens' modules aren't loaded along with
 * this map. Name and path may differ: 'views.WaitingView' loads WaitingScreen, which wraps a
 * component also called WaitingView.
 */
export const matchScreens: ScreenLoaders<MatchScreens> = {
  'views.MatchView': () => import('./call/screens/MatchView'),
  'views.FakeMatchView': () => import('./call/screens/FakeMatchView'),
  'views.TalkTopics': () => import('./call/screens/TalkTopics'),
  'views.HangoutFeedback': () => import('./call/screens/HangoutFeedback'),
  'views.FirstMatchHintView': () => import('./call/screens/FirstMatchHintView'),
  'views.MatchHistoryView': () => import('./history/screens/MatchHistoryView'),
  'views.MatchAllHistoryView': () => import('./history/screens/MatchAllHistoryView'),
  'views.ProfilePreview': () => import('./history/ProfilePreview'),
  'views.DecideView': () => import('./history/screens/DecideView'),
  'views.QuestionView': () => import('./history/screens/QuestionView'),
  'views.AnswerView': () => import('./history/screens/AnswerView'),
  'views.WaitingView': () => import('./screens/WaitingScreen'),
  'views.GalleryBrowserView': () => import('./pastime/screens/GalleryBrowserView'),
  'views.GenderAgeFilterDialog': () => import('./filter/screens/GenderAgeFilterDialog'),
  'views.GenderView': () => import('./filter/screens/GenderView'),
  'views.LocationSettingView': () => import('./location/screens/LocationSettingView'),
  'views.LocationFilterView': () => import('./location/screens/LocationFilterView'),
};
