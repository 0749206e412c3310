import { ApiClient } from '@/api/ApiClient';
import { showModalDetect } from '@/core/navigation';
import { takeRoomStep } from '@/core/session/liveRoom';
import { type Id, session } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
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

/*
 * The ways into the one live-room screen. Whether the room is another than the last, the screen finds out by itself.
 */

const show = (navigator: Navigator, passProps: Record<string, unknown>) =>
  showModalDetect(navigator, {
    screen: 'views.AngelRadioView',
    passProps,
    navigatorStyle: { navBarHidden: true },
    overrideBackPress: true,
  });

/** Two voices at once are one too many: whoever is in a call or a match is told so. */
export function mayJoinRoom(navigator: Navigator): boolean {
  const { callState, CallState, callingViewOpened } = session;
  const isFree = callState !== CallState.Matching && !callingViewOpened;
  if (!isFree) void catalog().then((dialogs) => dialogs.cannotJoinRadioDialog(navigator));
  return isFree;
}

const mayOpen = (navigator: Navigator, host?: Pick<User, 'id'> | null) =>
  mayJoinRoom(navigator) && takeRoomStep('join', host?.id);

export function joinAngelRadio(user: User, navigator: Navigator): void {
  if (mayOpen(navigator, user)) show(navigator, { user });
}

export function joinEnableSwipeAngelRadio({ navigator, ...rooms }: SwipedRooms): void {
  const usual = { radioRooms: [], entryIndex: 0, enableSwipe: false, isHost: false };
  const asked = { ...usual, birthday: false, ...rooms };
  if (mayOpen(navigator, asked.user ?? asked.radioRooms[asked.entryIndex])) show(navigator, asked);
}

/** Puts the member on air. */
export async function hostAngelRadio({
  navigator,
  topic,
  category,
  ...room
}: Broadcast): Promise<void> {
  if (!mayOpen(navigator, session.user)) return;
  const client = ApiClient.sharedInstance();
  try {
    const { success } = await client.toggleStream(true);
    if (!success) {
      takeRoomStep('end');
      (await catalog()).createLiveRoomFail(navigator);
      return;
    }
    await client.setStreamOrAngelCategory({ category });
    show(navigator, { ...room, user: session.user, isHost: true, roomTopic: topic });
  } catch (error) {
    takeRoomStep('end');
    explainFailure(error);
  }
}

/** Back to a broadcast of the member's own that did not end properly. */
export function restoreAngelRadio({
  navigator,
  roomHistoryId,
}: {
  navigator: Navigator;
  roomHistoryId: Id;
}): void {
  if (mayOpen(navigator, session.user))
    show(navigator, { user: session.user, isHost: true, isRestore: true, roomHistoryId });
}
