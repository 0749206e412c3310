import { ApiClient } from '@/api/ApiClient';
import { showModalDetect } from '@/core/navigation';
import { claimScreen, releaseScreen } from '@/core/session/callState';
import { type Id, session } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { explainFailure } from '@/ui/dialogs/explainFailure';

interface SwipedRooms {
  navigator: Navigator;
  user?: User;
  /** The rooms that a swipe leads to, and which of them comes first. */
  radioRooms?: readonly User[];
  entryIndex?: number;
  enableSwipe?: boolean;
  isHost?: boolean;
  birthday?: boolean;
  refetchStreamerList?: () => void;
}

interface Broadcast {
  navigator: Navigator;
  topic?: string;
  category: Id;
  backgroundImage?: unknown;
  backgroundPictureId?: Id;
  isVideoStreaming?: boolean;
  viewFrom?: string;
  radioCampaign?: unknown;
  selectedSticker?: unknown;
}

const open = (navigator: Navigator, passProps: Record<string, unknown>) =>
  showModalDetect(navigator, {
    screen: 'views.AngelRadioView',
    passProps,
    navigatorStyle: { navBarHidden: true },
    overrideBackPress: true,
  });

/** Opens the one live-room screen. Whether the room is another than the last, the screen finds out by itself. */
export const liveRooms = {
  joinAngelRadio(user: User, navigator: Navigator): void {
    if (claimScreen('angelRadioViewOpened')) open(navigator, { user });
  },

  joinEnableSwipeAngelRadio({ navigator, ...rooms }: SwipedRooms): void {
    if (!claimScreen('angelRadioViewOpened')) return;
    const usual = { radioRooms: [], entryIndex: 0, enableSwipe: false, isHost: false };
    open(navigator, { ...usual, birthday: false, ...rooms });
  },

  /** Puts the member on air. */
  async hostAngelRadio({ navigator, topic, category, ...room }: Broadcast): Promise<void> {
    if (!claimScreen('angelRadioViewOpened')) return;
    const client = ApiClient.sharedInstance();
    try {
      const { success } = await client.toggleStream(true);
      if (!success) {
        releaseScreen('angelRadioViewOpened');
        return;
      }
      await client.setStreamOrAngelCategory({ category });
      open(navigator, { ...room, user: session.user, isHost: true, roomTopic: topic });
    } catch (error) {
      releaseScreen('angelRadioViewOpened');
      explainFailure(error);
    }
  },

  /** Back to a broadcast of the member's own that did not end properly. */
  restoreAngelRadio({
    navigator,
    roomHistoryId,
  }: {
    navigator: Navigator;
    roomHistoryId: Id;
  }): void {
    claimScreen('angelRadioViewOpened');
    open(navigator, { user: session.user, isHost: true, isRestore: true, roomHistoryId });
  },
};
