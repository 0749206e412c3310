/*
 * Draws a button that opens the dialog for earning cans, and draws nothing outside Taiwan.
 */
import { isInTW } from '@/core/session/languages';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { catalog } from '@/ui/dialogs/catalog/catalog';

interface BonusButtonProps {
  navigator: Navigator;
  onPress?: () => void;
}

/** Opens ways to free cans, for a `GiftPanelBottom` in Taiwan. */
export function BonusButton({ navigator, onPress }: BonusButtonProps) {
  if (!isInTW()) return null;
  async function offer() {
    // Runs before the dialogs are loaded, so the caller can react at once and doesn't wait for the
    // dialog.
    onPress?.();
    (await catalog()).lineGetCoinRewardDialog(undefined, navigator);
  }
  return <Button tone="plain" text={Strings.angelRadioView_freeBonus} onPress={offer} />;
}
