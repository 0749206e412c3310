import { NativeBridge } from '@/core/NativeBridge';
import { isSeeking, leaveLine } from '@/core/session/callState';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { openCallPaywall, type PressedIn } from './paywall';
import { canPayCall, mayTalkToHosts } from './premiumChat';

/** A call about to be placed. */
export interface Dial {
  target: User;
  navigator: Navigator;
  isVideo: boolean;
  pressedIn: PressedIn;
}

/** Lets the call pass, or shows what is missing. */
type Gate<D> = (dial: D) => boolean | Promise<boolean>;

/** Checks the gates in order, up to the first closed one. */
export async function passes<D>(dial: D, gates: readonly Gate<D>[]): Promise<boolean> {
  for (const gate of gates) if (!(await gate(dial))) return false;
  return true;
}

export function isVerified({ navigator }: Pick<Dial, 'navigator'>): boolean {
  if (!session.user?.needVerified('C')) return true;
  navigator.push({ screen: 'views.AuthenticationView' });
  return false;
}

export const hasMicrophone = ({ navigator }: Pick<Dial, 'navigator'>) =>
  NativeBridge.recordPermission(() => PresetDialogs.micDialog(navigator));

function hasMembership({ target, navigator, pressedIn }: Dial): boolean {
  if (
    target.isAngel ? mayTalkToHosts() : session.user?.membership?.is_star_premium || target.isFree
  )
    return true;
  openCallPaywall(navigator, pressedIn);
  return false;
}

async function hasProfile({ navigator }: Dial): Promise<boolean> {
  if (!session.user?.shouldShowEditDialog()) return true;
  (await catalog()).promptUpdateInfo(() => {}, navigator);
  return false;
}

/** Leaving the line takes a second press to call. */
async function isOutOfLine({ navigator }: Dial): Promise<boolean> {
  if (!isSeeking()) return true;
  const { leaveSeekingDialog } = await catalog();
  leaveSeekingDialog(leaveLine, navigator);
  return false;
}

const isPayable = ({ target, isVideo, navigator }: Dial) =>
  !target.isAngel || canPayCall(target, isVideo, navigator);

/** The conditions for calling a star or a host. */
export const starGates: readonly Gate<Dial>[] = [
  hasMembership,
  isVerified,
  hasProfile,
  hasMicrophone,
  isOutOfLine,
  isPayable,
];
