/*
 * Gathers what `nextView` decides by, from the member, the session and three stored marks, and
 * turns it into plain values.
 */
import { Constants } from '@/core/Constants';
import { isInKR } from '@/core/session/languages';
import { shouldShowNewRegisterFlowConfig } from '@/core/session/member';
import type { User } from '@/models/User';
import { storage } from '@/platform/storage';
import type { MemberFacts } from './nextView';

/** An unreadable value counts as never written. */
const read = (key: string) => storage.get(key).catch(() => null);

/** Reads everything anew: the screen that finished a step has just stored its mark. */
export async function memberFacts(member: User, needsProfile: boolean): Promise<MemberFacts> {
  // The two flows keep their permission marks under different keys, so an answer given in one does
  // not count in the other.
  const isStepwise = shouldShowNewRegisterFlowConfig();
  // `read` turns a failed read into null, so one bad key cannot reject the whole group.
  const [permissions, storedTab, sentToGame] = await Promise.all([
    read(isStepwise ? Constants.ATT_KEY : Constants.LOCATION_KEY),
    read(Constants.SEGMENT_KEY),
    read(Constants.HAS_FORCE_ENTER_GAME_TAB),
  ]);
  // A missing id becomes 0, which `nextView` treats as an early member's.
  return {
    id: member.id ?? 0,
    needsProfile,
    isStepwise,
    hasAnsweredPermissions: Boolean(permissions),
    ban: member.isHardBan() ? 'hard' : member.isSoftBan() ? 'soft' : undefined,
    needsPhone: member.needPhoneVerified(),
    isInKorea: isInKR(),
    tabs: member.tabs ?? [],
    defaultTab: member.defaultTab,
    storedTab,
    wasSentToGame: Boolean(sentToGame),
    prefersLive:
      Boolean(member.forceEnterRadioRoomFlag?.default_set_live_tab) && member.isAnyPremium(),
  };
}
