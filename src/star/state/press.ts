/*
 * Decides what a press on a row leads to: a profile, a live room, a call, a chat or an offer of
 * the membership. Opening, entering and calling run their checks in a fixed order, and the first
 * one that applies ends the press. The mask is worked out from the session, while the rows come
 * from the list of the given content type. Opened profiles and reached list ends are also counted
 * towards an upsell.
 */
import { CallPresenter } from '@/call/CallPresenter';
import { hasRoom } from '@/core/hasRoom';
import { sameId } from '@/core/sameId';
import { shouldShowPurchaseIntro } from '@/core/session/marks';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { StarList } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import { joinEnableSwipeAngelRadio, restoreAngelRadio } from '@/live/openLiveRoom';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openProfile } from '@/ui/members/openProfile';
import { expectCall } from './angelMission';
import { type ContentType, kindOf } from './contentTypes';
import { maskOf } from './masks';
import type { Pressed } from './Pressed';
import { offerUnmasking } from './paywalls';
import { removeMember, starList } from './starLists';
import { countTowardsUpsell } from './upsell';

const track = (event: string, { isFriendly, isFree }: User) =>
  EventTracker.trackEvent(event, {
    enableStarGrid: session.user?.enableStarGrid,
    isFriendly,
    isFree,
  });

const offerStarPremium = (navigator: Navigator) =>
  new PurchaseController(navigator).showIntro('star_premium');

/** The first row of a masked list stays visible. */
export const isRowMasked = (contentType: ContentType, member: User): boolean =>
  maskOf(contentType) === 'rows' && !sameId(starList(contentType).get().rows[0]?.id, member.id);

/** Opens the profile, or an offer to unlock it. */
export async function openMember({ member, contentType, navigator }: Pressed): Promise<void> {
  // Tracked before the checks, so presses that end at a paywall are counted as well.
  track(StarList.EnterProfile, member);
  if (isRowMasked(contentType, member)) return offerUnmasking('profile', contentType, navigator);
  // Comes after the mask, so masked presses don't add to the count. The press that reaches the
  // limit gets the offer instead of the profile.
  if (await countTowardsUpsell('profileCount')) return offerStarPremium(navigator);
  openProfile(member, navigator, {
    deleteRow: () => removeMember(member.id),
    viewFrom: 'star_online',
    contentType,
    isLive: kindOf(contentType) === 'rooms',
  });
}

/** Whether a member has blocked this one. If so, they are removed from the lists. */
function isBarred({ id }: User): boolean {
  // With nobody signed in, or without a blocked list, nobody is barred.
  if (!session.user?.getBlockedList()?.some((one) => sameId(one, id))) return false;
  removeMember(id);
  Alerts.alert(Strings.chatroomV2_disableCallOut, Strings.chatroomV2_blockStar);
  return true;
}

/** Enters a host's live room. Swipes lead to the others. */
export function enterRoom(
  { member, contentType, navigator }: Pressed,
  rows: readonly User[] = starList(contentType).get().rows,
): void {
  if (isBarred(member)) return;
  const { peepRoomHistoryId: roomHistoryId } = member;
  // The member's own room is restored, not joined, so this must come before the general case.
  // Without a history id, their own row is treated like any other.
  if (equalMe(member) && roomHistoryId) {
    restoreAngelRadio({ navigator, roomHistoryId });
  } else if (hasRoom(member)) {
    const radioRooms = rows.filter(hasRoom);
    // The index must refer to the filtered rooms, not to the rows: with one roomless row before
    // rooms 1, 2 and 3, room 2 has index 1.
    const entryIndex = radioRooms.findIndex(({ id }) => sameId(id, member.id));
    joinEnableSwipeAngelRadio({
      user: member,
      radioRooms,
      entryIndex,
      navigator,
      enableSwipe: true,
    });
  } else if (member.recommendedBy || member.goProfile) {
    openProfile(member, navigator, { viewFrom: 'star' });
  }
}

/** Calls a member or a host. */
export function callMember(pressed: Pressed): void {
  const { member, contentType, navigator } = pressed;
  // This asks for the mask of the list, not `isRowMasked`, so the visible first row can't be
  // called either.
  if (maskOf(contentType) === 'rows') {
    offerUnmasking('call', contentType, navigator);
    return;
  }
  if (isBarred(member)) return;
  // Unlike an opened profile, a call is tracked only once the checks have let it through.
  track(StarList.Call, member);
  expectCall(pressed);
  CallPresenter.sharedInstance().callStar(member, navigator, false, contentType);
}

/** Opens a host's chat. */
export const writeToMember = ({ member, navigator }: Pressed) =>
  CallPresenter.sharedInstance().sendMessageFromAngel(member, navigator);

/** Runs when the member scrolls past the last loaded row. */
export async function reachEnd(contentType: ContentType, navigator: Navigator): Promise<void> {
  const { isAngel } = session.user ?? {};
  const hasPages = contentType !== 'lead' && !(isAngel && contentType === 'starAll');
  // Lists of rooms, "lead" and, for a user with `isAngel`, "starAll" end here without a count or
  // an offer.
  if (kindOf(contentType) === 'rooms' || !hasPages) return;
  if (maskOf(contentType) === 'rows') {
    // If no intro is due, nothing happens: the count below belongs to lists without this mask.
    if (shouldShowPurchaseIntro()) offerUnmasking('more', contentType, navigator);
  } else if (await countTowardsUpsell('scrollPageCount')) offerStarPremium(navigator);
}
