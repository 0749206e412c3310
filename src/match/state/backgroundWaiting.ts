/*
 * Lets a search go on while its view is hidden. Turning this on asks first whether the device can
 * do it, and then either activates it or offers it in a dialog, with the activation handed over as
 * a callback. Turning it off changes only the member's setting.
 */
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { MatchManager } from '../MatchManager';

const manager = () => MatchManager.shareInstance();
const keep = () => manager().useBGWaiting();

async function isAvailable(navigator: Navigator): Promise<boolean> {
  const available = await manager().isBGWaitingAvailableForDevice();
  if (!available) (await catalog()).bgWaitingNotAvailable(navigator);
  return available;
}

const offer = async (navigator: Navigator, activate: () => void) =>
  void (await catalog()).activateBGWaitingDialog(navigator, activate);

/** Hides the search's view, and keeps the place in the line for it. */
export async function minimize(navigator: Navigator, hide: () => void): Promise<void> {
  const keepPlace = () => {
    keep();
    hide();
  };
  // When it is already on, hiding is all that is left. On a device that can't do it the view
  // stays; premium members go on at once, others through the dialog.
  if (manager().isBGWaiting()) hide();
  else if (!(await isAvailable(navigator))) return;
  else if (session.user?.membership?.is_premium) keepPlace();
  else await offer(navigator, keepPlace);
}

/** Applies to this search and the next ones. */
export async function switchOn(navigator: Navigator): Promise<void> {
  if (!(await isAvailable(navigator))) return;
  if (await session.user?.shouldShowBGWaitingPrice()) return offer(navigator, keep);
  keep();
  await session.user?.setBGWaitingValue(true);
}

/** Applies from the next search on. */
export async function switchOff(navigator: Navigator): Promise<void> {
  // The manager isn't told, so the running search keeps its state.
  session.user?.setBGWaitingValue(false);
  (await catalog()).alert(
    Strings.bgWaitingAlert_title,
    Strings.bgWaitingAlert_desc,
    { text: Strings.ok },
    navigator,
  );
}
