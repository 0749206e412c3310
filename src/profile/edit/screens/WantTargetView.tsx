/*
 * Offers those goals that have an icon as a page with one choice, which is handed to usePickerDone
 * for the field target_label.
 */
import { useState } from 'react';
import { getWantTargetLabelTags } from '@/auth/onboarding/WantTargetLabel';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { PickerPage } from '../components/PickerPage';
import { usePickerDone } from '../state/usePickerDone';

/**
 * Taken from the list's own entries, so the state follows when their type changes.
 */
type Goal = ReturnType<typeof getWantTargetLabelTags>[number];

/** The people whom the member wants to meet. */
export default function WantTargetView({
  navigator,
  saveButtonPressed,
}: ScreenProps<'views.WantTargetView'>) {
  // Starts undefined, since the view gets no current goal.
  const [chosen, choose] = useState<Goal>();
  usePickerDone({ navigator, chosen, field: 'target_label', saveButtonPressed });
  return (
    <PickerPage
      title={Strings.wantTargetLookingFor}
      choices={getWantTargetLabelTags().filter(({ icon }) => icon)}
      chosen={chosen}
      onChoose={choose}
    />
  );
}
