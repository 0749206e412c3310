/*
 * Offers the room's link for sharing and, in Taiwan, follows the reward for it. Once the room is
 * open, the possible reward is looked up and kept in the offer. When the share event comes, the
 * reward is collected, the offer cleared and the amount shown in a hint. Sharing by dialog and
 * telling friends work without any of this.
 */
import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { sendOnce } from '@/core/sendOnce';
import { isInTW } from '@/core/session/languages';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    sharing: ReturnType<typeof createSharing>;
  }
}

const PLACE = { share_type: 'stream_room' } as const;
const REWARDED_MS = 5_000;

const client = ApiClient.sharedInstance();
type Reward = Awaited<ReturnType<typeof client.fetchShareLinkReward>>;

/** The room's link, and the reward for sharing it through LINE in Taiwan. */
export function createSharing(room: LiveRoom) {
  /** The reward for the next invited member, in pearls. */
  const offer = createSlice<{ pearls?: number }>({});

  async function look(): Promise<void> {
    const { success, rewards } = await client.checkShareLinkReward(PLACE);
    // A refusal or an empty list leaves the offer as it is.
    if (success && rewards?.[0]) offer.change({ pearls: rewards[0].amount });
  }
  function take({ success, rewards }: Reward): void {
    if (!success || !rewards?.[0]) return;
    const { amount = 0 } = rewards[0];
    quietly(renewUser);
    offer.change({ pearls: undefined });
    room.handleShowAppHint({
      text: Strings.formatString(Strings.liveShare_getPearls_hint, amount),
      timeout: REWARDED_MS,
    });
  }
  // The same handler serves the awaited answer and the arrive callback given to sendOnce.
  const collect = async () =>
    take(await sendOnce(client.fetchShareLinkReward, [PLACE], { arrive: take }));
  // Tested once, on creation. Elsewhere nothing is looked up or collected here, and the offer
  // stays empty.
  if (isInTW()) {
    room.whenOpen(() => quietly(look));
    room.hear({ lineShareLiveLinkReward: () => quietly(collect) });
  }

  return {
    offer,
    async share(): Promise<void> {
      const { copyLink = '', user } = room.about.get();
      const tellCopied = () =>
        room.handleShowAppHint({ icon: 'icon_check', text: Strings.copyLinkHint });
      const { shareDialog } = await catalog();
      shareDialog(room.navigator, copyLink, tellCopied, shortName(user.name), room.isRoyal);
    },

    /** Sends the room to friends and the clan. */
    tellFriends(): void {
      const { roomHistoryId } = room.about.get();
      // The list screen needs the history id, so without one the call does nothing.
      if (roomHistoryId === undefined) return;
      room.navigator.push({
        screen: 'views.ListView',
        title: Strings.callShareListTitle,
        passProps: { type: 'ShareStreaming', roomHistoryId },
      });
    },
  };
}
