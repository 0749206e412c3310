import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Goes on once the member has said that they are of age; they are asked once on this phone. */
export async function confirmAge(navigator: Navigator, goOn: () => void): Promise<void> {
  const { user } = session;
  if (await user?.getHasShowConfirmAgeDialog()) return goOn();
  const { confirmAgeInSensitive } = await catalog();
  confirmAgeInSensitive(navigator, () => {
    user?.setHasShowConfirmAgeDialog();
    goOn();
  });
}
