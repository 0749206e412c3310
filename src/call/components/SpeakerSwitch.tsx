/*
 * Remembers whether the loudspeaker is on, and passes each change on to `calling`.
 */
import { useState } from 'react';
import { Strings } from '@/i18n/Strings';
import { calling } from '@/platform/calling';
import { RoundButton } from '../RoundButton';

/** Every call begins at the ear. */
export function SpeakerSwitch({ isTalking }: { isTalking: boolean }) {
  const [isLoud, setLoud] = useState(false);
  function press() {
    // `isLoud` keeps this render's value on the next line too, so both calls get the same new
    // state.
    setLoud(!isLoud);
    calling.switchSpeaker(!isLoud);
  }
  return (
    <RoundButton
      icon="icon_speaker"
      label={Strings.speakerSwitch_speakerStatus}
      isOn={isLoud}
      onPress={isTalking ? press : undefined}
    />
  );
}
