/*
 * Gives a picker screen its done button, which hands over the choice and then closes the screen.
 */
import { useOneAtATime } from '@/core/useOneAtATime';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { saveProfile } from './saveProfile';
import { useDoneButton } from './useDoneButton';

interface Picked<Choice extends { id: string }> {
  navigator: Navigator;
  chosen?: Choice;
  field: 'target_label' | 'voice_type';
  saveButtonPressed?: (choice?: Choice) => void;
}

/** Returns the choice to the opener or, without a callback, saves it. */
export function usePickerDone<Choice extends { id: string }>({
  navigator,
  chosen,
  field,
  saveButtonPressed,
}: Picked<Choice>): void {
  const { once } = useOneAtATime();

  async function finish() {
    try {
      // The callback is also called without a choice, so the opener must accept undefined. Without
      // a callback, no choice means that nothing is saved.
      if (saveButtonPressed) saveButtonPressed(chosen);
      else if (chosen) await saveProfile({ [field]: chosen.id });
      // Reached only if nothing threw, so a failed save leaves the picker open for another try.
      navigator.pop();
    } catch (error) {
      Alerts.failure(error);
    }
  }
  useDoneButton(navigator, () => void once(finish));
}
