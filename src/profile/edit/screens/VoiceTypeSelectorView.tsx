/*
 * Offers the voice tags as a page with one choice, which starts with the tag that was passed in
 * and is handed to usePickerDone for the field voice_type.
 */
import { useState } from 'react';
import { getVoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { PickerPage } from '../components/PickerPage';
import { usePickerDone } from '../state/usePickerDone';

/** Describes the member's voice. A second press removes the choice. */
export default function VoiceTypeSelectorView({
  navigator,
  currentTag,
  saveButtonPressed,
}: ScreenProps<'views.VoiceTypeSelectorView'>) {
  const [chosen, choose] = useState(currentTag);
  // The choice may be undefined here, at the start or after a second press on the same tag.
  usePickerDone({ navigator, chosen, field: 'voice_type', saveButtonPressed });
  return (
    <PickerPage
      title={Strings.edit_flatlist_voiceType}
      choices={getVoiceTypeTags()}
      chosen={chosen}
      onChoose={(tag) => choose(tag === chosen ? undefined : tag)}
    />
  );
}
